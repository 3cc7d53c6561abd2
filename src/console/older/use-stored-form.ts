import { doc } from "firebase/firestore";
import { useMemo } from "react";
import { type RecordForm, useRecordForm } from "../../base/use-record-form";
import { db } from "../../platform/handles";
import { type LiveState, useLiveDocument } from "../../platform/live";

export type StoredForm<T extends object> = LiveState & RecordForm<T>;

/**
 * Edits a stored document. Show the form inside `WhenLoaded`, so that default values never
 * overwrite a document that hasn't loaded.
 */
export function useStoredForm<T extends object>(
  path: string,
  read: (stored: unknown) => T,
): StoredForm<T> {
  const { value, ...state } = useLiveDocument(doc(db, path), (document) => document.data(), {
    tag: `[older settings] ${path} could not be read:`,
  });
  const record = useMemo(() => read(value), [read, value]);
  return { ...useRecordForm(record, path), ...state };
}
