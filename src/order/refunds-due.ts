import { memoize } from "../lib/memoize";
import { sumOf } from "../lib/numbers";
import { afterBankDays } from "./delivery-estimate";
import type { Order } from "./order";
import { orderMoney, tooMuchBdt } from "./order-money";
import { activePayments } from "./payments";
import { isReturnOpen } from "./return-request";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "./status";
import { endedAtOf } from "./step-before";

/** So many days on which banks are open a refund takes at most. */
export const REFUND_BANK_DAYS = 7;

function cameAfterEndBdt(order: Order): number {
  const endedAt = endedAtOf(order);
  const late = activePayments(order.payments).filter(({ atMs }) => atMs >= endedAt);
  return sumOf(late, ({ amountBdt }) => amountBdt);
}

/**
 * What has to go back to the buyer: all that is left of an order that has ended, and whatever came
 * beyond the price. The deposit of a bid and an open return have desks of their own.
 */
export function refundDueBdt(order: Order): number {
  if (order.kind === "deposit" || isReturnOpen(order.returnStatus)) return 0;
  if (isAt(UNPAID_ORDER_STATUSES, order)) return 0;
  if (!isAt(ENDED_ORDER_STATUSES, order)) return tooMuchBdt(order);
  // Older refunds were never written down by their sum: only what came after them goes back.
  const isOldRefund = order.status === "refunded" && order.refundedBdt === 0;
  return isOldRefund ? cameAfterEndBdt(order) : orderMoney(order).refundableBdt;
}

/** Those that have money to send back, the longest waiting first. */
export const ordersToRefund = memoize((orders: readonly Order[]) =>
  orders
    .filter((order) => refundDueBdt(order) > 0)
    .sort((a, b) => refundDueSince(a) - refundDueSince(b)),
);

/** The most that can be refunded now. What is complete keeps its price. */
export function mostToRefundBdt(order: Order): number {
  if (order.kind === "deposit" || isAt(UNPAID_ORDER_STATUSES, order)) return 0;
  const isOver = ["completed", "refunded"].includes(order.status);
  return isOver ? refundDueBdt(order) : orderMoney(order).refundableBdt;
}

/** Since when something has to go back: the end of the order, or the money that came after it. */
export function refundDueSince(order: Order): number {
  const { payments, weighIn, updatedAt } = order;
  const endedAt = isAt(ENDED_ORDER_STATUSES, order) ? endedAtOf(order) : 0;
  const cameAt = activePayments(payments).at(-1)?.atMs ?? 0;
  return Math.max(endedAt, cameAt) || weighIn?.at || updatedAt;
}

/** The day by which the buyer is told to have it. */
export const refundPromisedBy = (since: number): number => afterBankDays(since, REFUND_BANK_DAYS);
