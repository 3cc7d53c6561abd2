/*
 * Renders a tick box with its text in one label and, if there is a hint or error, the notes below.
 * The attributes from `fieldTies` are spread after the caller's props, so they win where both set
 * the same one.
 */
import { type ComponentProps, type ReactNode, useId } from "react";
import { FieldNotes, fieldTies } from "./Field";

/**
 * `onChange` stays the element's own handler and gets the event, not a boolean.
 */
type CheckboxFieldProps = FieldNotes &
  Omit<ComponentProps<"input">, "id" | "className" | "type"> & { children: ReactNode };

/** A box to tick. Its text stands beside it and belongs to the touch target. */
export function CheckboxField({ children, hint, error, ...input }: CheckboxFieldProps) {
  const id = useId();
  return (
    <div>
      <label className="flex min-h-11 items-start gap-3 py-3 text-sm">
        <input
          {...input}
          {...fieldTies(id, { hint, error })}
          type="checkbox"
          className="size-5 shrink-0 accent-action"
        />
        <span>{children}</span>
      </label>
      {(hint || error) && (
        <div className="-mt-3 pl-8">
          <FieldNotes id={id} hint={hint} error={error} />
        </div>
      )}
    </div>
  );
}
