import { splitByWeights } from "../lib/split-by-weights";
import type { Order } from "./order";
import { dueOf, extraDueBdt, orderMoney } from "./order-money";
import { isToApprove, ordersForSum, paidTogether } from "./paid-together";
import { isCodOrder } from "./payment-methods";
import { comparePayment } from "./payment-verdict";
import { ENDED_ORDER_STATUSES, isAt } from "./status";

/** What becomes of money that staff put on an order. */
export type Placement = {
  /** What each order gets: the chosen one first, then others of its checkout. */
  shares: readonly (readonly [order: Order, amountBdt: number])[];
  /** It pays for the real weight, not for the price. */
  isExtra: boolean;
  /** Still to come afterwards. */
  missingBdt: number;
  /** More than is due, or all of it once nothing is: it has to go back. */
  backBdt: number;
};

/** Why an order can't get money now; empty when it can. */
export function placingProblem(order: Order): string {
  if (isAt(ENDED_ORDER_STATUSES, order)) return "";
  if (isCodOrder(order)) return "This order is paid to the courier in cash.";
  return order.customsCheck === "pending" ? "Confirm the customs of this order first." : "";
}

/** `others` are those that may have been paid with it. */
export function placementOf(order: Order, others: readonly Order[], amountBdt: number): Placement {
  const extraBdt = extraDueBdt(order);
  const isExtra = extraBdt > 0 && orderMoney(order).dueBdt === 0;
  const orders = isToApprove(order)
    ? ordersForSum(paidTogether(order, others), amountBdt)
    : [order];
  const dues = isExtra ? [extraBdt] : orders.map((each) => orderMoney(each).dueBdt);
  const dueBdt = isExtra ? extraBdt : dueOf(orders);
  const verdict = comparePayment(amountBdt, dueBdt);
  const backBdt = verdict === "over" ? amountBdt - dueBdt : 0;
  const amounts = verdict === "short" ? splitByWeights(amountBdt, dues) : dues;
  return {
    shares: orders.map((each, at) => [each, (amounts[at] ?? 0) + (at === 0 ? backBdt : 0)]),
    isExtra,
    missingBdt: verdict === "short" ? dueBdt - amountBdt : 0,
    backBdt,
  };
}
