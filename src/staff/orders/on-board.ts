import type { ServiceKind } from "../../base/services";
import type { Order } from "../../order/order";
import { isPaymentBeingChecked } from "../../order/payable-orders";
import { isCodOrder } from "../../order/payment-methods";
import { isAt, UNPAID_ORDER_STATUSES } from "../../order/status";

/** Orders that need a confirmation call are handled at the Cash on Delivery desk. */
export const awaitsCodCall = (order: Order): boolean =>
  isAt(UNPAID_ORDER_STATUSES, order) && isCodOrder(order);

/** Leaves out paid deposits: they are handled with their bids. */
export const isOnBoard = (order: Order): boolean =>
  !awaitsCodCall(order) && (order.kind !== "deposit" || isAt(UNPAID_ORDER_STATUSES, order));

/** Deposits count as auction orders. */
export const serviceOf = ({ kind }: Pick<Order, "kind">): ServiceKind =>
  kind === "deposit" ? "auction" : kind;

/**
 * True if a payment has arrived or was reported and nobody has approved it yet, including the
 * rest of an advance.
 */
export const isPaymentToCheck = (order: Order): boolean => {
  const isChecked = order.paymentCheck !== null && order.paymentCheck.status !== "approved";
  if (!isAt(UNPAID_ORDER_STATUSES, order)) {
    return isChecked && isOnBoard(order) && isPaymentBeingChecked(order);
  }
  return (
    !isCodOrder(order) && (order.paymentReport !== null || order.bkashTrxId !== "" || isChecked)
  );
};
