/*
 * Shows a few choices as a row of pills, built on native radio inputs so that the browser handles
 * arrow keys and grouping. The input lies invisibly over its pill and takes the press, while the
 * label around it shows the state. The choice itself is held by the caller.
 */
import { useId } from "react";

/**
 * Option values serve as React keys and must differ. If `value` matches none of them, no pill is
 * chosen.
 */
type RadioPillsProps<Value extends string | number> = {
  label: string;
  value: Value;
  options: readonly { value: Value; label: string }[];
  onChange: (value: Value) => void;
  /** Stands on the console's black ground. */
  onDark?: boolean;
};

/**
 * `pill` styles the choices that are not selected, `chosen` the one that is, and `row` the ground
 * behind them.
 */
const LOOKS = {
  dark: {
    row: "bg-white/8",
    pill: "text-white/75 hover:text-white",
    chosen: "bg-white text-console",
  },
  light: {
    row: "bg-[#F3F4F6]",
    pill: "text-console-text hover:text-console-heading",
    chosen: "bg-console text-white",
  },
};

/** One of a few choices that are all in view. */
export function RadioPills<Value extends string | number>({
  label,
  value,
  options,
  onChange,
  onDark = false,
}: RadioPillsProps<Value>) {
  // Radio inputs with the same name form one group, so each instance needs its own name; otherwise
  // two sets on a page would uncheck each other.
  const name = useId();
  const look = LOOKS[onDark ? "dark" : "light"];
  return (
    <div
      role="radiogroup"
      aria-label={label}
      className={`inline-flex max-w-full overflow-x-auto rounded-full p-1 [scrollbar-width:none] ${look.row}`}
    >
      {options.map((option) => (
        <label
          key={option.value}
          className={`relative flex min-h-8 shrink-0 cursor-pointer items-center rounded-full px-2 font-semibold text-xs has-focus-visible:outline-2 has-focus-visible:outline-focus sm:px-3 pointer-coarse:min-h-11 ${option.value === value ? look.chosen : look.pill}`}
        >
          <input
            type="radio"
            name={name}
            checked={option.value === value}
            onChange={() => onChange(option.value)}
            className="absolute inset-0 cursor-pointer opacity-0"
          />
          {option.label}
        </label>
      ))}
    </div>
  );
}
