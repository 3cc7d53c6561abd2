import { collection, doc, query, serverTimestamp, where } from "firebase/firestore";
import { isOwnPath } from "../lib/links";
import { documentOf } from "../lib/record-table";
import { attempt, type Result } from "../lib/result";
import type { Bilingual } from "../lib/sentence";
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
  const notification = doc(collection(db, NOTIFICATIONS));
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
export const createV4Notification = (...notification: NewNotification): Promise<Result> =>
  attempt(() => queueSet(...newV4Notification(...notification)), {
    tag: "[v4 notifications] createV4Notification failed:",
    fallback: "The notification could not be sent.",
  });

export const useV4Notifications = (userId: string | null | undefined): LiveList<AppNotification> =>
  useLiveQuery(
    userId && query(collection(db, NOTIFICATIONS), where("userId", "==", userId)),
    documentOf(NOTIFICATION),
    { tag: "[v4 notifications] useV4Notifications failed:", sort: newestFirst },
  );

export const countUnreadNotifications = (notifications: readonly AppNotification[]): number =>
  notifications.filter(({ read }) => !read).length;

export const useUnreadV4NotificationCount = (userId: string | null | undefined): number =>
  countUnreadNotifications(useV4Notifications(userId).rows);

export const markV4NotificationRead = (id: string): Promise<Result> =>
  attempt(() => queueUpdate(doc(db, NOTIFICATIONS, id), { read: true }), {
    tag: "[v4 notifications] markV4NotificationRead failed:",
    fallback: {
      en: "Could not mark it as read. Try again.",
      bn: "পড়া হয়েছে বলে রাখা যায়নি। আবার চেষ্টা করুন।",
    },
  });
