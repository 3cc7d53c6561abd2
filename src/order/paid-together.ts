import type { Order } from "./order";
import { dueOf, orderMoney } from "./order-money";
import { splitUnpaidOrders } from "./payable-orders";
import { comparePayment } from "./payment-verdict";
import { activePayments } from "./payments";

const isPayable = (order: Order): boolean => splitUnpaidOrders([order]).payable.length > 0;

/** Nothing is paid yet, and staff can approve a payment. */
export const canApprovePayment = (order: Order): boolean =>
  isPayable(order) && activePayments(order.payments).length === 0;

/** Paid in part, but not enough to start; staff can start the order anyway. */
export const isPartPaid = (order: Order): boolean =>
  isPayable(order) && activePayments(order.payments).length > 0;

/**
 * Whether both orders are in the same payment report or, without a report, in the same checkout.
 */
function isPaidWith({ paymentCheck: check, checkoutGroupId }: Order, other: Order): boolean {
  if (check) {
    return check.orderIds.includes(other.id) && other.paymentCheck?.trxId === check.trxId;
  }
  return (
    checkoutGroupId !== "" &&
    other.checkoutGroupId === checkoutGroupId &&
    other.reportedTrxIds.length === 0
  );
}

/** The order first, then those paid with it that are in the same state. */
const withOthers = (
  order: Order,
  others: readonly Order[],
  standsAlike: (other: Order) => boolean,
): Order[] => [
  order,
  ...others.filter(
    (other) =>
      other.id !== order.id &&
      other.buyerId === order.buyerId &&
      standsAlike(other) &&
      isPaidWith(order, other),
  ),
];

/** The orders that one transfer is expected to pay for. */
export const paidTogether = (order: Order, others: readonly Order[]): Order[] =>
  withOthers(order, others, canApprovePayment);

/** The orders that shared a payment that was too small. */
export const partPaidTogether = (order: Order, others: readonly Order[]): Order[] =>
  order.paymentCheck ? withOthers(order, others, isPartPaid) : [order];

/** The orders that a sum pays for: some people pay for a single parcel of a checkout. */
export function ordersForSum(together: readonly Order[], receivedBdt: number): readonly Order[] {
  const [first] = together;
  const isForAll = comparePayment(receivedBdt, dueOf(together)) === "exact";
  const isForOne = first && comparePayment(receivedBdt, orderMoney(first).dueBdt) === "exact";
  return isForOne && !isForAll && first.paymentCheck === null ? [first] : together;
}
