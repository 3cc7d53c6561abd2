/*
 * Creates, lists and marks the documents of the v4Notifications collection. newV4Notification
 * builds a reference and its fields, which createV4Notification queues as a write of their own.
 * For reading, a live query supplies the rows of one user, and the ids in markedRead, shared by
 * the whole tab, are laid over them, so that the list and the unread count change together.
 */
import { collection, doc, query, serverTimestamp, where } from "firebase/firestore";
import { useMemo } from "react";
import { useStore } from "../lib/hooks";
import { isOwnPath } from "../lib/links";
import { documentOf } from "../lib/record-table";
import { attempt, type Result } from "../lib/result";
import type { Bilingual } from "../lib/sentence";
import { createStore } from "../lib/store";
import { newestFirst } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { queueSet, queueUpdate } from "../platform/queued-writes";
import { type AppNotification, NOTIFICATION, noticeTexts } from "./notification";
import type { NotificationKind } from "./notification-kinds";

const NOTIFICATIONS = "v4Notifications";

type NewNotification = [
  userId: string,
  type: NotificationKind,
  title: Bilingual,
  body: Bilingual,
  link?: string,
];

/** Creates a notification to store in the same write as its cause. Staff only. */
export function newV4Notification(...[userId, type, title, body, link]: NewNotification) {
  // Firestore makes the new id locally, so it is known before the write and can be stored as a
  // field too.
  const notification = doc(collection(db, NOTIFICATIONS));
  // A link that isn't a path on this site is dropped silently. The key is then absent, not
  // undefined, a value that Firestore rejects by default.
  const fields = {
    id: notification.id,
    userId,
    type,
    ...noticeTexts(title, body),
    read: false,
    createdAt: serverTimestamp(),
    ...(isOwnPath(link) && { link }),
  };
  return [notification, fields] as const;
}

/** Notifies a user. Staff only. Errors are ignored, because the cause is already stored. */
export const createV4Notification = (...notification: NewNotification): Promise<Result<unknown>> =>
  attempt(() => queueSet(...newV4Notification(...notification)), {
    tag: "[v4 notifications] createV4Notification failed:",
    fallback: "The notification could not be sent.",
  });

/** Marked in this tab. They show as read before the back end has answered. */
const markedRead = createStore<readonly string[]>([]);

export function useV4Notifications(userId: string | null | undefined): LiveList<AppNotification> {
  const marked = useStore(markedRead);
  // Without a user id no query is built. The rows are sorted here and not by the query, which
  // would need a composite index for that.
  const { rows, ...state } = useLiveQuery(
    userId && query(collection(db, NOTIFICATIONS), where("userId", "==", userId)),
    documentOf(NOTIFICATION),
    { tag: "[v4 notifications] useV4Notifications failed:", sort: newestFirst },
  );
  // The overlay can only turn a row to read, never back to unread.
  const shown = useMemo(
    () => rows.map((row) => (marked.includes(row.id) ? { ...row, read: true } : row)),
    [rows, marked],
  );
  return { rows: shown, ...state };
}

export const countUnreadNotifications = (notifications: readonly AppNotification[]): number =>
  notifications.filter(({ read }) => !read).length;

export const useUnreadV4NotificationCount = (userId: string | null | undefined): number =>
  countUnreadNotifications(useV4Notifications(userId).rows);

export async function markV4NotificationRead(id: string): Promise<Result<unknown>> {
  // Set before the write, so that the card changes at once. The id stays in the list after a
  // success.
  markedRead.set((ids) => [...ids, id]);
  const stored = await attempt(() => queueUpdate(doc(db, NOTIFICATIONS, id), { read: true }), {
    tag: "[v4 notifications] markV4NotificationRead failed:",
    fallback: {
      en: "Could not mark it as read. Try again.",
      bn: "পড়া হয়েছে বলে রাখা যায়নি। আবার চেষ্টা করুন।",
    },
  });
  // After a failure the stored value shows again. The filter removes each copy of the id, in case
  // it was marked twice.
  if (!stored.ok) markedRead.set((ids) => ids.filter((marked) => marked !== id));
  return stored;
}
