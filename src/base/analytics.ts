import type { Analytics } from "firebase/analytics";
import { firebaseApp } from "../platform/handles";
import { MEASUREMENT_ID } from "../platform/settings";

type Service = { analytics: Analytics; logEvent: typeof import("firebase/analytics").logEvent };

let service: Promise<Service | null> | undefined;

async function load(): Promise<Service | null> {
  if (!MEASUREMENT_ID) return null;
  const { getAnalytics, isSupported, logEvent } = await import("firebase/analytics");
  return (await isSupported()) ? { analytics: getAnalytics(firebaseApp), logEvent } : null;
}

/** Starts the analytics service once. Without a measurement id nothing is loaded. */
export function startAnalytics(): Promise<Service | null> {
  service ??= load().catch(() => null);
  return service;
}

export async function logAnalyticsEvent(
  name: string,
  parameters: Record<string, string | number>,
): Promise<void> {
  const started = await startAnalytics();
  try {
    started?.logEvent(started.analytics, name, parameters);
  } catch {
    // A failure of the analytics must never disturb the page.
  }
}
