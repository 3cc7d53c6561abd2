/*
 * Builds labelled controls that are tied to one text value of the product editor. ProductField
 * puts the label, hint and error around a control, and ProductText and ProductChoice place a text
 * box or a select inside it. Both read their value by name and write it back through setForm.
 */
import type { ComponentProps, ReactNode } from "react";
import { fieldClass } from "../../widgets/Field";
import { FormField } from "../../widgets/FormField";
import { TextBox } from "../../widgets/TextBox";
import type { ProductForm } from "../product-form";
import type { ProductEditor } from "./use-product-editor";

/**
 * Names of the form's text values. Others, such as the handling object, map to never and drop out
 * of the union, so they can't be passed as a name.
 */
type TextName = {
  [Name in keyof ProductForm]: ProductForm[Name] extends string ? Name : never;
}[keyof ProductForm];

type FieldProps = {
  editor: ProductEditor;
  /**
   * Also the key under which the field's error is looked up.
   */
  name: string;
  label: string;
  /**
   * A field counts as optional when this is left out.
   */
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
    {(ties) => (
      <TextBox
        {...ties}
        placeholder={placeholder}
        inputMode={inputMode}
        rows={rows}
        value={field.editor.values.form[field.name]}
        onChange={(text) => field.editor.setForm({ [field.name]: text })}
      />
    )}
  </ProductField>
);

type ChoiceProps = FieldProps & {
  name: TextName;
  /** Stands there while nothing is chosen. */
  none: string;
  choices: readonly string[];
  /**
   * Takes the place of the plain write to the form, for a choice that has to change more than its
   * own value.
   */
  onChoose?: (choice: string) => void;
};

/**
 * The choices have no separate value, so the text shown is also what gets stored.
 */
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
