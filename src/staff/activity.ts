import type { User } from "firebase/auth";
import { collection, doc, getDoc, serverTimestamp } from "firebase/firestore";
import { auth, db } from "../platform/handles";
import { queueAdd } from "../platform/queued-writes";
import type { Transaction } from "../platform/transaction";

/** Actions in the staff activity log, in the order of its filter. */
export const ACTIVITY_ACTION_LABELS = {
  "order.status_changed": "Order status changed",
  "order.confirmed": "Order confirmed",
  "order.payment_verified": "Payment verified",
  "pricing.updated": "Pricing updated",
  "item.created": "Item created",
  "item.updated": "Item updated",
  "item.published": "Item published",
  "item.deleted": "Item deleted",
  "item.marked_sold": "Item marked sold",
  "item.added_via_extension": "Item added via extension",
  "quotation.created": "Quotation created",
  "quotation.sent": "Quotation sent",
  "quotation.revised": "Quotation revised (in place)",
  "quotation.new_version": "Quotation new version saved",
  "quotation.staged_via_extension": "Quote item staged via extension",
  "ticket.replied": "Ticket replied",
  "ticket.status_changed": "Ticket status changed",
  "team.admin_created": "Admin created",
  "team.admin_invited": "Admin invited",
  "team.role_changed": "Admin role changed",
  "team.admin_disabled": "Admin disabled",
  "team.admin_enabled": "Admin enabled",
  "team.admin_removed": "Admin removed",
  "team.leave_approved": "Leave approved",
  "team.leave_rejected": "Leave rejected",
  "messenger.reply_sent": "Messenger reply sent",
  "messenger.reminder_set": "Messenger reminder set",
  "messenger.reminder_dismissed": "Messenger reminder dismissed",
} as const;

export type ActivityAction = keyof typeof ACTIVITY_ACTION_LABELS;

export const ACTIVITY_ACTIONS = Object.keys(ACTIVITY_ACTION_LABELS) as ActivityAction[];

/** These have no label: the log shows their keys. */
type UnlabelledAction =
  "quotation_payment_added" | "quotation_payment_removed" | "quotation_document";

export type Activity = {
  action: ActivityAction | UnlabelledAction;
  /** Kind of record, such as "order". */
  entityType: string;
  entityId?: string;
  summary: string;
  before?: Record<string, unknown>;
  after?: Record<string, unknown>;
};

export const activityLog = collection(db, "adminActivityLog");

/** Builds the log entry for an action of this user. */
export const activityEntry = (user: User, shortId: string | null, activity: Activity) => ({
  adminUid: user.uid,
  adminShortId: shortId,
  adminName: user.displayName || user.email || "Admin",
  action: activity.action,
  entityType: activity.entityType,
  entityId: activity.entityId ?? null,
  summary: activity.summary,
  before: activity.before ?? null,
  after: activity.after ?? null,
  timestamp: serverTimestamp(),
});

const shortIdOf = (uid: string): Promise<string | null> =>
  getDoc(doc(db, "adminUsers", uid)).then(
    (record) => record.data()?.shortId ?? null,
    () => null,
  );

/**
 * Prepares an entry of the signed-in user. Call the returned function inside the transaction that
 * the entry is about, so that both are stored or neither.
 */
export async function prepareActivity(
  activity: Activity,
): Promise<(transaction: Transaction) => void> {
  const user = auth.currentUser;
  if (!user) return () => {};
  const shortId = await shortIdOf(user.uid);
  return (transaction) =>
    void transaction.set(doc(activityLog), activityEntry(user, shortId, activity));
}

/** Adds an entry to the staff activity log. Never rejects, so callers need not wait. */
export async function logAdminActivity(activity: Activity): Promise<void> {
  const user = auth.currentUser;
  if (!user) return;
  try {
    await queueAdd(activityLog, activityEntry(user, await shortIdOf(user.uid), activity));
  } catch (error) {
    console.error("Failed to log admin activity:", error);
  }
}
