import type { ComponentProps } from "react";
import { Field, type FieldNotes, fieldClass } from "./Field";

type TextFieldProps = FieldNotes &
  Omit<ComponentProps<"input">, "id" | "className"> & { label: string };

export function TextField({ label, hint, error, ...input }: TextFieldProps) {
  return (
    <Field label={label} hint={hint} error={error}>
      {(ties) => <input type="text" {...input} {...ties} className={fieldClass} />}
    </Field>
  );
}
