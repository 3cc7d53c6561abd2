import { AD_PIXEL_ID, MEASUREMENT_ID } from "../platform/settings";
import type { BusinessEvent } from "./business-event";

/** Loads what does the counting, where this deployment counts at all. */
function count(work: (service: typeof import("./count-event")) => void): void {
  if (MEASUREMENT_ID || AD_PIXEL_ID) import("./count-event").then(work).catch(() => {});
}

/** Reports a business moment. It never disturbs the page. */
export const trackEvent = (event: BusinessEvent): void =>
  count(({ sendEvent }) => sendEvent(event));

/** Starts what does the counting, unless it runs already or must stay away from this page. */
export const startTracking = (): void => count(({ startCounting }) => startCounting());
