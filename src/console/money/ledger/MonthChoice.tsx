import { useState } from "react";
import { INPUT_CLASS } from "../../../staff/kit/button-classes";
import { isMonth } from "./ledger-month";

type MonthChoiceProps = { month: string; onChange: (month: string) => void };

/** Desktop Safari and Firefox have no month picker, so the month is typed there. */
export function MonthChoice({ month, onChange }: MonthChoiceProps) {
  const [typed, setTyped] = useState<string | null>(null);
  return (
    <label className="flex items-center gap-2 whitespace-nowrap font-semibold">
      Month
      <input
        type="month"
        placeholder="YYYY-MM"
        value={typed ?? month}
        onChange={({ target: { value } }) => {
          setTyped(isMonth(value) ? null : value);
          if (isMonth(value)) onChange(value);
        }}
        onBlur={() => setTyped(null)}
        className={INPUT_CLASS}
      />
    </label>
  );
}
