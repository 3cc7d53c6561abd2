import { HOUR_MS, MINUTE_MS } from "../../src/lib/time";
import type { ParcelState } from "../../src/order/japan-steps";

/** The carrier registers a parcel only after collecting it. */
const BOOKED_AFTER_MS = 10 * MINUTE_MS;
const MOVES_AFTER_MS = HOUR_MS;

/** The carrier's status of a parcel whose tracking number the shop gave at `since`. */
export function parcelAt(since: number, now: number): ParcelState {
  const age = now - since;
  if (age < BOOKED_AFTER_MS) return "not_found";
  return age < MOVES_AFTER_MS ? "waiting" : "moving";
}
