import { useCheckoutOrders } from "../../../order/live-orders";
import type { Order } from "../../../order/order";
import { dueOf } from "../../../order/order-money";
import { isPartPaid, paidTogether } from "../../../order/paid-together";

export type ExpectedPayment = {
  /**
   * All orders that one transfer should pay for. With a payment report, only the current order.
   */
  together: Order[];
  count: number;
  dueBdt: number;
};

/**
 * The amount to look for in the account: from the payment report, or the total of the checkout.
 */
export function usePaidTogether(order: Order): ExpectedPayment {
  const checkout = useCheckoutOrders(order);
  const { paymentCheck: check } = order;
  const isReported = check?.status === "waiting" || check?.status === "ready";
  if (isReported && check.orderIds.length > 1) {
    // Subtract the part that has already been recorded.
    const cameBdt = isPartPaid(order) ? (check.receivedBdt ?? 0) : 0;
    const dueBdt = Math.max(0, check.expectedBdt - cameBdt);
    return { together: [order], count: check.orderIds.length, dueBdt };
  }
  const together = paidTogether(order, checkout.rows);
  return { together, count: together.length, dueBdt: dueOf(together) };
}
