import type { ComponentProps } from "react";
import { INPUT_CLASS } from "../../../staff/kit/button-classes";

type PlainInputProps = Omit<ComponentProps<"input">, "onChange" | "value"> & {
  /** For screen readers; the placeholder says more. */
  label: string;
  value: string;
  onChange: (text: string) => void;
};

/** A line to write in, whose label is not shown. */
export const PlainInput = ({ label, onChange, ...input }: PlainInputProps) => (
  <input
    {...input}
    aria-label={label}
    onChange={({ target }) => onChange(target.value)}
    className={INPUT_CLASS}
  />
);
