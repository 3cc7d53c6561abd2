/*
 * Asks carriers about the parcels of orders in processing and stores the answer on the order. It
 * is scheduled every minute, but the stored time of the last check spaces out the questions about
 * each parcel.
 */
import { MINUTE_MS } from "../../../src/lib/time";
import type { Order } from "../../../src/order/order";
import { parcelState } from "../../japan/parcels";
import { Time } from "../../platform/values";
import type { Store } from "../../store";
import { findOrders, orderPath } from "../order/stored-orders";

const ASK_EVERY_MS = 10 * MINUTE_MS;

/** Whether the parcel is still tracked. */
const isFollowed = ({ japanTracking, japanArrivedAt }: Order): boolean =>
  Boolean(japanTracking?.number) && japanTracking?.status !== "stopped" && !japanArrivedAt;

/** Updates the parcels' status from their carriers. */
export function updateParcels(store: Store, now = Date.now()): void {
  const bought = findOrders(store, { field: "status", op: "==", value: "processing" });
  for (const order of bought) {
    const { japanTracking: parcel } = order;
    // A parcel checked 9 minutes ago is skipped, and one checked exactly 10 minutes ago is due.
    // The time is stored even if the status stays the same, or the parcel would be asked about
    // every minute.
    if (!parcel || !isFollowed(order) || now - parcel.lastCheckedAt < ASK_EVERY_MS) continue;
    store.write((batch) =>
      batch.update(orderPath(order.id), {
        "japanTracking.status": parcelState(parcel.carrier, parcel.number, now),
        "japanTracking.lastCheckedAt": new Time(now),
      }),
    );
  }
}
