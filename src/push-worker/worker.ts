import { initializeApp } from "firebase/app";
import { getMessaging, onBackgroundMessage } from "firebase/messaging/sw";
import { FIREBASE_WEB_CONFIG, PRODUCT_DOMAIN } from "../platform/settings";
import { clickTarget, notificationFor } from "./notification";
import { scope, type WindowClient } from "./scope";

scope.addEventListener("install", () => scope.skipWaiting());
scope.addEventListener("activate", (event) => event.waitUntil(scope.clients.claim()));

// Registered before the platform's own listener, which wouldn't open the staff inbox.
scope.addEventListener("notificationclick", (event) => {
  event.stopImmediatePropagation();
  event.notification.close();
  event.waitUntil(open(clickTarget(event.notification.data, scope.location.origin)));
});

async function open(target: string): Promise<void> {
  const windows = await scope.clients.matchAll({ type: "window", includeUncontrolled: true });
  const page = windows.find(({ url }) => url.includes(PRODUCT_DOMAIN));
  const isShown = page && (await show(page, target));
  if (!isShown) await scope.clients.openWindow(target);
}

/** Browsers don't allow navigating a window that this worker doesn't control yet. */
async function show(page: WindowClient, target: string): Promise<boolean> {
  try {
    await ((await page.navigate(target)) ?? page).focus();
    return true;
  } catch {
    return false;
  }
}

// The platform calls this only while no page of the site is visible.
onBackgroundMessage(getMessaging(initializeApp(FIREBASE_WEB_CONFIG)), ({ notification, data }) => {
  // The platform has already shown messages that have a notification part.
  if (notification) return;
  const { title, options } = notificationFor(data ?? {}, scope.location.origin);
  return scope.registration.showNotification(title, options);
});
