/*
 * Holds the parts for working on many rows at once: a bar that sticks while the page scrolls, a
 * checkbox for selecting all, and a report of the outcome. None of them keeps state; the caller
 * passes in what to show.
 */
import type { ReactNode } from "react";

export const BulkBar = ({ children }: { children: ReactNode }) => (
  <div className="sticky top-bar z-20 grid grid-cols-1 gap-2 rounded-2xl border border-line bg-white px-4 py-2 lg:rounded-[9px] lg:px-3 lg:py-0">
    {children}
  </div>
);

type SelectAllProps = {
  checked: boolean;
  disabled: boolean;
  onChange: (checked: boolean) => void;
  children: ReactNode;
};

export const SelectAll = ({ checked, disabled, onChange, children }: SelectAllProps) => (
  <label className="mr-2 flex min-h-11 items-center gap-3 font-semibold text-console-heading md:min-h-9 lg:min-h-8">
    <input
      type="checkbox"
      checked={checked}
      disabled={disabled}
      onChange={({ target }) => onChange(target.checked)}
      className="size-5 shrink-0 accent-console"
    />
    {children}
  </label>
);

/**
 * Each failure's id serves as the list key, so a row may appear only once.
 */
export type Outcome = { text: string; failures: { id: string; name: string; reason: string }[] };

/**
 * The outcome before any run: the empty text hides the status line, and without failures no list
 * is rendered.
 */
export const NOTHING_DONE: Outcome = { text: "", failures: [] };

/** How many rows are done, and why the others failed. */
export const BulkOutcome = ({ outcome: { text, failures } }: { outcome: Outcome }) => (
  <>
    <p role="status" className="text-console-muted empty:hidden">
      {text}
    </p>
    {failures.length > 0 && (
      <ul role="alert" className="wrap-anywhere max-h-40 overflow-y-auto text-live">
        {failures.map(({ id, name, reason }) => (
          <li key={id}>
            <b>{name}</b>: {reason}
          </li>
        ))}
      </ul>
    )}
  </>
);
