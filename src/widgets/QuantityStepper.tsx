/*
 * Two buttons around a number that change a quantity by one. The component keeps no state: it
 * reports the wanted quantity, and the number changes only when the parent passes a new value.
 */
import { Minus, Plus } from "lucide-react";

type QuantityStepperProps = {
  value: number;
  /**
   * The plus button stops here. A value that is already above it is shown as it is, and can only
   * be lowered, one step at a time.
   */
  max: number;
  labels: { less: string; more: string };
  disabled?: boolean;
  /**
   * Gets the new quantity, not the difference.
   */
  onChange: (quantity: number) => void;
};

/** "− 2 +" */
export function QuantityStepper({
  value,
  max,
  labels,
  disabled = false,
  onChange,
}: QuantityStepperProps) {
  const button =
    "flex size-11 items-center justify-center rounded-card hover:bg-alt disabled:text-line-strong disabled:hover:bg-transparent";
  return (
    <div className="inline-flex items-center rounded-card border border-line-strong bg-white">
      <button
        type="button"
        aria-label={labels.less}
        disabled={disabled || value <= 1}
        onClick={() => onChange(Math.max(1, value - 1))}
        className={button}
      >
        <Minus size={16} aria-hidden="true" />
      </button>
      <span aria-live="polite" className="min-w-8 text-center font-semibold tabular-nums">
        {value}
      </span>
      <button
        type="button"
        aria-label={labels.more}
        disabled={disabled || value >= max}
        onClick={() => onChange(value + 1)}
        className={button}
      >
        <Plus size={16} aria-hidden="true" />
      </button>
    </div>
  );
}
