/**
 * Draws a wrapping row of native radio buttons for a choice that the parent holds. A null value
 * leaves them all unchecked, and a click only reports its key. An option without isClosed can be
 * chosen.
 */
type RadioRowProps<Key extends string> = {
  name: string;
  value: Key | null;
  options: readonly (readonly [key: Key, label: string, isClosed?: boolean])[];
  onChange: (key: Key) => void;
};

export const RadioRow = <Key extends string>({
  name,
  value,
  options,
  onChange,
}: RadioRowProps<Key>) => (
  <div className="flex flex-wrap gap-x-5">
    {options.map(([key, label, isClosed = false]) => (
      <label key={key} className="flex min-h-11 items-center gap-2">
        <input
          type="radio"
          name={name}
          checked={value === key}
          disabled={isClosed}
          onChange={() => onChange(key)}
          className="size-5 accent-console"
        />
        {label}
      </label>
    ))}
  </div>
);
