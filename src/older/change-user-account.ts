import { deleteField, doc, serverTimestamp, type Transaction } from "firebase/firestore";
import { attempt, type Result, refuse } from "../lib/result";
import { auth } from "../platform/handles";
import { writeNow } from "../platform/write-now";
import { logAdminAction } from "../staff/audit-trail";
import { isClosed, olderUsers, staffNotesOf, type UserChanges } from "./user-account";

async function save(
  uid: string,
  details: object,
  write: (transaction: Transaction) => void,
): Promise<Result> {
  const saved = await attempt(() => writeNow(write), {
    tag: "Failed to update user:",
    fallback: "✗ Failed to save",
  });
  if (saved.ok) {
    const action = `User ${uid} updated`;
    await logAdminAction({ type: "user_update", action, resourceId: uid, details });
  }
  return saved;
}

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
