import { type ReactNode, useId } from "react";
import { useLang } from "../base/lang";
import { FieldNotes, fieldTies } from "./Field";

type MarkProps = {
  /** May stay empty. */
  optional?: boolean | undefined;
};

/** Stands behind a label and tells whether there has to be an answer. */
export function FieldMark({ optional = false }: MarkProps) {
  const { t } = useLang();
  if (optional) {
    return <span className="font-normal text-muted">{t(" (optional)", " (না দিলেও চলে)")}</span>;
  }
  return (
    <>
      <span aria-hidden="true" className="text-live">
        {" *"}
      </span>
      <span className="sr-only">{t(" (required)", " (লাগবে)")}</span>
    </>
  );
}

type FormFieldProps = FieldNotes &
  MarkProps & {
    label: string;
    /** Stands in place of the star. */
    badge?: ReactNode;
    /** Stands at the other end of the label's line. */
    aside?: ReactNode;
    /** By which the summary of errors finds it. */
    name?: string;
    children: (ties: ReturnType<typeof fieldTies>) => ReactNode;
  };

/** One question of a long form: its hint is read before the answer, its error after. */
export function FormField({
  label,
  optional,
  badge,
  aside,
  name,
  hint,
  error,
  children,
}: FormFieldProps) {
  const id = useId();
  return (
    <div data-field={name} className="min-w-0 scroll-mt-24">
      <div className="flex flex-wrap items-baseline justify-between gap-x-4">
        <label htmlFor={id} className="font-semibold text-sm">
          {label}
          {!optional && badge ? <> {badge}</> : <FieldMark optional={optional} />}
        </label>
        {aside}
      </div>
      <FieldNotes id={id} hint={hint} />
      <div className="mt-1.5">{children(fieldTies(id, { hint, error }))}</div>
      <div role="alert">
        <FieldNotes id={id} error={error} />
      </div>
    </div>
  );
}
