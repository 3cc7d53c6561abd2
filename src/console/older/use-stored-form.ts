import { doc } from "firebase/firestore";
import { useState } from "react";
import { db } from "../../platform/handles";
import { type LiveState, useLiveDocument } from "../../platform/live";
import { isSameValue } from "../../pricing/pricing-changes";

export type StoredForm<T> = LiveState & {
  /** As it is stored, with what was edited since; the standard values while nothing is known. */
  value: T;
  edit: (changes: Partial<T>) => void;
};

/**
 * One stored document as a form. What somebody else saves takes the place of what is edited here.
 * Pages show it inside `WhenLoaded`, so that nothing is saved over a document that wasn't read.
 */
export function useStoredForm<T extends object>(
  path: string,
  read: (stored: unknown) => T,
): StoredForm<T> {
  const { value: found, ...state } = useLiveDocument(doc(db, path), (document) => document.data(), {
    tag: `[older settings] ${path} could not be read:`,
  });
  const [form, setForm] = useState(() => {
    const stored = read(null);
    return { found: null as unknown, stored, edited: stored };
  });
  if (!state.loading && !state.failed && form.found !== found) {
    const stored = read(found);
    // The platform also answers when nothing has changed, as after a lost connection.
    const edited = isSameValue(form.stored, stored) ? form.edited : stored;
    setForm({ found, stored, edited });
  }
  return {
    ...state,
    value: form.edited,
    edit: (changes) => setForm((now) => ({ ...now, edited: { ...now.edited, ...changes } })),
  };
}
