import { useState } from "react";
import { latinDigits } from "../lib/numbers";
import {
  parseSignedTaka,
  parseTypedTaka,
  parseTypedYen,
  UNCLEAR_TAKA,
  UNCLEAR_YEN,
} from "../lib/typed-numbers";
import { TextField, type TextFieldProps } from "./TextField";

const CURRENCIES = {
  taka: { sign: "৳", read: parseTypedTaka, unclear: UNCLEAR_TAKA },
  /** Accepts negative amounts too. */
  "signed taka": { sign: "৳", read: parseSignedTaka, unclear: UNCLEAR_TAKA },
  yen: { sign: "¥", read: parseTypedYen, unclear: UNCLEAR_YEN },
};

type AmountFieldProps = Omit<TextFieldProps, "type" | "before" | "value" | "onFocus" | "onBlur"> & {
  /** The typed text. Parse it with `parseTypedTaka` or `parseTypedYen`. */
  value: string;
  currency?: keyof typeof CURRENCIES;
};

/**
 * A field for an amount of money. It keeps the typed text, and shows an error when that isn't
 * clearly a whole amount.
 */
export function AmountField({ currency = "taka", error, ...field }: AmountFieldProps) {
  const { sign, read, unclear } = CURRENCIES[currency];
  const [isTyping, setIsTyping] = useState(false);
  // "1,20" may become "1,200" while typing, but "12.5" can't become a whole amount.
  const mayBecomeClear = isTyping && /^[-−]?[\d\s,]*$/.test(latinDigits(field.value));
  const isUnclear = field.value.trim() !== "" && read(field.value) === null && !mayBecomeClear;
  return (
    <TextField
      inputMode="numeric"
      autoComplete="off"
      {...field}
      before={sign}
      error={error || (isUnclear && unclear)}
      onFocus={({ target }) => {
        setIsTyping(true);
        target.select();
      }}
      onBlur={() => setIsTyping(false)}
    />
  );
}
