import { shipsWithinDays } from "../../auction/lot-delivery";
import type { Bilingual } from "../../lib/sentence";
import { DAY_MS, dhakaDayKey, endOfDhakaDay, MINUTE_MS } from "../../lib/time";
import { estimateDelivery } from "../../order/delivery-estimate";
import type { Order } from "../../order/order";
import { confirmedAtOf } from "../../order/order-stage";
import {
  ENDED_ORDER_STATUSES,
  isAt,
  ORDER_STATUSES_TO_SHIP,
  type OrderPhase,
  phaseOf,
  UNPAID_ORDER_STATUSES,
} from "../../order/status";

/** The groups of orders by the seller's task, most urgent first. */
export const SELLER_ORDER_TABS = [
  { key: "todo", label: { en: "To do", bn: "এখন করার" } },
  { key: "pack", label: { en: "To pack", bn: "প্যাক করার" } },
  { key: "ship", label: { en: "To ship", bn: "পাঠানোর" } },
  { key: "unpaid", label: { en: "Waiting for payment", bn: "পেমেন্টের অপেক্ষায়" } },
  { key: "transit", label: { en: "On the way", bn: "পথে আছে" } },
  { key: "done", label: { en: "Delivered", bn: "ডেলিভারি হয়েছে" } },
  { key: "closed", label: { en: "Cancelled", bn: "বাতিল" } },
  { key: "all", label: { en: "All", bn: "সব" } },
] as const;

/** "todo" has the orders to pack and to ship, "all" has all orders. */
export type SellerOrderTab = (typeof SELLER_ORDER_TABS)[number]["key"];

const TAB_OF: Record<OrderPhase, SellerOrderTab> = {
  verify: "unpaid",
  pack: "pack",
  ship: "ship",
  transit: "transit",
  delivered: "done",
  done: "done",
  closed: "closed",
};

type AtStatus = Pick<Order, "status">;

export const sellerOrderTab = (order: AtStatus): SellerOrderTab => TAB_OF[phaseOf(order) ?? "done"];

/**
 * Sellers only see the buyer's details from the payment until the order can no longer be shipped.
 */
export const isBuyerShown = (order: AtStatus): boolean =>
  !isAt([...UNPAID_ORDER_STATUSES, ...ENDED_ORDER_STATUSES], order);

export const FULFILMENT_STEPS = [
  {
    key: "paid",
    label: { en: "Payment confirmed", bn: "পেমেন্ট কনফার্ম" },
    short: { en: "Paid", bn: "পেমেন্ট" },
  },
  { key: "pack", label: { en: "Prepare & pack", bn: "প্যাক করা" }, short: { en: "Pack", bn: "প্যাক" } },
  {
    key: "handover",
    label: { en: "Hand to courier", bn: "কুরিয়ারে দেওয়া" },
    short: { en: "Ship", bn: "কুরিয়ার" },
  },
  {
    key: "transit",
    label: { en: "On the way", bn: "পথে আছে" },
    short: { en: "On the way", bn: "পথে" },
  },
  {
    key: "delivered",
    label: { en: "Delivered", bn: "ডেলিভারি হয়েছে" },
    short: { en: "Delivered", bn: "ডেলিভারি" },
  },
] as const;

const STEP_OF: Partial<Record<OrderPhase, number>> = {
  pack: 1,
  ship: 2,
  transit: 3,
  delivered: 4,
  done: FULFILMENT_STEPS.length,
};

/** The number of completed steps; -1 before the payment and after a cancellation. */
export const fulfilmentStepIndex = (order: AtStatus): number =>
  STEP_OF[phaseOf(order) ?? "closed"] ?? -1;

/**
 * The latest time to hand over the parcel: the end of the day that its buyer was promised. Lots have
 * the days that their seller has chosen.
 */
export function shipByDeadline(order: Order): number {
  const paidAt = confirmedAtOf(order) || order.createdAt;
  const day =
    order.kind === "auction"
      ? paidAt + shipsWithinDays(order.shipDays) * DAY_MS
      : estimateDelivery(paidAt).shipBy;
  return endOfDhakaDay(dhakaDayKey(day));
}

/** Such as "59m", "23h 59m" or "3d 0h". */
function formatShipDuration(ms: number): Bilingual {
  const minutes = Math.round(Math.abs(ms) / MINUTE_MS);
  const hours = Math.floor(minutes / 60);
  if (hours === 0) return { en: `${minutes}m`, bn: `${minutes} মিনিট` };
  const days = Math.floor(hours / 24);
  return hours < 24
    ? { en: `${hours}h ${minutes % 60}m`, bn: `${hours} ঘণ্টা ${minutes % 60} মিনিট` }
    : { en: `${days}d ${hours % 24}h`, bn: `${days} দিন ${hours % 24} ঘণ্টা` };
}

export type ShipCountdown = { level: "late" | "soon" | "ok"; text: Bilingual };

/** The time left to ship an order; null when there is nothing to ship. */
export function shipByCountdown(order: Order, now: number): ShipCountdown | null {
  if (!isAt(ORDER_STATUSES_TO_SHIP, order)) return null;
  const left = shipByDeadline(order) - now;
  const { en, bn } = formatShipDuration(left);
  if (left < 0) {
    const text = { en: `Late by ${en} — ship today`, bn: `${bn} দেরি — আজই পাঠান` };
    return { level: "late", text };
  }
  const text = { en: `${en} left to ship`, bn: `পাঠাতে আর ${bn}` };
  return { level: left < DAY_MS ? "soon" : "ok", text };
}
