/*
 * Lists, saves and dismisses reminders to contact Messenger customers, kept in one Firestore
 * collection. Both writes run inside `attempt`, so a failure comes back as a result with a reason
 * instead of an exception. The activity log gets an entry after a successful write, and the result
 * is returned without waiting for that entry.
 */
import type { User } from "firebase/auth";
import { collection, doc, orderBy, query, serverTimestamp, Timestamp } from "firebase/firestore";
import { attempt, messageOr, type Result } from "../../../lib/result";
import { formatAmericanTime } from "../../../lib/time-text";
import {
  MESSENGER_REMINDERS,
  type MessengerReminder,
  toMessengerReminder,
} from "../../../older/messenger-reminder";
import { db } from "../../../platform/handles";
import { type LiveList, useLiveQuery } from "../../../platform/live";
import { addNow, updateNow } from "../../../platform/write-now";
import { logAdminActivity } from "../../../staff/activity";
import type { MessengerConversation } from "./ask-messenger";

const reminders = collection(db, MESSENGER_REMINDERS);

/** Reminders of all customers, latest first. */
export const useMessengerReminders = (): LiveList<MessengerReminder> =>
  useLiveQuery(query(reminders, orderBy("reminderAt", "desc")), toMessengerReminder, {
    tag: "[messenger] useMessengerReminders failed:",
  });

type NewReminder = {
  conversation: Pick<MessengerConversation, "id" | "name">;
  note: string;
  /**
   * Milliseconds since 1970 in UTC, as `Timestamp.fromMillis` expects: 1_800_000_000_000 is 15
   * January 2027, 08:00 UTC.
   */
  atMs: number;
  user: User;
  /**
   * Preferred as the author's name. If it is null or empty, the display name, then the e-mail
   * address, then "Admin" is stored; `createdByUid` identifies the author in any case.
   */
  shortId: string | null;
};

export async function saveMessengerReminder(reminder: NewReminder): Promise<Result<unknown>> {
  const { conversation, note, atMs, user, shortId } = reminder;
  const saved = await attempt(
    () =>
      addNow(reminders, {
        conversationId: conversation.id,
        contactName: conversation.name,
        note,
        reminderAt: Timestamp.fromMillis(atMs),
        status: "pending",
        createdBy: shortId || user.displayName || user.email || "Admin",
        createdByUid: user.uid,
        createdAt: serverTimestamp(),
      }),
    {
      tag: "[messenger] saveMessengerReminder failed:",
      fallback: messageOr("Failed to save reminder."),
    },
  );
  // The entry carries the conversation's id, not that of the new reminder, and dismissing does the
  // same, so both can be found under the conversation.
  if (saved.ok) {
    logAdminActivity({
      action: "messenger.reminder_set",
      entityType: "messengerReminder",
      entityId: conversation.id,
      summary: `Reminder set for ${conversation.name} at ${formatAmericanTime(atMs)}`,
    });
  }
  return saved;
}

/**
 * Changes the status and keeps the document. The query of `useMessengerReminders` doesn't filter
 * by status, so dismissed reminders stay in its list and a caller has to tell them apart.
 */
export async function dismissMessengerReminder(reminder: MessengerReminder): Promise<Result> {
  const { id, conversationId, contactName } = reminder;
  const dismissed = await attempt(() => updateNow(doc(reminders, id), { status: "dismissed" }), {
    tag: "[messenger] dismissMessengerReminder failed:",
    fallback: "Could not dismiss it. Try again.",
  });
  if (dismissed.ok) {
    logAdminActivity({
      action: "messenger.reminder_dismissed",
      entityType: "messengerReminder",
      entityId: conversationId,
      summary: `Dismissed reminder for ${contactName}`,
    });
  }
  return dismissed;
}
