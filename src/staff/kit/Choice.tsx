/*
 * Renders a native select from key and label pairs; the caller holds the chosen value and learns
 * of a change through `onChange`.
 */
import type { ComponentProps } from "react";
import { INPUT_CLASS } from "./button-classes";

type ChoiceProps<Key extends string> = Omit<
  ComponentProps<"select">,
  "value" | "onChange" | "className"
> & {
  /** Only where no label stands beside it. */
  label?: string;
  /**
   * Typed as a plain string, so a value that matches no option still compiles.
   */
  value: string;
  options: readonly (readonly [key: Key, label: string])[];
  /**
   * Gets the option's value cast to `Key`, which holds because each option is built from
   * `options`.
   */
  onChange: (key: Key) => void;
};

/** A list to choose from. */
export const Choice = <Key extends string>({
  label,
  value,
  options,
  onChange,
  ...select
}: ChoiceProps<Key>) => (
  <select
    {...select}
    aria-label={label}
    value={value}
    onChange={({ target }) => onChange(target.value as Key)}
    className={INPUT_CLASS}
  >
    {options.map(([key, name]) => (
      <option key={key} value={key}>
        {name}
      </option>
    ))}
  </select>
);
