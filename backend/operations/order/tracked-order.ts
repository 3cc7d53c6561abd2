/*
 * Turns a stored order or request into what a visitor without an account is shown. The view of an
 * order is built in layers, and each level of knowledge stops at its own: a phone number gives
 * only the progress, an order number adds the steps and the item, and both together add the sums,
 * the courier and the full ID. The status is first mapped to a stage, whose index then decides
 * which steps are done.
 */
import { safeHttpUrl } from "../../../src/lib/links";
import { firstNameOf } from "../../../src/lib/names";
import { asNumber, asText } from "../../../src/lib/records";
import { toMillis } from "../../../src/lib/time";
import { guestMoneyBack } from "../../../src/order/money-back";
import type { TrackedOrder } from "../../../src/order/operations";
import type { Order } from "../../../src/order/order";
import { endedUnpaid, isExtraOpen, toCollectBdt } from "../../../src/order/order-money";
import { orderRef } from "../../../src/order/order-ref";
import {
  awaitsMoney,
  isPaymentBeingChecked,
  parcelWeight,
  toPayableOrder,
} from "../../../src/order/payable-orders";
import { isCodOrder } from "../../../src/order/payment-methods";
import { isSentBySeller } from "../../../src/order/seller-money";
import {
  DELIVERED_ORDER_STATUSES,
  isAt,
  type OrderStatus,
  UNPAID_ORDER_STATUSES,
} from "../../../src/order/status";
import { TRACK_STAGES, type TrackStage } from "../../../src/order/track-stages";
import type { Plain } from "../../platform/values";

/** What the visitor knows about the order, which determines how much is shown. */
export type Knowledge = "phone" | "ref" | "both";

const REF_END = 3;

/**
 * AB12CD34 becomes •••••D34. The number needs at least three characters, since repeat throws on a
 * negative count.
 */
const shownRef = (ref: string, knows: Knowledge): string =>
  knows === "phone" ? `${"•".repeat(ref.length - REF_END)}${ref.slice(-REF_END)}` : ref;

/**
 * The u flag keeps a character whole that takes two code units. An empty match gives an empty
 * initial.
 */
const initialOf = (name: string): string =>
  (firstNameOf(name).match(/./u)?.[0] ?? "").toUpperCase();

/**
 * The Record type makes the compiler ask for an entry when a status is added. Null means that the
 * order has left the path to delivery, which becomes stage -1.
 */
const STAGE_OF: Record<OrderStatus, TrackStage | null> = {
  awaiting_bkash_confirmation: "placed",
  awaiting_shurjopay: "placed",
  confirmed: "paid",
  processing: "prep",
  ready_to_ship: "prep",
  shipped: "shipped",
  in_transit: "transit",
  delivered: "delivered",
  completed: "delivered",
  cancelled: null,
  refunded: null,
};

function stateOf(order: Order): TrackedOrder["state"] {
  // This comes first, so an order that ended unpaid reads as cancelled even if its status is
  // refunded.
  if (endedUnpaid(order)) return "cancelled";
  if (order.status === "cancelled" || order.status === "refunded") return order.status;
  if (isAt(DELIVERED_ORDER_STATUSES, order)) return "delivered";
  // Cash on Delivery orders don't wait for a payment.
  return isAt(UNPAID_ORDER_STATUSES, order) && !isCodOrder(order) ? "payment_due" : "moving";
}

/** When an order reached each stage, as far as recorded. */
function timesOf(order: Order): Record<TrackStage, number> {
  const { fulfillmentHistory, tracking, createdAt, paymentConfirmedAt, codConfirmedAt } = order;
  // Takes the first entry that fits, so for prep it is processing or ready_to_ship, whichever is
  // listed first. 0 stands for not recorded, which is why the fallbacks below use || and not ??.
  const movedTo = (stage: TrackStage) =>
    fulfillmentHistory.find(({ newStatus }) => STAGE_OF[newStatus] === stage)?.at ?? 0;
  return {
    placed: createdAt,
    paid: paymentConfirmedAt || codConfirmedAt || movedTo("paid"),
    prep: movedTo("prep"),
    shipped: tracking?.shippedAt || movedTo("shipped"),
    transit: tracking?.inTransitAt || movedTo("transit"),
    delivered: tracking?.deliveredAt || movedTo("delivered") || order.receivedAt,
  };
}

function courierOf({ tracking }: Order): Pick<TrackedOrder, "courier"> {
  const { carrierName = "", trackingNumber = "", trackingUrl = "" } = tracking ?? {};
  // A link alone doesn't make a courier. The empty object adds nothing when spread, and tells
  // trackedOrder that there is no courier to mention.
  if (!carrierName && !trackingNumber) return {};
  const url = safeHttpUrl(trackingUrl) ?? "";
  return { courier: { name: carrierName, number: trackingNumber, url } };
}

/**
 * The public view of an order. Nothing else about it may be returned to visitors without an
 * account.
 */
export function trackedOrder(order: Order, ref: string, knows: Knowledge): TrackedOrder {
  const stage = STAGE_OF[order.status];
  const stageIndex = stage ? TRACK_STAGES.indexOf(stage) : -1;
  const state = stateOf(order);
  // A confirmed order can still carry its transaction ID, so a reported payment is only mentioned
  // while money is due.
  const isDue = state === "payment_due";
  const progress: TrackedOrder = {
    ref: shownRef(ref, knows),
    kind: order.kind,
    ...(order.kind === "auction" && isSentBySeller(order) && { isLocal: true }),
    channel: order.channel || (order.source === "chat" ? "chat" : "website"),
    state,
    stage: stageIndex,
    paymentReported: isDue && isPaymentBeingChecked(order),
    cod: isCodOrder(order),
    customsPending: isDue && order.customsCheck === "pending",
    placedAt: order.createdAt,
  };
  if (knows === "phone") return progress;

  const times = timesOf(order);
  const item: TrackedOrder = {
    ...progress,
    updatedAt: order.updatedAt,
    steps: TRACK_STAGES.map((key, at) => {
      // At stage 2, placed, paid and prep are done. At -1 none is, and a step that isn't done gets
      // 0 even if a time was recorded for it.
      const done = at <= stageIndex;
      return { key, done, at: done ? times[key] : 0 };
    }),
    title: order.itemTitle,
    quantity: order.quantity,
    firstInitial: initialOf(order.buyerName),
    ...(isExtraOpen(order) && { hasExtra: true }),
    ...(state === "moving" && courierOf(order).courier && { hasCourier: true }),
  };
  if (knows === "ref") return item;
  const weight = parcelWeight(order);
  const money = guestMoneyBack(order);
  return {
    ...item,
    // Order numbers are public in reviews, and the courier's page can show private details of the
    // buyer.
    ...courierOf(order),
    orderId: order.id,
    totalBdt: order.totalBdt,
    dueBdt: toCollectBdt(order),
    ...(awaitsMoney(order) && { payment: toPayableOrder(order) }),
    ...(weight && { weight }),
    ...(money && { money }),
  };
}

/** A request without an agreed price; it has no sums. */
export function trackedRequest(id: string, data: Plain, knows: Knowledge): TrackedOrder {
  // Any other status becomes quote. An accepted request would too, but the search leaves those out
  // before it builds a view.
  const states: Record<string, TrackedOrder["state"]> = {
    quoted: "quoted",
    declined: "cancelled",
    unavailable: "unavailable",
  };
  // The search also builds this smallest view just to read placedAt, by which it sorts.
  const progress: TrackedOrder = {
    ref: shownRef(orderRef(id), knows),
    kind: "request",
    channel: "website",
    state: states[asText(data.status)] ?? "quote",
    stage: -1,
    paymentReported: false,
    cod: false,
    customsPending: false,
    placedAt: toMillis(data.createdAt),
  };
  // From here on, knowing the phone number as well as the order number adds nothing.
  if (knows === "phone") return progress;
  return {
    ...progress,
    updatedAt: toMillis(data.updatedAt),
    steps: [],
    title: asText(data.productTitle),
    quantity: asNumber(data.quantity) || 1,
    firstInitial: initialOf(asText(data.buyerName)),
  };
}
