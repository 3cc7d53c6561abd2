import { doc } from "firebase/firestore";
import { useMemo } from "react";
import { type RecordForm, useRecordForm } from "../../base/use-record-form";
import { db } from "../../platform/handles";
import { type LiveState, useLiveDocument } from "../../platform/live";

export type StoredForm<T extends object> = LiveState & RecordForm<T>;

/**
 * One stored document as a form; the standard values while nothing is known. Pages show it inside
 * `WhenLoaded`, so that nothing is saved over a document that wasn't read.
 */
export function useStoredForm<T extends object>(
  path: string,
  read: (stored: unknown) => T,
): StoredForm<T> {
  const { value, ...state } = useLiveDocument(doc(db, path), (document) => document.data(), {
    tag: `[older settings] ${path} could not be read:`,
  });
  const record = useMemo(() => read(value), [read, value]);
  return { ...useRecordForm(record), ...state };
}
