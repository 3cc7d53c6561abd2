import { type ComponentProps, useState } from "react";
import { latinDigits } from "../../lib/numbers";
import { CleanInput } from "../../widgets/CleanInput";

const DROPPED = { digits: /\D/g, decimal: /[^\d.]/g, signed: /[^\d-]/g };

type FigureInputProps = Omit<ComponentProps<"input">, "value" | "onChange" | "type"> & {
  value: number | null;
  /** Receives null while the field holds no number. */
  onChange: (value: number | null) => void;
  accept?: keyof typeof DROPPED;
};

/**
 * A number in a live calculation. Drops characters that don't fit, and keeps the text as typed
 * until the field loses focus.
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
