import {
  collection,
  doc,
  type QueryDocumentSnapshot,
  query,
  serverTimestamp,
  setDoc,
  updateDoc,
  where,
} from "firebase/firestore";
import { isOwnPath } from "../lib/links";
import { asText } from "../lib/records";
import { newestFirst, toMillis } from "../lib/time";
import { db } from "../platform/handles";
import { useLiveQuery } from "../platform/live";

const NOTIFICATIONS = "v4Notifications";

/** What has happened to a customer's or seller's things, `v4Notifications/{id}`. */
export type AppNotification = {
  id: string;
  userId: string;
  /** The kind of event, such as "proxy_quote_ready". */
  type: string;
  title: string;
  body: string;
  read: boolean;
  /** Milliseconds; 0 until the server's time has come back. */
  createdAt: number;
  /** A path of this site. */
  link?: string;
};

function readNotification(document: QueryDocumentSnapshot): AppNotification {
  const { userId, type, title, body, read, createdAt, link } = document.data();
  return {
    id: document.id,
    userId: asText(userId),
    type: asText(type),
    title: asText(title),
    body: asText(body),
    read: read === true,
    createdAt: toMillis(createdAt),
    ...(isOwnPath(link) && { link }),
  };
}

/** Tells a user about an event. Staff only; a failure never undoes what has led to it. */
export async function createV4Notification(
  userId: string,
  type: string,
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
export const useV4Notifications = (userId: string | null | undefined): AppNotification[] =>
  useLiveQuery(
    userId && query(collection(db, NOTIFICATIONS), where("userId", "==", userId)),
    readNotification,
    { tag: "[v4 notifications] useV4Notifications failed:", sort: newestFirst },
  ).rows;

export const useUnreadV4NotificationCount = (userId: string | null | undefined): number =>
  useV4Notifications(userId).filter(({ read }) => !read).length;

export async function markV4NotificationRead(id: string): Promise<void> {
  try {
    await updateDoc(doc(db, NOTIFICATIONS, id), { read: true });
  } catch (error) {
    console.error("[v4 notifications] markV4NotificationRead failed:", error);
  }
}
