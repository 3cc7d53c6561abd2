/*
 * Adapts NumberField for callers that keep a plain number: clearing the field reports 0, so they
 * never have to handle null.
 */
import { NumberField } from "../../../widgets/NumberField";

type WholeFigureProps = {
  label: string;
  value: number;
  onChange: (value: number) => void;
  placeholder?: string;
};

/** A whole amount. 0 shows as an empty field. */
export const WholeFigure = ({ label, value, onChange, placeholder }: WholeFigureProps) => (
  <NumberField
    label={label}
    placeholder={placeholder}
    value={value || null}
    onChange={(figure) => onChange(figure ?? 0)}
  />
);
