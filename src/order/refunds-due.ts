import { memoize } from "../lib/memoize";
import { sumOf } from "../lib/numbers";
import { afterBankDays } from "./delivery-estimate";
import type { Order } from "./order";
import { orderMoney, overpaidBdt } from "./order-money";
import { activePayments } from "./payments";
import { isReturnOpen } from "./return-request";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "./status";
import { endedAtOf } from "./status-history";

/** The most banking days that a refund takes. */
export const REFUND_BANK_DAYS = 7;

function cameAfterEndBdt(order: Order): number {
  const endedAt = endedAtOf(order);
  const late = activePayments(order.payments).filter(({ atMs }) => atMs >= endedAt);
  return sumOf(late, ({ amountBdt }) => amountBdt);
}

/**
 * The sum to refund: all money left on an ended order, or the overpayment of any other. Deposits
 * of bids and open returns are refunded at their own desks.
 */
export function refundDueBdt(order: Order): number {
  if (order.kind === "deposit" || isReturnOpen(order.returnStatus)) return 0;
  if (isAt(UNPAID_ORDER_STATUSES, order)) return 0;
  if (!isAt(ENDED_ORDER_STATUSES, order)) return overpaidBdt(order);
  // Older refunds were recorded without a sum, so only later payments are refunded.
  const isOldRefund = order.status === "refunded" && order.refundedBdt === 0;
  return isOldRefund ? cameAfterEndBdt(order) : orderMoney(order).refundableBdt;
}

/** Orders with money to refund, oldest first. */
export const ordersToRefund = memoize((orders: readonly Order[]) =>
  orders
    .filter((order) => refundDueBdt(order) > 0)
    .sort((a, b) => refundDueSince(a) - refundDueSince(b)),
);

/** The largest possible refund now. A completed order only refunds its overpayment. */
export function mostToRefundBdt(order: Order): number {
  if (order.kind === "deposit" || isAt(UNPAID_ORDER_STATUSES, order)) return 0;
  const isOver = ["completed", "refunded"].includes(order.status);
  return isOver ? refundDueBdt(order) : orderMoney(order).refundableBdt;
}

/** When the refund became due: at the end of the order, or when later money arrived. */
export function refundDueSince(order: Order): number {
  const { payments, weighIn, updatedAt } = order;
  const endedAt = isAt(ENDED_ORDER_STATUSES, order) ? endedAtOf(order) : 0;
  const cameAt = activePayments(payments).at(-1)?.atMs ?? 0;
  return Math.max(endedAt, cameAt) || weighIn?.at || updatedAt;
}

/** The day by which the buyer is promised the refund. */
export const refundPromisedBy = (since: number): number => afterBankDays(since, REFUND_BANK_DAYS);
