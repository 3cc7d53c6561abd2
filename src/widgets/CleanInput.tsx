import { type ComponentProps, useState } from "react";

type CleanInputProps = Omit<ComponentProps<"input">, "value" | "onChange" | "type"> & {
  value: string;
  /** Removes invalid characters. Full-width letters and digits are already converted. */
  clean: (typed: string) => string;
  onChange: (text: string) => void;
};

/**
 * A text field that removes invalid characters. It waits until an input method has finished
 * composing: a Japanese keyboard continues from its own text, so "３０" would become "330".
 */
export function CleanInput({ value, clean, onChange, ...input }: CleanInputProps) {
  const [composed, setComposed] = useState<string | null>(null);
  const take = (typed: string) => {
    setComposed(null);
    onChange(clean(typed.normalize("NFKC")));
  };
  return (
    <input
      {...input}
      type="text"
      value={composed ?? value}
      onChange={({ target, nativeEvent }) => {
        if ((nativeEvent as InputEvent).isComposing) setComposed(target.value);
        else take(target.value);
      }}
      onCompositionEnd={({ currentTarget }) => take(currentTarget.value)}
    />
  );
}
