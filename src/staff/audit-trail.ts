import { collection, serverTimestamp } from "firebase/firestore";
import { auth, db } from "../platform/handles";
import { queueAdd } from "../platform/queued-writes";

type AuditedAction = {
  type: string;
  /** A full sentence. */
  action: string;
  resourceId?: string;
  details?: object;
};

/** Adds an entry to the owners' audit log. Never rejects: the action itself is already done. */
export async function logAdminAction({
  type,
  action,
  resourceId,
  details,
}: AuditedAction): Promise<void> {
  const user = auth.currentUser;
  if (!user) return;
  try {
    await queueAdd(collection(db, "adminLogs"), {
      adminId: user.uid,
      adminEmail: user.email,
      action,
      type,
      resourceId: resourceId || null,
      details: details ?? null,
      timestamp: serverTimestamp(),
    });
  } catch (error) {
    console.error("Failed to log admin action:", error);
  }
}
