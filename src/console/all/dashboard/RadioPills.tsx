/*
 * Offers a choice as a row of pills made of real radio inputs, so the browser provides the arrow
 * keys and the state for screen readers. The caller holds the value: a click only calls
 * `onChange`, and the marked pill changes when a new `value` comes in.
 */
import { useId } from "react";

/**
 * `onChange` gets the option's own value, not the input's text, so numbers stay numbers.
 */
type RadioPillsProps<Value extends string | number> = {
  label: string;
  value: Value;
  options: readonly { value: Value; label: string }[];
  onChange: (value: Value) => void;
};

export function RadioPills<Value extends string | number>({
  label,
  value,
  options,
  onChange,
}: RadioPillsProps<Value>) {
  // Radios with the same name exclude each other, so two groups on a page need different names.
  const name = useId();
  return (
    <div
      role="radiogroup"
      aria-label={label}
      className="inline-flex max-w-full overflow-x-auto rounded-full bg-white/8 p-1 [scrollbar-width:none]"
    >
      {options.map((option) => (
        <label
          key={option.value}
          className="relative flex min-h-8 shrink-0 cursor-pointer items-center rounded-full px-2 font-semibold text-white/75 text-xs hover:text-white has-checked:bg-white sm:px-3 has-checked:text-console has-focus-visible:outline-2 has-focus-visible:outline-focus pointer-coarse:min-h-11"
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
