import { type ReactNode, useId } from "react";
import { useLang } from "../base/lang";
import type { Sentence } from "../lib/sentence";

/** Look of every box that people write in or choose from. */
export const fieldClass =
  "block h-11 w-full scroll-mt-10 text-ellipsis rounded-card border border-line-strong bg-white px-3 text-base text-ink transition-colors placeholder:text-muted hover:border-muted focus-visible:border-focus focus-visible:outline-offset-0 disabled:bg-alt disabled:text-muted aria-[invalid=true]:border-live";

export type FieldNotes = { hint?: ReactNode; error?: Sentence | false | undefined };

/** Ties a control to its label, and to its hint and error where it has them. */
export const fieldTies = (id: string, { hint, error }: FieldNotes) => ({
  id,
  "aria-invalid": error ? (true as const) : undefined,
  "aria-describedby":
    [error && `${id}-error`, hint && `${id}-hint`].filter(Boolean).join(" ") || undefined,
});

/** The texts that `fieldTies` points to. */
export function FieldNotes({ id, hint, error }: FieldNotes & { id: string }) {
  const { say } = useLang();
  return (
    <>
      {error && (
        <p id={`${id}-error`} className="mt-1.5 font-medium text-live text-sm">
          {say(error)}
        </p>
      )}
      {hint && (
        <p id={`${id}-hint`} className="mt-1.5 text-muted text-sm">
          {hint}
        </p>
      )}
    </>
  );
}

type FieldProps = FieldNotes & {
  label: ReactNode;
  children: (ties: ReturnType<typeof fieldTies>) => ReactNode;
};

/** Any control with its label above, its error and its hint below. */
export function Field({ label, children, ...notes }: FieldProps) {
  const id = useId();
  return (
    <div>
      <label htmlFor={id} className="mb-1.5 block font-semibold text-sm">
        {label}
      </label>
      {children(fieldTies(id, notes))}
      <FieldNotes id={id} {...notes} />
    </div>
  );
}
