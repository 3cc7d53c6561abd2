import { doc, serverTimestamp, type Transaction } from "firebase/firestore";
import { type Result, refuse } from "../lib/result";
import { auth } from "../platform/handles";
import { saveAndLog } from "./save-and-log";
import { writeStaffNotes } from "./staff-notes";
import { isClosed, olderUsers, type UserChanges } from "./user-account";

const save = (uid: string, details: object, write: (transaction: Transaction) => void) =>
  saveAndLog(
    write,
    { tag: "Failed to update user:", fallback: "✗ Failed to save" },
    { type: "user_update", action: `User ${uid} updated`, resourceId: uid, details },
  );

export async function saveUserFields(uid: string, changes: UserChanges): Promise<Result> {
  // Closing one's own account can't be undone from here.
  if (uid === auth.currentUser?.uid && isClosed(changes.status)) {
    return refuse("✗ You can’t close your own account. Another owner can.");
  }
  return save(uid, changes, (transaction) =>
    transaction.update(doc(olderUsers, uid), { ...changes, updatedAt: serverTimestamp() }),
  );
}

export const saveStaffNotes = (uid: string, adminNotes: string): Promise<Result> =>
  save(uid, { adminNotes }, writeStaffNotes(doc(olderUsers, uid), adminNotes));
