import { createStore } from "../lib/store";

/** The text for screen readers. `at` makes a repeated text a new announcement. */
export const announcement = createStore({ text: "", at: 0 });

/**
 * Tells screen readers the outcome of an action whose button or row may have disappeared. Not for
 * use in a dialog: everything outside of an open dialog is silent.
 */
export const announce = (text: string): void =>
  announcement.set(({ at }) => ({ text, at: at + 1 }));
