/*
 * Turns on push alerts for this device and keeps the browser's push token fresh. `turnOnAlerts`
 * checks the sign-in, the browser and the permission in that order, then gets a token, stores it
 * in the account and notes it in local storage. `useAlertTokenRefresh` reads that note and repeats
 * only the token part once it is a day old. The phone app takes a separate path through
 * `registerNativePush`, without a permission check or a note here.
 */
import { useEffect } from "react";
import { localStore, readJson, writeJson } from "../lib/browser-storage";
import { asNumber, asRecord } from "../lib/records";
import { attempt, Refused, type Result } from "../lib/result";
import { DAY_MS } from "../lib/time";
import { auth } from "../platform/handles";
import { getWebMessaging } from "../platform/messaging";
import { isNativeApp } from "../platform/phone-app";
import { WEB_PUSH_PUBLIC_KEY } from "../platform/settings";
import { registerNativePush, saveDeviceToken } from "./push";

const PUSH_WORKER = "/firebase-messaging-sw.js";
const SAVED_KEY = "zmx_push_saved";
const REFRESH_DELAY_MS = 3_000;

export type AlertPermissionState = "on" | "off" | "blocked" | "unsupported";

const STATE_OF_PERMISSION: Record<NotificationPermission, AlertPermissionState> = {
  granted: "on",
  denied: "blocked",
  default: "off",
};

/** The state of push alerts on this device, based on its permission. */
export function getAlertPermissionState(): AlertPermissionState {
  if (isNativeApp()) return "on";
  // Must come before the next line, which would throw where `Notification` doesn't exist.
  if (!("Notification" in globalThis) || !("serviceWorker" in navigator)) return "unsupported";
  return STATE_OF_PERMISSION[Notification.permission];
}

/** Subscribes this browser to push messages and stores its token in the user's account. */
async function saveWebPushToken(uid: string): Promise<void> {
  const messaging = await getWebMessaging();
  if (!messaging)
    throw new Refused({
      en: "This browser cannot get push alerts.",
      bn: "এই ব্রাউজারে নোটিফিকেশন আসে না।",
    });
  const { getToken } = await import("firebase/messaging");
  // Has to come before `ready` is awaited below, which keeps waiting while no worker is registered
  // for the page.
  await navigator.serviceWorker.register(PUSH_WORKER);
  const token = await getToken(messaging, {
    vapidKey: WEB_PUSH_PUBLIC_KEY,
    // A worker that is still installing can't subscribe.
    serviceWorkerRegistration: await navigator.serviceWorker.ready,
  });
  if (!token)
    throw new Refused({
      en: "Could not turn alerts on. Try again.",
      bn: "নোটিফিকেশন চালু করা যায়নি। আবার চেষ্টা করুন।",
    });
  if (!(await saveDeviceToken(uid, token, "web", navigator.userAgent)))
    throw new Refused({
      en: "Could not save this device. Try again in a moment.",
      bn: "ডিভাইসটি সেভ হয়নি। একটু পরে আবার চেষ্টা করুন।",
    });
  // Written last, so that a failed attempt leaves no note and the next visit tries again.
  writeJson(localStore, SAVED_KEY, { uid, token, at: Date.now() });
}

/** Turns on push alerts for this device and the signed-in user, after asking for permission. */
export const turnOnAlerts = (): Promise<Result> =>
  attempt(
    async () => {
      const user = auth.currentUser;
      if (!user) throw new Refused({ en: "Sign in first.", bn: "আগে সাইন ইন করুন।" });
      if (isNativeApp()) {
        registerNativePush().catch(() => {});
        return;
      }
      if (getAlertPermissionState() === "unsupported")
        throw new Refused({
          en: "This browser cannot show alerts. On iPhone, add Zemora to the Home Screen first, then open it from there.",
          bn: "এই ব্রাউজারে নোটিফিকেশন দেখানো যায় না। iPhone-এ আগে Zemora হোম স্ক্রিনে যোগ করুন, তারপর সেখান থেকে খুলুন।",
        });
      // Nothing is awaited before this question, because browsers may only allow it shortly after
      // a tap. After an earlier answer it resolves without asking again.
      if ((await Notification.requestPermission()) !== "granted")
        throw new Refused({
          en: `Alerts are blocked for ${location.hostname}. Allow notifications in the browser settings, then try again.`,
          bn: `${location.hostname}-এর নোটিফিকেশন বন্ধ করা আছে। ব্রাউজারের সেটিংসে চালু করে আবার চেষ্টা করুন।`,
        });
      await saveWebPushToken(user.uid);
    },
    {
      tag: "[push] alerts could not be turned on:",
      // An error with an empty message, or a thrown null, gets the general text.
      fallback: (error) =>
        (error as Error | null)?.message || {
          en: "Could not turn alerts on.",
          bn: "নোটিফিকেশন চালু করা যায়নি।",
        },
    },
  );

/**
 * "Today" means the last 24 hours, not the calendar day: a token saved 23 hours ago counts, one
 * saved exactly 24 hours ago doesn't. Another user of the same browser has a different `uid`, so
 * their token is saved without waiting.
 */
const wasSavedToday = (uid: string): boolean => {
  const saved = asRecord(readJson(localStore, SAVED_KEY));
  return saved.uid === uid && Date.now() - asNumber(saved.at) < DAY_MS;
};

/** Renews the stored push token once a day, because browsers change it from time to time. */
export function useAlertTokenRefresh(uid: string | null | undefined): void {
  useEffect(() => {
    // Continues only when permission is already granted, so that opening a page never brings up
    // the permission question.
    if (!uid || isNativeApp() || getAlertPermissionState() !== "on" || wasSavedToday(uid)) return;
    const timer = setTimeout(() => saveWebPushToken(uid).catch(() => {}), REFRESH_DELAY_MS);
    // Leaving the page or changing the user within the three seconds cancels the renewal.
    return () => clearTimeout(timer);
  }, [uid]);
}
