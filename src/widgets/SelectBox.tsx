/*
 * A compact native drop-down list without a visible label. The parent holds the value. Because the
 * options are strings, the DOM's value can be passed on without looking it up.
 */
import { ChevronDown } from "lucide-react";

type SelectBoxProps = {
  /**
   * Read by screen readers only; the options' texts must make the subject clear to everybody else.
   */
  label: string;
  value: string;
  /**
   * Each value must be unique, as it is also the React key.
   */
  options: readonly (readonly [value: string, text: string])[];
  onChange: (value: string) => void;
};

/** A choice that says by itself what it is about. */
export const SelectBox = ({ label, value, options, onChange }: SelectBoxProps) => (
  <span className="relative flex min-w-0 items-center">
    <select
      aria-label={label}
      value={value}
      onChange={({ target }) => onChange(target.value)}
      className="keep-clear h-11 w-full appearance-none truncate rounded-card border border-line-strong bg-white pr-9 pl-3 font-semibold text-sm hover:bg-alt"
    >
      {options.map(([option, text]) => (
        <option key={option} value={option}>
          {text}
        </option>
      ))}
    </select>
    <ChevronDown
      size={16}
      aria-hidden="true"
      className="pointer-events-none absolute right-3 text-muted"
    />
  </span>
);
