import type { Order } from "./order";
import { V4_ORDER_STATUS_LABELS } from "./status";
import { latestStep } from "./status-history";

/** Tells somebody whose step was already taken who took it, and with which parcel. */
export function alreadyMovedText(order: Order, hasParcel: boolean): string {
  const { carrierName = "", trackingNumber = "" } = order.tracking ?? {};
  const first = latestStep(order)?.byName;
  const marked = first ? `${first} has already marked this order` : "This order was already marked";
  const parcel = hasParcel && [carrierName, trackingNumber].filter(Boolean).join(" · ");
  return `${marked} “${V4_ORDER_STATUS_LABELS[order.status].en}”${parcel ? `: ${parcel}` : ""}.`;
}
