/** A narrower bar would be invisible. */
const LEAST_PERCENT = 3;

type ProgressBarProps = {
  value: number;
  max: number;
  color: string;
  /** Position of a marker, such as a target. */
  mark?: number;
};

const percentOf = (value: number, max: number): number =>
  value > 0 && max > 0 ? Math.min(100, Math.max(LEAST_PERCENT, (value / max) * 100)) : 0;

/** A bar without its number: show the number beside it. */
export function ProgressBar({ value, max, color, mark }: ProgressBarProps) {
  return (
    <span aria-hidden="true" className="relative block">
      <span className="block h-1.5 overflow-hidden rounded-full bg-[#F3F4F6]">
        <span
          className="block h-full rounded-full"
          style={{ width: `${percentOf(value, max)}%`, background: color }}
        />
      </span>
      {mark !== undefined && (
        <span
          className="absolute -inset-y-0.5 w-0.5 bg-console-heading"
          style={{ left: `${percentOf(mark, max)}%` }}
        />
      )}
    </span>
  );
}
