/*
 * Joins a labelled `Field` to a `CleanInput` for figures that the caller keeps as a string.
 */
import type { ComponentProps } from "react";
import { digitsAndPoints } from "../../lib/numbers";
import { CleanInput } from "../../widgets/CleanInput";
import { Field, type FieldProps } from "../../widgets/Field";
import { INPUT_CLASS } from "./button-classes";

/**
 * Other input props pass through and may replace `inputMode`, but the props that `Field` supplies
 * are spread later and win.
 */
type FormFigureProps = Omit<ComponentProps<"input">, "value" | "onChange"> &
  Pick<FieldProps, "hint"> & {
    label: string;
    value: string;
    onChange: (text: string) => void;
    /**
     * Replaces `digitsAndPoints` for a field that takes other characters.
     */
    clean?: (typed: string) => string;
  };

/** A number that is kept as typed text. Drops characters that don't fit. */
export const FormFigure = ({
  label,
  hint,
  clean = digitsAndPoints,
  className = "",
  ...input
}: FormFigureProps) => (
  <Field label={label} hint={hint}>
    {(ties) => (
      <CleanInput
        inputMode="decimal"
        {...input}
        {...ties}
        clean={clean}
        className={`${INPUT_CLASS} ${className}`}
      />
    )}
  </Field>
);
