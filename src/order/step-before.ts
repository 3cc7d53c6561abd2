import type { Order } from "./order";
import type { OrderStatus, PAID_ORDER_STATUSES, TableOf } from "./status";

/** Where an order comes from whose history doesn't tell. */
const USUAL: TableOf<typeof PAID_ORDER_STATUSES, OrderStatus> = {
  confirmed: "awaiting_bkash_confirmation",
  processing: "confirmed",
  ready_to_ship: "processing",
  shipped: "ready_to_ship",
  in_transit: "shipped",
  delivered: "shipped",
  completed: "delivered",
};

/** The status from which an order has come to the one it has, by its latest move there. */
export function latestStepBefore({
  status,
  fulfillmentHistory,
}: Pick<Order, "status" | "fulfillmentHistory">): OrderStatus | undefined {
  const moves = fulfillmentHistory.filter(({ newStatus }) => newStatus === status);
  return moves.sort((a, b) => b.at - a.at)[0]?.previousStatus;
}

/** The same, or the usual one when its history doesn't tell. */
export const stepBefore = (
  order: Pick<Order, "status" | "fulfillmentHistory">,
): OrderStatus | undefined => latestStepBefore(order) ?? USUAL[order.status];
