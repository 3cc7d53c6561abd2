import { useState } from "react";
import { roundHalfUp } from "../lib/money";
import { parseTypedNumber } from "../lib/typed-numbers";
import { TextField, type TextFieldProps } from "./TextField";

type NumberFieldProps = Omit<
  TextFieldProps,
  "value" | "onChange" | "type" | "after" | "onFocus" | "onBlur"
> & {
  value: number | null;
  /** Gets null when the text isn't a number. */
  onChange: (value: number | null) => void;
  /** Shown after the number, such as "kg" or "%". */
  unit?: string;
  /** Accepts decimals; otherwise the number is rounded. */
  decimals?: boolean;
  /** Accepts negative numbers. */
  signed?: boolean;
};

/**
 * A number field that reports its value at every key press, for quantities, weights and rates.
 * When it loses the focus, it shows the form's value.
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
  // The form may use another number than the typed one, such as 1 for an empty field. This
  // remembers it: when `value` changes again later, the change came from elsewhere and replaces
  // the text.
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
