import { useState } from "react";
import { TextField } from "../../../widgets/TextField";
import { isMonth } from "./ledger-month";

type MonthChoiceProps = { month: string; onChange: (month: string) => void };

/** Desktop Safari and Firefox have no month picker, so the month is typed there. */
export function MonthChoice({ month, onChange }: MonthChoiceProps) {
  const [typed, setTyped] = useState<string | null>(null);
  return (
    <TextField
      isInline
      label="Month"
      type="month"
      placeholder="YYYY-MM"
      value={typed ?? month}
      onChange={(value) => {
        setTyped(isMonth(value) ? null : value);
        if (isMonth(value)) onChange(value);
      }}
      onBlur={() => setTyped(null)}
    />
  );
}
