import { type ComponentProps, useState } from "react";

type CleanInputProps = Omit<ComponentProps<"input">, "value" | "onChange" | "type"> & {
  value: string;
  /** Takes out what can't belong to the text. Wide letters and digits have become ordinary ones. */
  clean: (typed: string) => string;
  onChange: (text: string) => void;
};

/**
 * A field that drops what doesn't belong there. It leaves a text alone while a keyboard still composes
 * it: Japanese ones write on from what they have written, so that "３０" would end as "330".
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
