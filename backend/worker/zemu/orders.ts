import { sitePaths } from "../../../src/base/paths";
import { inboxPhoneKey } from "../../../src/chat/inbox/inbox-thread";
import { safeHttpUrl } from "../../../src/lib/links";
import type { Bilingual } from "../../../src/lib/sentence";
import { newestFirst } from "../../../src/lib/time";
import { type Order, toOrder } from "../../../src/order/order";
import { customerRef } from "../../../src/order/order-ref";
import type { OrderStatus } from "../../../src/order/status";
import { trackHeadline } from "../../../src/order/tracking/texts";
import { ORDERS } from "../../operations/order/stored-orders";
import { trackedOrder } from "../../operations/order/tracked-order";
import { siteOrigin } from "../../site-origin";
import type { Question } from "./topic";

/** Customers don't ask where these orders are. */
const OVER: readonly OrderStatus[] = ["completed", "cancelled", "refunded"];

const MOST_TOLD = 3;

/** The customer's orders that haven't arrived yet, newest first. */
function openOrders({ customer, store }: Question): Order[] {
  const { uid = null, phoneKey = null } = customer ?? {};
  if (!uid && !phoneKey) return [];
  return store
    .find({ collection: ORDERS })
    .filter(
      ({ data }) =>
        (uid !== null && data.buyerId === uid) ||
        (phoneKey !== null && inboxPhoneKey(String(data.buyerPhone ?? "")) === phoneKey),
    )
    .map(({ id, data }) => toOrder(id, data))
    .filter(({ status, kind }) => !OVER.includes(status) && kind !== "deposit")
    .sort(newestFirst)
    .slice(0, MOST_TOLD);
}

/**
 * The status of a known customer's orders, with the courier's tracking page; null if there are
 * none.
 */
export function ordersText(question: Question): Bilingual | null {
  const orders = openOrders(question);
  if (orders.length === 0) return null;
  const lineOf = (order: Order, language: "en" | "bn"): string => {
    const { carrierName = "", trackingNumber = "", trackingUrl = "" } = order.tracking ?? {};
    const courier = [carrierName, trackingNumber].filter(Boolean).join(" ");
    const ref = customerRef(order);
    const state = trackHeadline(trackedOrder(order, ref, "ref"))[language];
    const head = `#${ref} ${order.itemTitle}: ${state}`;
    return [head, courier, safeHttpUrl(trackingUrl) ?? ""].filter(Boolean).join("\n");
  };
  const page = `${siteOrigin()}${sitePaths.trackOrder}`;
  return {
    en: [...orders.map((order) => lineOf(order, "en")), `You can follow it here:\n${page}`].join(
      "\n\n",
    ),
    bn: [...orders.map((order) => lineOf(order, "bn")), `এখানে দেখতে থাকুন:\n${page}`].join("\n\n"),
  };
}
