import type { ComponentProps } from "react";
import { fieldClass } from "./Field";

type TextBoxProps = Omit<ComponentProps<"input">, "onChange" | "className" | "ref" | "value"> & {
  value: string;
  onChange: (text: string) => void;
  /** Of a box for longer texts. */
  rows?: number | undefined;
};

/** Where a text is typed, on one line or on several. */
export function TextBox({ rows, onChange, ...more }: TextBoxProps) {
  const box = {
    ...more,
    onChange: ({ target }: { target: { value: string } }) => onChange(target.value),
  };
  return rows ? (
    <textarea
      {...(box as ComponentProps<"textarea">)}
      rows={rows}
      className={`${fieldClass} h-auto! py-2`}
    />
  ) : (
    <input type="text" {...box} className={fieldClass} />
  );
}
