import { useState } from "react";
import type { Sentence } from "../../lib/sentence";
import { Field } from "../../widgets/Field";
import { INPUT_CLASS } from "./button-classes";

type FormSumProps = {
  label: string;
  value: string;
  onChange: (text: string) => void;
  /** Shown after the field has lost focus, unless it is empty. */
  problem: Sentence | false;
  placeholder?: string;
  autoFocus?: boolean;
};

/** A sum of money as typed. Problems show only after the field has lost focus. */
export function FormSum({ label, value, onChange, problem, ...input }: FormSumProps) {
  const [isTyping, setIsTyping] = useState(false);
  return (
    <Field label={label} error={!isTyping && value.trim() !== "" && problem}>
      {(ties) => (
        <input
          {...ties}
          {...input}
          type="text"
          inputMode="numeric"
          autoComplete="off"
          value={value}
          onChange={({ target }) => onChange(target.value)}
          onFocus={() => setIsTyping(true)}
          onBlur={() => setIsTyping(false)}
          className={`${INPUT_CLASS} tabular-nums`}
        />
      )}
    </Field>
  );
}
