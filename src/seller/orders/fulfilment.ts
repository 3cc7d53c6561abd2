import { shipsWithinDays } from "../../auction/lot-delivery";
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
  { key: "todo", label: "To do" },
  { key: "pack", label: "To pack" },
  { key: "ship", label: "To ship" },
  { key: "unpaid", label: "Waiting for payment" },
  { key: "transit", label: "On the way" },
  { key: "done", label: "Delivered" },
  { key: "closed", label: "Cancelled" },
  { key: "all", label: "All" },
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
  { key: "paid", label: "Payment confirmed", short: "Paid" },
  { key: "pack", label: "Prepare & pack", short: "Pack" },
  { key: "handover", label: "Hand to courier", short: "Ship" },
  { key: "transit", label: "On the way", short: "On the way" },
  { key: "delivered", label: "Delivered", short: "Delivered" },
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
function formatShipDuration(ms: number): string {
  const minutes = Math.round(Math.abs(ms) / MINUTE_MS);
  const hours = Math.floor(minutes / 60);
  if (hours === 0) return `${minutes}m`;
  return hours < 24 ? `${hours}h ${minutes % 60}m` : `${Math.floor(hours / 24)}d ${hours % 24}h`;
}

export type ShipCountdown = { level: "late" | "soon" | "ok"; text: string };

/** The time left to ship an order; null when there is nothing to ship. */
export function shipByCountdown(order: Order, now: number): ShipCountdown | null {
  if (!isAt(ORDER_STATUSES_TO_SHIP, order)) return null;
  const left = shipByDeadline(order) - now;
  const duration = formatShipDuration(left);
  if (left < 0) return { level: "late", text: `Late by ${duration} — ship today` };
  return { level: left < DAY_MS ? "soon" : "ok", text: `${duration} left to ship` };
}
