import { deleteField, doc, serverTimestamp, type Transaction } from "firebase/firestore";
import { type Result, refuse } from "../lib/result";
import { auth } from "../platform/handles";
import { saveAndLog } from "./save-and-log";
import { isClosed, olderUsers, staffNotesOf, type UserChanges } from "./user-account";

const save = (uid: string, details: object, write: (transaction: Transaction) => void) =>
  saveAndLog(
    write,
    { tag: "Failed to update user:", fallback: "✗ Failed to save" },
    { type: "user_update", action: `User ${uid} updated`, resourceId: uid, details },
  );

export async function saveUserFields(uid: string, changes: UserChanges): Promise<Result> {
  // Nobody could open it again from here.
  if (uid === auth.currentUser?.uid && isClosed(changes.status)) {
    return refuse("✗ You can’t close your own account. Another owner can.");
  }
  return save(uid, changes, (transaction) =>
    transaction.update(doc(olderUsers, uid), { ...changes, updatedAt: serverTimestamp() }),
  );
}

/** The user reads their own record, so the notes leave it. */
export const saveStaffNotes = (uid: string, adminNotes: string): Promise<Result> =>
  save(uid, { adminNotes }, (transaction) => {
    const updatedAt = serverTimestamp();
    transaction.set(staffNotesOf(uid), { adminNotes, updatedAt });
    transaction.update(doc(olderUsers, uid), { adminNotes: deleteField(), updatedAt });
  });
