import { memoize } from "../lib/memoize";
import type { Order } from "./order";
import { awaitsMoney } from "./payable-orders";
import { ENDED_ORDER_STATUSES, isAt } from "./status";
import { endedAtOf } from "./status-history";

/** When the order stopped waiting for money: it was paid, or it ended. */
const settledAt = (order: Order): number =>
  isAt(ENDED_ORDER_STATUSES, order) ? endedAtOf(order) : order.paymentConfirmedAt;

/** A payment that the buyer reported after that; null when there is none. */
export function lateReport(order: Order): Order["paymentCheck"] {
  const { paymentCheck: check } = order;
  const isLate = check !== null && !awaitsMoney(order) && check.at >= settledAt(order);
  return isLate ? check : null;
}

/**
 * True while the reported money hasn't been found: banks send no message for transfers, and
 * messages can get lost.
 */
export const isPaymentMissed = (order: Order): boolean =>
  order.paymentCheck?.status === "waiting" && lateReport(order) !== null;

export const missedPayments = memoize((orders: readonly Order[]) => orders.filter(isPaymentMissed));
