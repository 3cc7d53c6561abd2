import type { Order } from "./order";
import { mayMove, ORDER_STATUSES, type OrderStatus } from "./status";

type Moved = Pick<Order, "status" | "fulfillmentHistory">;

/** The latest move to the status that an order has. */
export const latestStep = ({ status, fulfillmentHistory }: Moved) =>
  fulfillmentHistory.filter(({ newStatus }) => newStatus === status).sort((a, b) => b.at - a.at)[0];

/** When an order came to its end; some are ended without a line in their history. */
export const endedAtOf = (order: Moved & Pick<Order, "updatedAt">): number =>
  latestStep(order)?.at ?? order.updatedAt;

/** The status from which an order has come to the one it has. */
export const latestStepBefore = (order: Moved): OrderStatus | undefined =>
  latestStep(order)?.previousStatus;

/** The same, or the usual one when its history doesn't tell. */
export const stepBefore = (order: Moved): OrderStatus | undefined =>
  latestStepBefore(order) ?? ORDER_STATUSES.find((from) => mayMove(from, order.status));
