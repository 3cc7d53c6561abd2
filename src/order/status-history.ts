import type { Order } from "./order";
import { mayMove, ORDER_STATUSES, type OrderStatus } from "./status";

type Moved = Pick<Order, "status" | "fulfillmentHistory">;

/** The latest history entry that set the current status. */
export const latestStep = ({ status, fulfillmentHistory }: Moved) =>
  fulfillmentHistory.filter(({ newStatus }) => newStatus === status).sort((a, b) => b.at - a.at)[0];

/** When an order ended. Some orders have no history entry for it. */
export const endedAtOf = (order: Moved & Pick<Order, "updatedAt">): number =>
  latestStep(order)?.at ?? order.updatedAt;

/** The status before the current one. */
export const recordedPreviousStatus = (order: Moved): OrderStatus | undefined =>
  latestStep(order)?.previousStatus;

/** The same, or the usual previous status when the history doesn't have it. */
export const previousStatusOf = (order: Moved): OrderStatus | undefined =>
  recordedPreviousStatus(order) ?? ORDER_STATUSES.find((from) => mayMove(from, order.status));
