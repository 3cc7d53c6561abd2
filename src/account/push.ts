/*
 * Registers the phone app for push messages, keeps each device's token in the user's account and
 * opens the target of a tapped notification. registerNativePush asks for permission, prepares
 * channels and listeners once, and then registers. The token comes back through the "registration"
 * event, whose listener passes it to saveDeviceToken.
 */
import type { Channel, PushNotificationsPlugin } from "@capacitor/push-notifications";
import { doc, type FirestoreError, serverTimestamp } from "firebase/firestore";
import { resolveHttpUrl } from "../lib/links";
import { auth, db } from "../platform/handles";
import { isNativePluginAvailable, nativePlatform } from "../platform/phone-app";
import { setNow, updateNow } from "../platform/write-now";

const MAX_ATTEMPTS = 4;
const PAUSE_MS = 1_500;

/**
 * Stores a device's push token in the user's account. Waits for the account record, which may not
 * exist yet right after the first sign-in. Returns whether the token was stored.
 */
export async function saveDeviceToken(
  uid: string,
  token: string,
  platform: string,
  userAgent?: string,
): Promise<boolean> {
  const account = doc(db, "users", uid);
  // Built once, so every retry stores the same time. Without a user agent the entry has no `ua`
  // key at all.
  const entry = { platform, at: Date.now(), ...(userAgent && { ua: userAgent.slice(0, 120) }) };
  const lastTokenUpdate = serverTimestamp();

  const update = async (attempt: number): Promise<void> => {
    try {
      // The backticks make the token one segment of the field path. A token such as `a:b-c.d`
      // would otherwise be split at its dot into nested fields. Tokens of other devices stay as
      // they are.
      await updateNow(account, { [`fcmTokens.\`${token}\``]: entry, lastTokenUpdate });
    } catch (error) {
      // Only a missing record is worth waiting for; other errors go straight to the caller's
      // catch.
      if ((error as FirestoreError).code !== "not-found") throw error;
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
      // Attempts 1 to 3 lead to another update. After the fourth, the record is created instead.
      if (attempt < MAX_ATTEMPTS) return update(attempt + 1);
      // Here the token is a plain map key and needs no quoting. The merge keeps whatever a record
      // that has appeared in the meantime already holds.
      await setNow(account, { fcmTokens: { [token]: entry }, lastTokenUpdate }, { merge: true });
    }
  };

  try {
    await update(1);
    return true;
  } catch (error) {
    console.warn("[push] could not save the device token", (error as FirestoreError).code);
    return false;
  }
}

const CHANNELS: Channel[] = [
  {
    id: "zemora_default",
    name: "Zemora updates",
    description: "Orders, payments, quotations and Zem Bid alerts",
    importance: 4,
    visibility: 1,
    sound: "default",
    vibration: true,
  },
  {
    id: "zemora_team",
    name: "Customer messages (team)",
    description: "New customer chats and reminders when nobody has replied",
    importance: 5,
    visibility: 1,
    sound: "default",
    vibration: true,
    lights: true,
    lightColor: "#0866FF",
  },
];

/** The target of a tapped notification: a path on this site, or another website. */
export function notificationTarget(address: unknown): string | null {
  const href = resolveHttpUrl(address, location.origin);
  if (!href) return null;
  const { host, pathname, search } = new URL(href);
  return host === location.host ? pathname + search : href;
}

async function prepare(plugin: PushNotificationsPlugin): Promise<void> {
  // A channel that can't be created must not keep the listeners from being added, so failures are
  // ignored.
  await Promise.allSettled(CHANNELS.map((channel) => plugin.createChannel(channel)));

  await plugin.addListener("registration", ({ value }) => {
    if (!auth.currentUser) return;
    if (nativePlatform() === "ios") {
      console.info("[push] iOS app: APNs token not saved (needs Firebase Messaging)");
    } else {
      // Not awaited: a failed save is logged there and gives false, so nothing is left to handle
      // here.
      saveDeviceToken(auth.currentUser.uid, value, nativePlatform());
    }
  });
  await plugin.addListener("registrationError", (error) =>
    console.error("Push registration error:", error),
  );
  await plugin.addListener("pushNotificationActionPerformed", ({ notification }) => {
    const target = notificationTarget(notification.data?.url);
    if (target) location.assign(target);
  });
}

/**
 * Holds the promise rather than a flag, so overlapping calls wait for the same preparation and
 * listeners aren't added twice.
 */
let prepared: Promise<void> | undefined;

/** Registers the phone app for push messages. Does nothing in a browser. */
export async function registerNativePush(): Promise<void> {
  if (!isNativePluginAvailable("PushNotifications")) return;
  const { PushNotifications } = await import("@capacitor/push-notifications");
  const { receive } = await PushNotifications.requestPermissions();
  if (receive !== "granted") return;
  prepared ??= prepare(PushNotifications);
  // The listeners must be in place before register(), which answers through their events.
  await prepared;
  await PushNotifications.register();
}
