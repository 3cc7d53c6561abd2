import {
  collection,
  doc,
  query,
  serverTimestamp,
  setDoc,
  updateDoc,
  where,
} from "firebase/firestore";
import { isOwnPath } from "../lib/links";
import { documentOf, flag, type ReadBy, record, text, time } from "../lib/record-table";
import { newestFirst } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import type { NotificationKind } from "./notification-kinds";

const NOTIFICATIONS = "v4Notifications";

/** What has happened to a customer's or seller's things, `v4Notifications/{id}`. */
const NOTIFICATION = record({
  userId: text(),
  type: text(),
  title: text(),
  body: text(),
  read: flag,
  createdAt: time,
  /** A path of this site. */
  link: (stored) => (isOwnPath(stored) ? stored : undefined),
});

export type AppNotification = ReadBy<typeof NOTIFICATION> & { id: string };

/** Tells a user about an event. Staff only; a failure never undoes what has led to it. */
export async function createV4Notification(
  userId: string,
  type: NotificationKind,
  title: string,
  body: string,
  link?: string,
): Promise<void> {
  const notification = doc(collection(db, NOTIFICATIONS));
  try {
    await setDoc(notification, {
      id: notification.id,
      userId,
      type,
      title,
      body,
      read: false,
      createdAt: serverTimestamp(),
      ...(link && { link }),
    });
  } catch (error) {
    console.error("[v4 notifications] createV4Notification failed:", error);
  }
}

/** A user's notifications, newest first. */
export const useV4Notifications = (userId: string | null | undefined): LiveList<AppNotification> =>
  useLiveQuery(
    userId && query(collection(db, NOTIFICATIONS), where("userId", "==", userId)),
    documentOf(NOTIFICATION),
    { tag: "[v4 notifications] useV4Notifications failed:", sort: newestFirst },
  );

export const countUnread = (notifications: readonly AppNotification[]): number =>
  notifications.filter(({ read }) => !read).length;

export const useUnreadV4NotificationCount = (userId: string | null | undefined): number =>
  countUnread(useV4Notifications(userId).rows);

export async function markV4NotificationRead(id: string): Promise<void> {
  try {
    await updateDoc(doc(db, NOTIFICATIONS, id), { read: true });
  } catch (error) {
    console.error("[v4 notifications] markV4NotificationRead failed:", error);
  }
}
