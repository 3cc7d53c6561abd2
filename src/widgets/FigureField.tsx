import type { ComponentProps } from "react";
import { digitsAndPoints } from "../lib/numbers";
import { digitsOf } from "../lib/phone";
import { CleanInput } from "./CleanInput";
import { Field, type FieldNotes, fieldClass } from "./Field";

type FigureFieldProps = Omit<ComponentProps<typeof CleanInput>, "clean" | "inputMode"> &
  Pick<FieldNotes, "hint"> & { label: string; decimals?: boolean };

/** A number that stays the text that was typed; what can't belong to it is dropped. */
export const FigureField = ({ label, hint, decimals = false, ...input }: FigureFieldProps) => (
  <Field label={label} hint={hint}>
    {(ties) => (
      <CleanInput
        {...input}
        {...ties}
        inputMode={decimals ? "decimal" : "numeric"}
        clean={decimals ? digitsAndPoints : digitsOf}
        className={fieldClass}
      />
    )}
  </Field>
);
