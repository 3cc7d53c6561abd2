import { AD_PIXEL_ID, MEASUREMENT_ID } from "../platform/settings";

/** A moment that the business counts. Values are in Taka. */
export type BusinessEvent =
  | { name: "quotation_made"; valueBdt?: number; items: number }
  | { name: "proxy_request_sent"; items: number }
  | { name: "add_to_cart"; valueBdt?: number }
  | { name: "order_placed"; kind: "proxy" | "auction"; valueBdt?: number }
  | { name: "payment_reported"; valueBdt?: number; orders: number }
  /** `found` is -1 when the look-up failed. */
  | { name: "order_track"; mode: "phone" | "ref"; found: number }
  | { name: "sign_up"; method: "email" | "google" };

/** Loads what does the counting, where this deployment counts at all. */
function count(work: (service: typeof import("./business-events")) => void): void {
  if (MEASUREMENT_ID || AD_PIXEL_ID) import("./business-events").then(work).catch(() => {});
}

/** Reports a business moment. It never disturbs the page. */
export const trackEvent = (event: BusinessEvent): void =>
  count(({ sendEvent }) => sendEvent(event));

/** Starts what does the counting, unless it runs already or must stay away from this page. */
export const startTracking = (): void => count(({ startCounting }) => startCounting());
