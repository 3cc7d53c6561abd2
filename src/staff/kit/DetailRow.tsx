/*
 * One line of details, with the label on the left and its value on the right.
 */
import type { ReactNode } from "react";
import { formatNumber } from "../../lib/numbers";

/**
 * Only a value of type number goes through `formatNumber`, 0 included; a sum already formatted as
 * text is shown unchanged.
 */
type DetailRowProps = { label: string; value: ReactNode; strong?: boolean };

export function DetailRow({ label, value, strong }: DetailRowProps) {
  return (
    <div className="flex items-baseline justify-between gap-4 py-1 text-sm">
      <span className="wrap-anywhere max-w-2/3 shrink-0 text-console-muted">{label}</span>
      <span
        className={`min-w-0 text-right text-console-heading tabular-nums ${strong ? "font-bold" : ""}`}
      >
        {typeof value === "number" ? formatNumber(value) : value}
      </span>
    </div>
  );
}
