import type { ReactNode } from "react";
import { NumberField } from "../../widgets/NumberField";

type DeskNumberProps = {
  label: ReactNode;
  value: number;
  onChange: (value: number) => void;
  whole?: boolean;
  /** Shown at the end of the field. */
  unit?: string;
  hint?: string;
};

/** A number field that may be empty; empty counts as 0. */
export const DeskNumber = ({ value, onChange, whole, ...field }: DeskNumberProps) => (
  <NumberField
    {...field}
    decimals={!whole}
    placeholder="0"
    value={value || null}
    onChange={(figure) => onChange(figure ?? 0)}
  />
);
