import type { Order } from "./order";
import { dueOf, orderMoney } from "./order-money";
import { splitUnpaidOrders } from "./payable-orders";
import { comparePayment } from "./payment-verdict";
import { activePayments } from "./payments";

const isPayable = (order: Order): boolean => splitUnpaidOrders([order]).payable.length > 0;

/** Its whole price is still to come, and staff can approve it at once. */
export const isToApprove = (order: Order): boolean =>
  isPayable(order) && activePayments(order.payments).length === 0;

/** Too little has come for it, and staff can begin it all the same. */
export const isPartPaid = (order: Order): boolean =>
  isPayable(order) && activePayments(order.payments).length > 0;

/** The same report names both orders or, without one, they were ordered together. */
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

/** The order itself comes first, then those of the others that are paid with it and stand alike. */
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

/** All that one transfer is expected to pay for. */
export const paidTogether = (order: Order, others: readonly Order[]): Order[] =>
  withOthers(order, others, isToApprove);

/** The orders that have shared one payment that was too small. */
export const shortTogether = (order: Order, others: readonly Order[]): Order[] =>
  order.paymentCheck ? withOthers(order, others, isPartPaid) : [order];

/** What a sum pays for: people also pay one parcel of a checkout by itself. */
export function ordersForSum(together: readonly Order[], receivedBdt: number): readonly Order[] {
  const [first] = together;
  const isForAll = comparePayment(receivedBdt, dueOf(together)) === "exact";
  const isForOne = first && comparePayment(receivedBdt, orderMoney(first).dueBdt) === "exact";
  return isForOne && !isForAll && first.paymentCheck === null ? [first] : together;
}
