import { addDoc, collection, serverTimestamp } from "firebase/firestore";
import { auth, db } from "../platform/handles";

type AuditedAction = {
  /** Such as "broadcast". */
  type: string;
  /** A finished sentence. */
  action: string;
  resourceId?: string;
  details?: object;
};

/** Adds to the audit log of the owners' pages. It never fails: what was done stands. */
export async function logAdminAction({
  type,
  action,
  resourceId,
  details,
}: AuditedAction): Promise<void> {
  const user = auth.currentUser;
  if (!user) return;
  try {
    await addDoc(collection(db, "adminLogs"), {
      ...{ adminId: user.uid, adminEmail: user.email, action, type },
      ...{ resourceId: resourceId || null, details: details ?? null },
      timestamp: serverTimestamp(),
    });
  } catch (error) {
    console.error("Failed to log admin action:", error);
  }
}
