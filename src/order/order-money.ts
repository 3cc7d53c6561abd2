import { roundHalfUp } from "../lib/money";
import { sumOf } from "../lib/numbers";
import type { Order } from "./order";
import { isCodOrder } from "./payment-methods";
import { activePayments } from "./payments";
import {
  DELIVERED_ORDER_STATUSES,
  ENDED_ORDER_STATUSES,
  isAt,
  UNPAID_ORDER_STATUSES,
} from "./status";

type PaidOrder = Pick<
  Order,
  | "status"
  | "totalBdt"
  | "walletAppliedBdt"
  | "paidBdt"
  | "payments"
  | "paymentConfirmedAt"
  | "paymentMethod"
  | "payChoice"
>;

export type OrderMoney = {
  /** From the wallet, by transfer or in cash. */
  paidBdt: number;
  /** Still to come, in cash at the door too. Nothing is due for an order that has ended. */
  dueBdt: number;
};

/** Money on record; null for an order that was confirmed without one. */
function receivedBdt({ paidBdt, payments }: PaidOrder): number | null {
  if (paidBdt !== null) return paidBdt;
  const active = activePayments(payments);
  return active.length > 0 ? sumOf(active, ({ amountBdt }) => amountBdt) : null;
}

function isPaidWithoutRecord(order: PaidOrder): boolean {
  if (isCodOrder(order)) return isAt(DELIVERED_ORDER_STATUSES, order);
  if (isAt(ENDED_ORDER_STATUSES, order)) return order.paymentConfirmedAt > 0;
  return !isAt(UNPAID_ORDER_STATUSES, order);
}

/** What of an order is paid, and what is due: the same on every screen and in the back end. */
export function orderMoney(order: PaidOrder): OrderMoney {
  const totalBdt = Math.max(0, roundHalfUp(order.totalBdt));
  const received = receivedBdt(order) ?? (isPaidWithoutRecord(order) ? totalBdt : 0);
  const paid =
    Math.max(0, roundHalfUp(order.walletAppliedBdt)) + Math.max(0, roundHalfUp(received));
  const paidBdt = Math.min(totalBdt, paid);
  return { paidBdt, dueBdt: isAt(ENDED_ORDER_STATUSES, order) ? 0 : totalBdt - paidBdt };
}

/** What is due for several orders together. */
export const dueOf = (orders: readonly PaidOrder[]): number =>
  sumOf(orders, (order) => orderMoney(order).dueBdt);
