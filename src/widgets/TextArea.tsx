/*
 * A labelled field for longer texts, which hands its parent the typed text instead of the event.
 */
import type { ComponentProps } from "react";
import { Field, type FieldProps, splitFieldProps, useBoxClass } from "./Field";

type TextAreaProps = FieldProps &
  Omit<ComponentProps<"textarea">, keyof FieldProps | "value" | "onChange"> & {
    value: string;
    onChange?: (text: string) => void;
  };

export function TextArea({ onChange, ...props }: TextAreaProps) {
  const box = useBoxClass({ isTall: true });
  // The area's own props are spread after rows, so a caller can replace the 3.
  const [field, area] = splitFieldProps(props);
  return (
    <Field {...field}>
      {(ties) => (
        <textarea
          rows={3}
          {...ties}
          {...area}
          onChange={({ target }) => onChange?.(target.value)}
          className={box}
        />
      )}
    </Field>
  );
}
