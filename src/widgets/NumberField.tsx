import { useState } from "react";
import { roundHalfUp } from "../lib/money";
import { parseTypedNumber } from "../lib/typed-numbers";
import { TextField, type TextFieldProps } from "./TextField";

type NumberFieldProps<Empty extends number | null> = Omit<
  TextFieldProps,
  "value" | "onChange" | "clean" | "type" | "after" | "onFocus" | "onBlur"
> & {
  value: number | NoInfer<Empty>;
  onChange: (value: number | NoInfer<Empty>) => void;
  /** The value of an empty field, or of text that isn't a number; null unless set. */
  empty?: Empty;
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
export function NumberField<Empty extends number | null = null>({
  value,
  onChange,
  empty = null as Empty,
  unit,
  decimals = false,
  signed = false,
  ...field
}: NumberFieldProps<Empty>) {
  const [typed, setTyped] = useState<{ text: string; counts?: typeof value } | null>(null);
  // The form may use another number than the typed one, such as 1 for an empty field. This
  // remembers it: when `value` changes again later, the change came from elsewhere and replaces
  // the text.
  if (typed && typed.counts === undefined) setTyped({ ...typed, counts: value });
  const isTyped = typed && (typed.counts === undefined || typed.counts === value);

  function read(text: string): number | Empty {
    const number = parseTypedNumber(text);
    if (number === null || (number < 0 && !signed)) return empty;
    return decimals ? number : roundHalfUp(number);
  }

  return (
    <TextField
      autoComplete="off"
      placeholder={empty?.toString()}
      {...field}
      inputMode={signed ? "text" : decimals ? "decimal" : "numeric"}
      after={unit}
      value={isTyped ? typed.text : value === empty ? "" : String(value)}
      onChange={(text) => {
        setTyped({ text });
        onChange(read(text));
      }}
      onFocus={({ target }) => target.select()}
      onBlur={() => setTyped(null)}
    />
  );
}
