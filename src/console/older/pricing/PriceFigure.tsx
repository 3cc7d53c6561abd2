import { NumberField } from "../../../widgets/NumberField";

type PriceFigureProps = {
  /** For screen readers: a heading stands above the row. */
  label: string;
  value: number;
  onChange: (value: number) => void;
  unit: "¥" | "৳";
};

/** A whole sum in a row of several; an empty field counts as 0. */
export const PriceFigure = ({ label, value, onChange, unit }: PriceFigureProps) => (
  <NumberField
    aria-label={label}
    before={unit}
    placeholder="0"
    value={value}
    onChange={(sum) => onChange(sum ?? 0)}
    className="min-w-0 grow"
  />
);
