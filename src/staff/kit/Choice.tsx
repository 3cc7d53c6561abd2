import { INPUT_CLASS } from "./button-classes";

type ChoiceProps<Key extends string> = {
  label: string;
  value: string;
  options: readonly (readonly [key: Key, label: string])[];
  onChange: (key: Key) => void;
};

/** A list to choose from that tells by itself what it is about. */
export const Choice = <Key extends string>({
  label,
  value,
  options,
  onChange,
}: ChoiceProps<Key>) => (
  <select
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
