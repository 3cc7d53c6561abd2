import { ProgressBar } from "../../../staff/kit/ProgressBar";

/** The bar ends at this share, so that the target stands in its first third. */
const WIDEST_PERCENT = 100 / 3;

type TargetRateBarProps = { label: string; percent: number; target: number };

/** A share of orders that should stay below its target. */
export function TargetRateBar({ label, percent, target }: TargetRateBarProps) {
  const isAbove = percent > target;
  return (
    <div className="grid gap-1">
      <p className="flex justify-between gap-2 text-xs">
        <span>{label}</span>
        <b className={`tabular-nums ${isAbove ? "text-live" : "text-console-heading"}`}>
          {percent}%
        </b>
      </p>
      <ProgressBar
        value={percent}
        max={WIDEST_PERCENT}
        mark={target}
        color={isAbove ? "#DC2626" : "#16A34A"}
      />
    </div>
  );
}
