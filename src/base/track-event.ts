import { AD_PIXEL_ID, MEASUREMENT_ID } from "../platform/settings";
import type { BusinessEvent } from "./business-event";

/** Loads the analytics code, unless this deployment has no analytics. */
function count(work: (service: typeof import("./count-event")) => void): void {
  if (MEASUREMENT_ID || AD_PIXEL_ID) import("./count-event").then(work).catch(() => {});
}

/** Reports an event to the analytics services. Never throws. */
export const trackEvent = (event: BusinessEvent): void =>
  count(({ sendEvent }) => sendEvent(event));

/** Starts the analytics services, unless they already run or this page excludes them. */
export const startTracking = (): void => count(({ startCounting }) => startCounting());
