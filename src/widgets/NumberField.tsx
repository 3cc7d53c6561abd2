import { type ComponentProps, useState } from "react";
import { parseDecimal, parseWholeNumber } from "../lib/numbers";

type NumberFieldProps = Omit<ComponentProps<"input">, "value" | "onChange" | "type"> & {
  value: number | null;
  /** Gets null while the text is no number. */
  onChange: (value: number | null) => void;
  decimals?: boolean;
};

/** Keeps the text as it is typed and reports the number that it stands for. */
export function NumberField({ value, onChange, decimals = false, ...input }: NumberFieldProps) {
  const parse = decimals ? parseDecimal : parseWholeNumber;
  const [typed, setTyped] = useState({ text: value?.toString() ?? "", value });
  // Another value from outside replaces the text.
  const text = typed.value === value ? typed.text : (value?.toString() ?? "");
  return (
    <input
      {...input}
      type="text"
      inputMode={decimals ? "decimal" : "numeric"}
      value={text}
      onChange={(event) => {
        const next = parse(event.target.value);
        setTyped({ text: event.target.value, value: next });
        onChange(next);
      }}
    />
  );
}
