import { fieldClass } from "../../widgets/Field";

type QuantitySelectProps = {
  label: string;
  value: number;
  max: number;
  disabled?: boolean;
  onChange: (quantity: number) => void;
};

const upTo = (max: number): number[] => Array.from({ length: max }, (_, at) => at + 1);

/** Takes a number of pieces from one to `max`. */
export const QuantitySelect = ({
  label,
  value,
  max,
  disabled = false,
  onChange,
}: QuantitySelectProps) => (
  <label className="flex items-center gap-2 text-sm">
    {label}
    <select
      value={value}
      disabled={disabled}
      onChange={({ target }) => onChange(Number(target.value))}
      className={`${fieldClass} w-20!`}
    >
      {upTo(max).map((pieces) => (
        <option key={pieces}>{pieces}</option>
      ))}
    </select>
  </label>
);
