/*
 * Removes delivered notifications when the console mounts and whenever its page becomes visible
 * again, through the native plugin or else through the service workers. A separate hook mirrors a
 * count on the app icon. Failures are ignored in both.
 */
import { useEffect } from "react";
import { SECOND_MS } from "../../../lib/time";
import { isNativePluginAvailable } from "../../../platform/phone-app";

const REST_MS = 5 * SECOND_MS;
/**
 * Kept at module level, so all users of the hook share one pause.
 */
let clearedAt = 0;

/** Clears the device's notifications, because the member is looking at the console. */
async function clearDeliveredNotifications(): Promise<void> {
  if (Date.now() - clearedAt < REST_MS) return;
  // Set before the first await, so a second call made meanwhile returns early. A failed attempt
  // also waits out the pause.
  clearedAt = Date.now();
  if (isNativePluginAvailable("PushNotifications")) {
    const { PushNotifications } = await import("@capacitor/push-notifications");
    return PushNotifications.removeAllDeliveredNotifications();
  }
  const workers = (await navigator.serviceWorker?.getRegistrations()) ?? [];
  for (const worker of workers) {
    for (const notification of await worker.getNotifications()) notification.close();
  }
}

export function useClearedNotifications(): void {
  useEffect(() => {
    const clear = () => {
      if (document.visibilityState === "visible") clearDeliveredNotifications().catch(() => {});
    };
    clear();
    document.addEventListener("visibilitychange", clear);
    return () => document.removeEventListener("visibilitychange", clear);
  }, []);
}

/** Shows a number on the installed app's icon. */
export function useAppBadge(count: number): void {
  useEffect(() => {
    // Browsers without badge support give undefined here, and the catch is skipped.
    const set = count > 0 ? navigator.setAppBadge?.(count) : navigator.clearAppBadge?.();
    set?.catch(() => {});
  }, [count]);
}
