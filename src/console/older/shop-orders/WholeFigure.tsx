import { INPUT_CLASS } from "../../../staff/kit/button-classes";
import { FigureInput } from "../../../staff/kit/FigureInput";
import { Field } from "../../../widgets/Field";

type WholeFigureProps = {
  label: string;
  value: number;
  onChange: (value: number) => void;
  placeholder?: string;
};

/** A whole amount, where 0 is an empty box. */
export const WholeFigure = ({ label, value, onChange, placeholder }: WholeFigureProps) => (
  <Field label={label}>
    {(ties) => (
      <FigureInput
        {...ties}
        placeholder={placeholder}
        value={value || null}
        onChange={(figure) => onChange(figure ?? 0)}
        className={`${INPUT_CLASS} tabular-nums`}
      />
    )}
  </Field>
);
