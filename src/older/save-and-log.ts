import { doc, serverTimestamp } from "firebase/firestore";
import type { Edit } from "../lib/record-edit";
import { attempt, type Result } from "../lib/result";
import { db } from "../platform/handles";
import { saveEdit } from "../platform/save-edit";
import { logAdminAction } from "../staff/audit-trail";

type Failure = { tag: string; fallback: string };
type Entry = Parameters<typeof logAdminAction>[0];

/** Saves a change of an older page, then adds it to the audit log. */
export async function saveAndLog(
  write: () => Promise<void>,
  failure: Failure,
  entry: Entry,
): Promise<Result> {
  const saved = await attempt(write, failure);
  if (saved.ok) await logAdminAction(entry);
  return saved;
}

type Settings<T extends object> = {
  path: string;
  read: (stored: unknown) => T;
  /** Selects the fields to store; all by default. */
  write?: (settings: T) => object;
  /** The author, if the document stores one. */
  updatedBy?: string;
};

/** The same for a settings document that another owner may be editing too. */
export async function saveSettingsAndLog<T extends object>(
  { path, read, write = (all) => all, updatedBy }: Settings<T>,
  edit: Edit<T>,
  failure: Failure,
  entryOf: (saved: T) => Entry,
): Promise<Result> {
  let settings = read(null);
  const saved = await attempt(
    () =>
      saveEdit(
        {
          record: doc(db, path),
          read: (document) => read(document.data()),
          write(_changes, whole) {
            settings = whole;
            return {
              ...write(whole),
              updatedAt: serverTimestamp(),
              ...(updatedBy && { updatedBy }),
            };
          },
          // The document stores only the author's id, which has no meaning for people.
          signedBy: () => "",
          mayBeNew: true,
          evenUnchanged: true,
        },
        edit,
      ),
    failure,
  );
  if (saved.ok) await logAdminAction(entryOf(settings));
  return saved;
}
