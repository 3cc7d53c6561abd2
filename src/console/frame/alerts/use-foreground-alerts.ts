/*
 * Listens for push messages while enabled and turns each into a chime and a service worker
 * notification. The listener starts only in a browser where alerts are on, after messaging and its
 * library have loaded.
 */
import type { MessagePayload } from "firebase/messaging";
import { useEffect } from "react";
import { getAlertPermissionState } from "../../../account/device-alerts";
import { consolePaths } from "../../../base/paths";
import { getWebMessaging } from "../../../platform/messaging";
import { isNativeApp } from "../../../platform/phone-app";
import { MAIN_SITE_ORIGIN } from "../../../platform/settings";
import { playAlertChime } from "./play-alert-chime";

const ICON = "/icon-192.png";

async function show({ notification, data = {} }: MessagePayload): Promise<void> {
  // Comes before the await, so the chime sounds even if no service worker is registered and no
  // notification follows.
  playAlertChime();
  const worker = await navigator.serviceWorker.getRegistration();
  await worker?.showNotification(notification?.title || data.title || "Zemora", {
    body: notification?.body || data.body || "",
    icon: ICON,
    badge: ICON,
    tag: data.tag,
    requireInteraction: data.type === "team_alert",
    data: { url: data.url || MAIN_SITE_ORIGIN + consolePaths.inbox },
  });
}

/**
 * Shows push messages with a sound while the page is open, because the platform then shows none.
 */
export function useForegroundAlerts(enabled: boolean): void {
  useEffect(() => {
    if (!enabled || isNativeApp() || getAlertPermissionState() !== "on") return;
    let stop = () => {};
    // Clean-up can run while listen is still waiting, when stop does nothing yet. The flag is
    // therefore tested after each await; otherwise a listener could be registered that nobody
    // removes.
    let stopped = false;
    const listen = async () => {
      const messaging = await getWebMessaging();
      if (!messaging || stopped) return;
      const { onMessage } = await import("firebase/messaging");
      if (!stopped) stop = onMessage(messaging, (message) => void show(message).catch(() => {}));
    };
    listen().catch(() => {});
    return () => {
      stopped = true;
      stop();
    };
  }, [enabled]);
}
