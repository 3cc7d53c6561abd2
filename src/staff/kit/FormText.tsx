import type { ComponentProps } from "react";
import { digitsAndPoints } from "../../lib/numbers";
import { CleanInput } from "../../widgets/CleanInput";
import { Field, type FieldNotes } from "../../widgets/Field";
import { INPUT_CLASS } from "./button-classes";
import { Choice } from "./Choice";

type FormTextProps = Omit<ComponentProps<"input">, "value" | "onChange"> &
  Pick<FieldNotes, "hint"> & {
    label: string;
    value: string;
    onChange: (text: string) => void;
  };

export const FormText = ({ label, hint, onChange, className = "", ...input }: FormTextProps) => (
  <Field label={label} hint={hint}>
    {(ties) => (
      <input
        type="text"
        {...input}
        {...ties}
        onChange={({ target }) => onChange(target.value)}
        className={`${INPUT_CLASS} ${className}`}
      />
    )}
  </Field>
);

type FormFigureProps = FormTextProps & { clean?: (typed: string) => string };

/** A number that stays the text that was typed; what can't belong to it is dropped. */
export const FormFigure = ({
  label,
  hint,
  clean = digitsAndPoints,
  className = "",
  ...input
}: FormFigureProps) => (
  <Field label={label} hint={hint}>
    {(ties) => (
      <CleanInput
        inputMode="decimal"
        {...input}
        {...ties}
        clean={clean}
        className={`${INPUT_CLASS} ${className}`}
      />
    )}
  </Field>
);

type FormTextAreaProps = Omit<FormTextProps, keyof ComponentProps<"input">> &
  Pick<FormTextProps, "value" | "onChange" | "placeholder" | "maxLength"> & { rows?: number };

export const FormTextArea = ({ label, hint, onChange, ...area }: FormTextAreaProps) => (
  <Field label={label} hint={hint}>
    {(ties) => (
      <textarea
        rows={3}
        {...area}
        {...ties}
        onChange={({ target }) => onChange(target.value)}
        className={`${INPUT_CLASS} h-auto! py-2`}
      />
    )}
  </Field>
);

type FormSelectProps<Key extends string> = Omit<ComponentProps<typeof Choice<Key>>, "label"> & {
  label: string;
};

export const FormSelect = <Key extends string>({ label, ...choice }: FormSelectProps<Key>) => (
  <Field label={label}>{(ties) => <Choice {...choice} {...ties} />}</Field>
);
