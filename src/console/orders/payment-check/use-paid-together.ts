import { useCheckoutOrders } from "../../../order/live-orders";
import type { Order } from "../../../order/order";
import { dueOf } from "../../../order/order-money";
import { isPartPaid, paidTogether } from "../../../order/paid-together";

export type ExpectedPayment = {
  /** All that one transfer is expected to pay for; of a report, only the order that is shown. */
  together: Order[];
  /** How many orders that are. */
  count: number;
  dueBdt: number;
};

/** What staff look for in the account: the sum of a report, or that of the whole checkout. */
export function usePaidTogether(order: Order): ExpectedPayment {
  const checkout = useCheckoutOrders(order);
  const { paymentCheck: check } = order;
  const isReported = check?.status === "waiting" || check?.status === "ready";
  if (isReported && check.orderIds.length > 1) {
    // A payment that came short is counted already.
    const cameBdt = isPartPaid(order) ? (check.receivedBdt ?? 0) : 0;
    const dueBdt = Math.max(0, check.expectedBdt - cameBdt);
    return { together: [order], count: check.orderIds.length, dueBdt };
  }
  const together = paidTogether(order, checkout.rows);
  return { together, count: together.length, dueBdt: dueOf(together) };
}
