/*
 * Offers a fieldset for questions with several controls, and two text questions that report the
 * typed string. FormText and FormLongText leave the label and messages to the shared FormField and
 * put the ties it gives them on their control. FormGroup does that work itself: it makes an id,
 * spreads the ties on the fieldset and gives the same id to both FieldNotes.
 */
import { type ComponentProps, type ReactNode, useId } from "react";
import type { Sentence } from "../../lib/sentence";
import { FieldNotes, fieldClass, fieldTies } from "../../widgets/Field";
import { FieldMark, FormField } from "../../widgets/FormField";

type Labels = {
  label: string;
  /** May stay empty. */
  optional?: boolean;
  hint?: string;
  error?: Sentence | undefined;
};

/** One question with several controls. */
export function FormGroup({
  label,
  optional,
  hint,
  error,
  children,
}: Labels & { children: ReactNode }) {
  // The fieldset and its notes must share this id, or the ties would point at nothing.
  const id = useId();
  // The alert wrapper stays in the page without an error, so a message that appears later is a
  // change inside a live region, which screen readers announce.
  return (
    <fieldset {...fieldTies(id, { hint, error })} tabIndex={-1} className="min-w-0 outline-none">
      <legend className="font-semibold text-sm">
        {label}
        <FieldMark optional={optional} />
      </legend>
      <FieldNotes id={id} hint={hint} />
      <div className="mt-2">{children}</div>
      <div role="alert">
        <FieldNotes id={id} error={error} />
      </div>
    </fieldset>
  );
}

type TextProps = Labels &
  Omit<ComponentProps<"input">, "id" | "onChange"> & {
    onText: (text: string) => void;
    /** Stands before what is typed. */
    prefix?: string;
  };

/**
 * Attributes from the caller come before the ties and the handler, so they can change the type but
 * not the wiring to the label.
 */
export const FormText = ({ label, optional, hint, error, onText, prefix, ...input }: TextProps) => (
  <FormField label={label} optional={optional} hint={hint} error={error}>
    {(ties) => (
      <span className="flex items-center gap-2">
        {prefix && (
          <span className="shrink-0 whitespace-nowrap font-medium text-muted">{prefix}</span>
        )}
        <input
          type="text"
          {...input}
          {...ties}
          onChange={({ target }) => onText(target.value)}
          className={fieldClass}
        />
      </span>
    )}
  </FormField>
);

type LongTextProps = Labels &
  Omit<ComponentProps<"textarea">, "id" | "onChange"> & { onText: (text: string) => void };

/**
 * Two rows are the default; a caller's own rows value replaces it because the spread follows.
 */
export const FormLongText = ({ label, optional, hint, error, onText, ...box }: LongTextProps) => (
  <FormField label={label} optional={optional} hint={hint} error={error}>
    {(ties) => (
      <textarea
        rows={2}
        {...box}
        {...ties}
        onChange={({ target }) => onText(target.value)}
        className={`${fieldClass} h-auto py-2.5`}
      />
    )}
  </FormField>
);
