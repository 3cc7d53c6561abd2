/*
 * Lays out a labelled question with a hint above its control and an error below it. FormField
 * makes an id, ties the label to it and passes the result of fieldTies to its render function,
 * which must spread it on the control. FormGroup spreads the same ties on a fieldset, since a
 * group has no single control to point at. FormText and FormLongText build on FormField and hand
 * the caller plain text instead of a change event.
 */
import { type ComponentProps, type ReactNode, useId } from "react";
import { fieldClass, fieldTies } from "../../widgets/Field";

type Labels = {
  label: string;
  /** May stay empty. */
  optional?: boolean;
  hint?: string;
  error?: string | undefined;
};

/**
 * A question that doesn't say whether it is optional gets the star.
 */
const Mark = ({ optional = false }: Pick<Labels, "optional">) =>
  optional ? (
    <span className="font-normal text-muted"> (optional)</span>
  ) : (
    <span className="text-live"> *</span>
  );

/**
 * The id is built from the field's own: for the field "x" it is "x-hint". An empty hint leaves no
 * paragraph behind.
 */
const Hint = ({ id, hint }: { id: string; hint?: string | undefined }) =>
  hint && (
    <p id={`${id}-hint`} className="mt-0.5 text-muted text-sm">
      {hint}
    </p>
  );

const Complaint = ({ id, error }: { id: string; error?: string | undefined }) =>
  error && (
    <p id={`${id}-error`} className="mt-1.5 font-medium text-live text-sm">
      {error}
    </p>
  );

/**
 * The control comes from a function, not a node, because its id doesn't exist until FormField
 * runs.
 */
type FormFieldProps = Labels & { children: (ties: ReturnType<typeof fieldTies>) => ReactNode };

/** One question with one control. */
export function FormField({ label, optional, hint, error, children }: FormFieldProps) {
  const id = useId();
  return (
    <div>
      <label htmlFor={id} className="font-semibold text-sm">
        {label}
        <Mark optional={optional} />
      </label>
      <Hint id={id} hint={hint} />
      <div className="mt-1.5">{children(fieldTies(id, { hint, error }))}</div>
      <Complaint id={id} error={error} />
    </div>
  );
}

/** One question with several controls. */
export function FormGroup({
  label,
  optional,
  hint,
  error,
  children,
}: Labels & { children: ReactNode }) {
  // One id serves the fieldset, the hint and the error, and keeps two groups with the same label
  // apart.
  const id = useId();
  // With tabIndex -1 a script can focus the whole group, while the Tab key passes it by.
  return (
    <fieldset {...fieldTies(id, { hint, error })} tabIndex={-1} className="min-w-0 outline-none">
      <legend className="font-semibold text-sm">
        {label}
        <Mark optional={optional} />
      </legend>
      <Hint id={id} hint={hint} />
      <div className="mt-2">{children}</div>
      <Complaint id={id} error={error} />
    </fieldset>
  );
}

/**
 * The id is made by FormField and onText replaces onChange, so the type refuses both from callers.
 */
type TextProps = Labels &
  Omit<ComponentProps<"input">, "id" | "onChange"> & {
    onText: (text: string) => void;
    /** Stands before what is typed. */
    prefix?: string;
  };

/**
 * Spread order matters: a caller's type, such as "tel", overrides "text", but the ties and the
 * class come later and win. The prefix is taken out first, or it would end up as an attribute of
 * the input.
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
