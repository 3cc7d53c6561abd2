import { splitByWeights } from "../lib/split-by-weights";
import type { Order } from "./order";
import { dueOf, extraDueBdt, orderMoney } from "./order-money";
import { canApprovePayment, ordersForSum, paidTogether } from "./paid-together";
import { isCodOrder } from "./payment-methods";
import { comparePayment } from "./payment-verdict";
import { ENDED_ORDER_STATUSES, isAt } from "./status";

/** How money that staff assign to an order is used. */
export type Placement = {
  /** The sum for each order: first the chosen one, then others of its checkout. */
  shares: readonly (readonly [order: Order, amountBdt: number])[];
  /** Pays for the real weight, not for the price. */
  isExtra: boolean;
  /** Still due afterwards. */
  missingBdt: number;
  /** To be refunded: the sum above the amount due, or everything when nothing is due. */
  backBdt: number;
};

/** Why an order can't receive money now; empty when it can. */
export function placingProblem(order: Order): string {
  if (isAt(ENDED_ORDER_STATUSES, order)) return "";
  if (isCodOrder(order)) return "This order is paid to the courier in cash.";
  return order.customsCheck === "pending" ? "Confirm the customs of this order first." : "";
}

/** `others` are orders that may have been paid with the same money. */
export function placementOf(order: Order, others: readonly Order[], amountBdt: number): Placement {
  const extraBdt = extraDueBdt(order);
  const isExtra = extraBdt > 0 && orderMoney(order).dueBdt === 0;
  const orders = canApprovePayment(order)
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
