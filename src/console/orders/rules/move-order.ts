import { DONE, type Result, refuse } from "../../../lib/result";
import { advanceV4ShopOrderFulfillment } from "../../../order/change-order";
import type { Order } from "../../../order/order";
import type { CarrierDetails } from "../../../order/staff-actions";
import { isAt, type OrderStatus, UNPAID_ORDER_STATUSES } from "../../../order/status";
import { adminOrderAction } from "./admin-order-action";

/** Staff move an order on, or end it. */
export async function moveOrder(
  order: Pick<Order, "id" | "status">,
  newStatus: OrderStatus,
  tracking?: CarrierDetails,
): Promise<Result> {
  if (!isAt(UNPAID_ORDER_STATUSES, order)) {
    return advanceV4ShopOrderFulfillment({
      orderId: order.id,
      newStatus,
      ...(tracking && { tracking }),
    });
  }
  if (newStatus !== "cancelled") {
    return refuse("Use “Approve payment” in the order — type the amount you see in the account.");
  }
  const answer = await adminOrderAction(order.id, { action: "cancel" });
  return answer.ok ? DONE : answer;
}

/** Takes back a step that was pressed by mistake; an order that has moved on since stays there. */
export const undoMove = (order: Pick<Order, "id">, from: OrderStatus) =>
  adminOrderAction(order.id, { action: "undo_status", from, reason: "Pressed by mistake" });
