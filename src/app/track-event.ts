import { firebaseApp } from "../platform/handles";
import { MEASUREMENT_ID } from "../platform/settings";

/** A moment that the business counts. */
export type BusinessEvent = { name: "sign_up"; method: "email" | "google" };

/** Reports a business moment. It never disturbs the page. */
export function trackEvent({ name, ...parameters }: BusinessEvent): void {
  if (!MEASUREMENT_ID) return;
  import("firebase/analytics")
    .then(({ getAnalytics, logEvent }) => logEvent(getAnalytics(firebaseApp), name, parameters))
    .catch(() => {});
}
