/*
 * Draws the report methods as a row of radio buttons that look like tiles. The inputs are visually
 * hidden but still take the keyboard focus, which their labels show. The selection belongs to the
 * parent: a click reports the key through `onChange`, and the tile changes when `value` does.
 */
import { useId } from "react";
import { useLang } from "../../base/lang";
import { REPORT_METHODS, type ReportMethod } from "../payment-methods";

type ReportMethodChoiceProps = { value: ReportMethod; onChange: (method: ReportMethod) => void };

/** Asks how the money was sent. */
export function ReportMethodChoice({ value, onChange }: ReportMethodChoiceProps) {
  const { t, say } = useLang();
  // Radio buttons with the same name form one group, so a generated name keeps two of these
  // choices on one page apart.
  const name = useId();
  return (
    <fieldset>
      <legend className="mb-1.5 font-semibold text-sm">
        {t("How did you pay?", "কীভাবে পেমেন্ট করেছেন?")}
      </legend>
      <div className="grid grid-cols-3 gap-2">
        {REPORT_METHODS.map(({ key, short }) => (
          <label
            key={key}
            className={`flex min-h-11 cursor-pointer items-center justify-center rounded-card border px-1 font-semibold text-sm has-focus-visible:outline-2 has-focus-visible:outline-focus has-focus-visible:outline-offset-2 ${key === value ? "border-action bg-action text-action-on" : "border-line-strong bg-white hover:border-muted"}`}
          >
            <input
              type="radio"
              name={name}
              checked={key === value}
              onChange={() => onChange(key)}
              className="sr-only"
            />
            {say(short)}
          </label>
        ))}
      </div>
    </fieldset>
  );
}
