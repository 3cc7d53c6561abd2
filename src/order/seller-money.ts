import { roundHalfUp } from "../lib/money";
import { isCodOrder } from "./payment-methods";
import { DELIVERED_ORDER_STATUSES } from "./status";

/** What the payout rules read of an order. */
export type PayoutOrder = {
  paymentMethod?: string | null;
  payChoice?: string | null;
  totalBdt?: number | null;
  sellerPayoutBdt?: number | null;
};

const PAYABLE_ORDER_STATUSES: readonly string[] = DELIVERED_ORDER_STATUSES;

/** The cash that the seller's side takes from the buyer. */
export const codCollectedBdtFor = (order: PayoutOrder): number =>
  isCodOrder(order) ? Math.max(0, roundHalfUp(order.totalBdt || 0)) : 0;

/** What the service owes the seller; below 0 when the seller holds the cash and owes the fee. */
export const sellerNetPayout = (order: PayoutOrder): number =>
  roundHalfUp(order.sellerPayoutBdt || 0) - codCollectedBdtFor(order);

/** Delivered orders with money still to settle. */
export const payableSellerOrders = <Order extends PayoutOrder & { id: string; status: string }>(
  orders: readonly Order[],
  settledIds: ReadonlySet<string>,
): Order[] =>
  orders.filter(
    (order) =>
      PAYABLE_ORDER_STATUSES.includes(order.status) &&
      !settledIds.has(order.id) &&
      sellerNetPayout(order) !== 0,
  );
