import { HOUR_MS, MINUTE_MS } from "../../src/lib/time";
import type { ParcelState } from "../../src/order/japan-steps";

/** A carrier books a parcel when its van has left the shop. */
const BOOKED_AFTER_MS = 10 * MINUTE_MS;
const MOVES_AFTER_MS = HOUR_MS;

/** What a carrier's page says of a parcel whose number the shop gave at `since`. */
export function parcelAt(since: number, now: number): ParcelState {
  const age = now - since;
  if (age < BOOKED_AFTER_MS) return "not_found";
  return age < MOVES_AFTER_MS ? "waiting" : "moving";
}
