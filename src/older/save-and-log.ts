import { doc, serverTimestamp, type Transaction } from "firebase/firestore";
import type { Edit } from "../lib/record-edit";
import { attempt, type Result } from "../lib/result";
import { db } from "../platform/handles";
import { saveEdit } from "../platform/save-edit";
import { writeNow } from "../platform/write-now";
import { logAdminAction } from "../staff/audit-trail";

type Failure = { tag: string; fallback: string };
type Entry = Parameters<typeof logAdminAction>[0];

/** Writes what an older page has changed, and then tells the audit log of it. */
export async function saveAndLog(
  write: (transaction: Transaction) => void,
  failure: Failure,
  entry: Entry,
): Promise<Result> {
  const saved = await attempt(() => writeNow(write), failure);
  if (saved.ok) await logAdminAction(entry);
  return saved;
}

type Settings<T extends object> = {
  path: string;
  read: (stored: unknown) => T;
  /** What is stored of them; all unless given. */
  write?: (settings: T) => object;
  /** Who signs them, where that is kept. */
  updatedBy?: string;
};

/** The same for a document of older settings, of which another owner may have changed something else. */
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
          // An id tells nobody who it was.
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
