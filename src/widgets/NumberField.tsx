import { useState } from "react";
import { roundHalfUp } from "../lib/money";
import { parseTypedNumber } from "../lib/typed-numbers";
import { TextField, type TextFieldProps } from "./TextField";

type NumberFieldProps = Omit<
  TextFieldProps,
  "value" | "onChange" | "type" | "after" | "onFocus" | "onBlur"
> & {
  value: number | null;
  /** Gets null while there is no number. */
  onChange: (value: number | null) => void;
  /** "kg" or "%", behind the number. */
  unit?: string;
  /** Other numbers are rounded to whole ones. */
  decimals?: boolean;
  /** Takes numbers below 0 too. */
  signed?: boolean;
};

/**
 * A number that a form counts with at every key, such as a quantity, a weight or a rate. Once the
 * field is left, it shows what counts.
 */
export function NumberField({
  value,
  onChange,
  unit,
  decimals = false,
  signed = false,
  ...field
}: NumberFieldProps) {
  const [typed, setTyped] = useState<{ text: string; counts?: number | null } | null>(null);
  // The form may count another number than the typed one, such as 1 for none. Only what changes
  // later comes from elsewhere, and replaces the text.
  if (typed && typed.counts === undefined) setTyped({ ...typed, counts: value });
  const isTyped = typed && (typed.counts === undefined || typed.counts === value);

  function read(text: string): number | null {
    const number = parseTypedNumber(text);
    if (number === null || (number < 0 && !signed)) return null;
    return decimals ? number : roundHalfUp(number);
  }

  return (
    <TextField
      autoComplete="off"
      {...field}
      inputMode={signed ? "text" : decimals ? "decimal" : "numeric"}
      after={unit}
      value={isTyped ? typed.text : (value?.toString() ?? "")}
      onChange={(text) => {
        setTyped({ text });
        onChange(read(text));
      }}
      onFocus={({ target }) => target.select()}
      onBlur={() => setTyped(null)}
    />
  );
}
