/*
 * Turns a maximum into a list of whole numbers for an inline `Select`.
 */
import { Select } from "../../widgets/Select";

type QuantitySelectProps = {
  label: string;
  value: number;
  /**
   * With 3 the options are 1, 2 and 3; with 0 there are none.
   */
  max: number;
  disabled?: boolean;
  onChange: (quantity: number) => void;
};

/** Selects a quantity from 1 to `max`. */
export const QuantitySelect = ({
  label,
  value,
  max,
  disabled = false,
  onChange,
}: QuantitySelectProps) => (
  <Select
    label={label}
    isInline
    value={value}
    disabled={disabled}
    onChange={onChange}
    options={Array.from({ length: max }, (_, at) => at + 1)}
  />
);
