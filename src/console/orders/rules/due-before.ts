import type { Order } from "../../../order/order";
import { extraAskedBdt, isExtraOpen } from "../../../order/order-money";
import { dueBeforeDeliveryBdt } from "../../../order/seller-money";
import { DELIVERED_ORDER_STATUSES, isAt, type OrderStatus } from "../../../order/status";

/** Money to record before this step; 0 when nothing stands in its way. */
export function dueBeforeBdt(order: Order, target: OrderStatus): number {
  if (target === "shipped") return isExtraOpen(order) ? extraAskedBdt(order) : 0;
  return isAt(DELIVERED_ORDER_STATUSES, { status: target }) ? dueBeforeDeliveryBdt(order) : 0;
}
