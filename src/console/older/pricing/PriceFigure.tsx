import { NumberField } from "../../../widgets/NumberField";

type PriceFigureProps = {
  /** Accessible name; the visible heading is above the row. */
  label: string;
  value: number;
  onChange: (value: number) => void;
  unit: "¥" | "৳";
};

/** A whole amount. An empty field counts as 0. */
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
