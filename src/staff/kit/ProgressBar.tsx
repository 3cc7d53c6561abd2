/** Too little to see would look like nothing. */
const LEAST_PERCENT = 2;

type ProgressBarProps = { value: number; max: number; color: string };

/** How much of the largest value this one is; the number itself stands beside it. */
export function ProgressBar({ value, max, color }: ProgressBarProps) {
  const percent = max > 0 ? Math.max(LEAST_PERCENT, (value / max) * 100) : 0;
  return (
    <span aria-hidden="true" className="block h-1.5 overflow-hidden rounded-full bg-[#F3F4F6]">
      <span
        className="block h-full rounded-full"
        style={{ width: `${percent}%`, background: color }}
      />
    </span>
  );
}
