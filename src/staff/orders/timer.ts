/*
 * Tells how long an order has waited and whether that is fine, worth a warning or late.
 * `orderTimer` looks up the stage of the order in `TIMERS`, and a stage without an entry gives
 * null. The starting point differs: creation or a payment deadline, the confirmed payment, or the
 * entry into the current stage. The caller passes `now` in milliseconds.
 */
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../lib/time";
import { auctionPaymentDueAt } from "../../order/delivery-details";
import type { Order } from "../../order/order";
import type { OrderPhase } from "../../order/status";
import { orderStageOf } from "./stages";

/** Limits for an unpaid order. */
const VERIFY = { warn: 6 * HOUR_MS, late: 24 * HOUR_MS };

/** Limits for a paid order that hasn't been shipped. */
const PACK = { warn: 2 * DAY_MS, late: 3 * DAY_MS };

/** Never late: the parcel is with the courier, not with the team. */
const TRANSIT = { warn: 7 * DAY_MS, late: Number.POSITIVE_INFINITY };

const AUCTION_DUE_SOON_MS = DAY_MS;

export type OrderTimer = { level: "ok" | "warn" | "late"; text: string };

/** "59m", "5h", "2d 3h" */
function formatElapsed(ms: number): string {
  // Negative times count as 0. Minutes are rounded but hours are cut: 119 minutes show as "1h", 51
  // hours as "2d 3h" and 48 hours as "2d".
  const minutes = Math.max(0, Math.round(ms / MINUTE_MS));
  if (minutes < 60) return `${minutes}m`;
  const hours = Math.floor(minutes / 60);
  if (hours < 24) return `${hours}h`;
  const rest = hours % 24;
  return `${Math.floor(hours / 24)}d${rest ? ` ${rest}h` : ""}`;
}

/** When the order reached its current stage. */
export function stageEnteredAtMs(order: Order): number {
  const { status, fulfillmentHistory, tracking, createdAt } = order;
  // The latest entry wins if the order reached this status more than once. Entries without a time
  // are skipped, and the tracking times and then the creation time stand in.
  const step = fulfillmentHistory.findLast(({ newStatus, at }) => newStatus === status && at > 0);
  if (step) return step.at;
  const tracked: Partial<Record<OrderPhase, number | undefined>> = {
    transit: tracking?.shippedAt,
    delivered: tracking?.deliveredAt,
  };
  return tracked[orderStageOf(status)] || createdAt;
}

const levelOf = (ms: number, { warn, late }: typeof VERIFY): OrderTimer["level"] => {
  // A limit itself still belongs to the lower level: exactly 24 hours unpaid is "warn", not
  // "late".
  if (ms > late) return "late";
  return ms > warn ? "warn" : "ok";
};

function paymentTimer(order: Order, now: number): OrderTimer {
  const due = auctionPaymentDueAt(order);
  if (due === null) {
    const waited = now - order.createdAt;
    return { level: levelOf(waited, VERIFY), text: `Waiting ${formatElapsed(waited)}` };
  }
  const left = due - now;
  if (left < 0) return { level: "late", text: `Overdue ${formatElapsed(-left)}` };
  const level = left < AUCTION_DUE_SOON_MS ? "warn" : "ok";
  return { level, text: `Due in ${formatElapsed(left)}` };
}

function packTimer({ fulfillmentHistory, createdAt }: Order, now: number): OrderTimer {
  // Packing and shipping both count from the first confirmation, so moving an order to "ship"
  // doesn't restart its clock.
  const paid = fulfillmentHistory.find(({ newStatus }) => newStatus === "confirmed");
  const since = now - (paid?.at || createdAt);
  return { level: levelOf(since, PACK), text: `Paid ${formatElapsed(since)} ago` };
}

const TIMERS: Partial<Record<OrderPhase, (order: Order, now: number) => OrderTimer>> = {
  verify: paymentTimer,
  pack: packTimer,
  ship: packTimer,
  transit(order, now) {
    const since = now - stageEnteredAtMs(order);
    return { level: levelOf(since, TRANSIT), text: `Shipped ${formatElapsed(since)} ago` };
  },
  delivered: (order, now) => ({
    level: "ok",
    text: `Delivered ${formatElapsed(now - stageEnteredAtMs(order))} ago`,
  }),
};

/** How long the order has waited for its next step; null if it has none. */
export const orderTimer = (order: Order, now: number): OrderTimer | null =>
  TIMERS[orderStageOf(order.status)]?.(order, now) ?? null;
