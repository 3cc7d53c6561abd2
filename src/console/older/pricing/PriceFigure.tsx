import { INPUT_CLASS } from "../../../staff/kit/button-classes";
import { FigureInput } from "../../../staff/kit/FigureInput";

type PriceFigureProps = {
  /** For screen readers: a heading stands above the row. */
  label: string;
  value: number;
  onChange: (value: number) => void;
  unit: "¥" | "৳";
};

/** A whole sum in a row of several; an empty field counts as 0. */
export const PriceFigure = ({ label, value, onChange, unit }: PriceFigureProps) => (
  <span className="relative block min-w-0 grow">
    <span className="pointer-events-none absolute inset-y-0 left-3 flex items-center text-console-muted">
      {unit}
    </span>
    <FigureInput
      aria-label={label}
      accept="decimal"
      placeholder="0"
      value={value}
      onChange={(figure) => onChange(Math.trunc(figure ?? 0))}
      className={`${INPUT_CLASS} pl-7 tabular-nums`}
    />
  </span>
);
