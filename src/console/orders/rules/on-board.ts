import type { ServiceKind } from "../../../base/services";
import type { Order } from "../../../order/order";
import { isPaymentBeingChecked } from "../../../order/payable-orders";
import { isCodOrder } from "../../../order/payment-methods";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../order/status";

/** Waits for the call that confirms it, which has a desk of its own. */
export const awaitsCodCall = (order: Order): boolean =>
  isAt(UNPAID_ORDER_STATUSES, order) && isCodOrder(order);

/** What follows from a deposit that is paid belongs to its bid. */
export const isOnBoard = (order: Order): boolean =>
  !awaitsCodCall(order) && (order.kind !== "deposit" || isAt(UNPAID_ORDER_STATUSES, order));

/** The deposit of a bid counts among the auctions. */
export const serviceOf = ({ kind }: Pick<Order, "kind">): ServiceKind =>
  kind === "deposit" ? "auction" : kind;

/** The customer has paid, or says so, and nobody has approved it yet; the rest of an advance counts, too. */
export const isPaymentToCheck = (order: Order): boolean => {
  const isChecked = order.paymentCheck !== null && order.paymentCheck.status !== "approved";
  if (!isAt(UNPAID_ORDER_STATUSES, order)) {
    return isChecked && isOnBoard(order) && isPaymentBeingChecked(order);
  }
  return (
    !isCodOrder(order) && (order.paymentReport !== null || order.bkashTrxId !== "" || isChecked)
  );
};
