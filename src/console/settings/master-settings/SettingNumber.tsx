import type { ReactNode } from "react";
import { numberText } from "../../../lib/numbers";
import { parseTypedNumber } from "../../../lib/typed-numbers";
import { TextField } from "../../../widgets/TextField";
import { useTypedText } from "./use-typed-text";

type SettingNumberProps = {
  /** Accessible name. */
  label: string;
  value: number | null;
  /** Receives null for an empty field, and NaN for an invalid number, which can't be saved. */
  onChange: (value: number | null) => void;
  before?: ReactNode;
  after?: ReactNode;
};

const show = (value: number | null) => (Number.isFinite(value) ? String(value) : "");
const read = (text: string) => (text === "" ? null : (parseTypedNumber(text) ?? Number.NaN));

export function SettingNumber({ label, value, onChange, before, after }: SettingNumberProps) {
  const [text, setTyped] = useTypedText(value, show, read);
  return (
    <span className="wrap-normal inline-flex items-center gap-1.5 text-console-muted">
      {before}
      <TextField
        inputMode="decimal"
        aria-label={label}
        value={text}
        // An emptied field shows 0, so remove the 0 in front of the next digit.
        clean={(typed) => numberText(typed).replace(/^0+(?=\d)/, "")}
        onChange={(typed) => {
          setTyped(typed);
          onChange(read(typed));
        }}
        className="w-24 min-w-0 [&_input]:text-right [&_input]:tabular-nums"
      />
      {after}
    </span>
  );
}
