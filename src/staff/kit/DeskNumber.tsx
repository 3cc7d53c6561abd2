import type { ReactNode } from "react";
import { roundHalfUp } from "../../lib/money";
import { Field } from "../../widgets/Field";
import { INPUT_CLASS } from "./button-classes";
import { FigureInput } from "./FigureInput";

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
export const DeskNumber = ({ label, hint, value, onChange, whole, unit = "" }: DeskNumberProps) => (
  <Field label={label} hint={hint}>
    {(ties) => (
      <span className="relative block">
        <FigureInput
          {...ties}
          accept="decimal"
          autoComplete="off"
          placeholder="0"
          value={value || null}
          onChange={(figure) => onChange(whole ? roundHalfUp(figure ?? 0) : (figure ?? 0))}
          className={`${INPUT_CLASS} tabular-nums ${unit.length > 1 ? "pr-14" : unit && "pr-8"}`}
        />
        {unit && (
          <span className="pointer-events-none absolute inset-y-0 right-3 flex items-center text-console-muted text-xs">
            {unit}
          </span>
        )}
      </span>
    )}
  </Field>
);
