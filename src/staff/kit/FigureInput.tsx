import { type ComponentProps, useState } from "react";
import { latinDigits } from "../../lib/numbers";
import { CleanInput } from "../../widgets/CleanInput";

const DROPPED = { digits: /\D/g, decimal: /[^\d.]/g, signed: /[^\d-]/g };

type FigureInputProps = Omit<ComponentProps<"input">, "value" | "onChange" | "type"> & {
  value: number | null;
  /** Gets null while there is no figure. */
  onChange: (value: number | null) => void;
  accept?: keyof typeof DROPPED;
};

/**
 * A figure in a calculation that follows every keystroke. What can't belong to it is dropped, and
 * the text stays as it is typed until the field is left.
 */
export function FigureInput({ value, onChange, accept = "digits", ...input }: FigureInputProps) {
  const [typed, setTyped] = useState<string | null>(null);
  return (
    <CleanInput
      {...input}
      inputMode={accept === "signed" ? "text" : accept === "decimal" ? "decimal" : "numeric"}
      value={typed ?? value?.toString() ?? ""}
      clean={(text) => latinDigits(text).replace(DROPPED[accept], "")}
      onChange={(text) => {
        const figure = Number(text);
        setTyped(text);
        onChange(text && Number.isFinite(figure) ? figure : null);
      }}
      onBlur={() => setTyped(null)}
    />
  );
}
