import type { ComponentProps, ReactNode } from "react";
import { fieldClass } from "../../widgets/Field";
import { FormField } from "../../widgets/FormField";
import type { ProductForm } from "../product-form";
import type { ProductEditor } from "./use-product-editor";

type TextName = {
  [Name in keyof ProductForm]: ProductForm[Name] extends string ? Name : never;
}[keyof ProductForm];

type FieldProps = {
  editor: ProductEditor;
  name: string;
  label: string;
  required?: boolean;
  hint?: ReactNode;
};

/** A control with what the last check found wrong with it. */
export const ProductField = ({
  editor,
  required = false,
  ...field
}: FieldProps & Pick<ComponentProps<typeof FormField>, "children">) => (
  <FormField {...field} optional={!required} error={editor.errors.fields[field.name]} />
);

type TextProps = FieldProps & { name: TextName } & Pick<
    ComponentProps<"input">,
    "placeholder" | "inputMode"
  > & {
    /** Of a field for longer texts. */
    rows?: number;
  };

export const ProductText = ({ placeholder, inputMode, rows, ...field }: TextProps) => (
  <ProductField {...field}>
    {(ties) => {
      const { editor, name } = field;
      const input = {
        ...ties,
        placeholder,
        inputMode,
        value: editor.values.form[name],
        onChange: ({ target }: { target: { value: string } }) =>
          editor.setForm({ [name]: target.value }),
      };
      return rows ? (
        <textarea {...input} rows={rows} className={`${fieldClass} h-auto! py-2`} />
      ) : (
        <input type="text" {...input} className={fieldClass} />
      );
    }}
  </ProductField>
);

type ChoiceProps = FieldProps & {
  name: TextName;
  /** Stands there while nothing is chosen. */
  none: string;
  choices: readonly string[];
  onChoose?: (choice: string) => void;
};

export const ProductChoice = ({ none, choices, onChoose, ...field }: ChoiceProps) => (
  <ProductField {...field}>
    {(ties) => (
      <select
        {...ties}
        value={field.editor.values.form[field.name]}
        onChange={({ target }) =>
          onChoose ? onChoose(target.value) : field.editor.setForm({ [field.name]: target.value })
        }
        className={fieldClass}
      >
        <option value="">{none}</option>
        {choices.map((choice) => (
          <option key={choice}>{choice}</option>
        ))}
      </select>
    )}
  </ProductField>
);

export const PAIR = "grid grid-cols-1 gap-5 sm:grid-cols-2 sm:gap-4";

/** One numbered part of the form. */
export const EditorSection = ({
  number,
  title,
  children,
}: {
  number: number;
  title: string;
  children: ReactNode;
}) => (
  <section className="border-line border-t px-4 py-6 first:border-t-0 md:px-6">
    <h2 className="mb-4 text-lg">
      {number}. {title}
    </h2>
    <div className="grid grid-cols-1 gap-5">{children}</div>
  </section>
);
