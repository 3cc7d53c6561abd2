/*
 * Saves a user's fields or the staff notes about them. Both ways end in save, which passes the
 * write and a matching log entry to saveAndLog, so they share one failure message.
 */
import { doc, serverTimestamp } from "firebase/firestore";
import { type Result, refuse } from "../lib/result";
import { auth } from "../platform/handles";
import { updateNow } from "../platform/write-now";
import { saveAndLog } from "./save-and-log";
import { type NotesEdit, saveStaffNotes } from "./staff-notes";
import { isClosed, type OlderUser, olderUsers, type UserChanges } from "./user-account";

const save = (uid: string, details: object, write: () => Promise<void>) =>
  saveAndLog(
    write,
    { tag: "Failed to update user:", fallback: "✗ Failed to save" },
    { type: "user_update", action: `User ${uid} updated`, resourceId: uid, details },
  );

export async function saveUserFields(uid: string, changes: UserChanges): Promise<Result> {
  // Closing one's own account can't be undone from here.
  if (uid === auth.currentUser?.uid && isClosed(changes.status)) {
    // Returning here comes before save, so a refused closing neither writes nor logs.
    return refuse("✗ You can’t close your own account. Another owner can.");
  }
  // The log entry gets the bare changes; updatedAt is added for the document alone, last, so that
  // it wins over a field of that name.
  return save(uid, changes, () =>
    updateNow(doc(olderUsers, uid), { ...changes, updatedAt: serverTimestamp() }),
  );
}

export const saveUserNotes = (
  { id, adminNotes }: Pick<OlderUser, "id" | "adminNotes">,
  edit: NotesEdit,
): Promise<Result> =>
  save(id, edit.now, () => saveStaffNotes(doc(olderUsers, id), adminNotes, edit));
