/*
 * Changes the status of orders for staff and words the outcome of bulk steps. A single move takes
 * one of two routes, depending on whether the order is still unpaid. Undoing runs over a list, and
 * its refusals go through the same message builder that serves other bulk steps.
 */
import { attemptEach, DONE, type Result, refuse } from "../../../lib/result";
import { inEnglish, type Sentence } from "../../../lib/sentence";
import { counted } from "../../../lib/words";
import { advanceV4ShopOrderFulfillment } from "../../../order/change-order";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import type { CarrierDetails } from "../../../order/staff-actions";
import { isAt, type OrderStatus, UNPAID_ORDER_STATUSES } from "../../../order/status";
import type { DeskMessage } from "../../../staff/kit/DeskNotice";
import { adminOrderAction } from "./admin-order-action";

/** Moves an order to its next status, or ends it. */
export async function advanceOrderStatus(
  order: Pick<Order, "id" | "status">,
  newStatus: OrderStatus,
  tracking?: CarrierDetails,
): Promise<Result> {
  // An order past the unpaid statuses takes any new status from here; tracking is sent along only
  // if it was given.
  if (!isAt(UNPAID_ORDER_STATUSES, order)) {
    return advanceV4ShopOrderFulfillment({
      orderId: order.id,
      newStatus,
      ...(tracking && { tracking }),
    });
  }
  // An unpaid order can only be cancelled here. Any other step would pass over the payment, which
  // needs a typed amount.
  if (newStatus !== "cancelled") {
    return refuse("Use “Approve payment” in the order — type the amount you see in the account.");
  }
  const answer = await adminOrderAction(order.id, { action: "cancel" });
  return answer.ok ? DONE : answer;
}

type OrderId = Pick<Order, "id">;

/** The result of a bulk step: `done`, or the number of failures with their reasons. */
export function bulkStepMessage(
  orders: readonly OrderId[],
  refused: readonly { item: OrderId; reason: Sentence }[],
  done: string,
): DeskMessage {
  // No refusal means success, and `done` is shown as it is.
  const [first] = refused;
  if (!first) return { ok: true, text: done };
  const why = `${orderShortRef(first.item.id)} — ${inEnglish(first.reason)}`;
  // With 5 orders and 2 refused, the text starts "3 done, 2 not:" and gives the reason of the
  // first refusal only.
  const count = orders.length - refused.length;
  return { ok: false, text: `${count} done, ${refused.length} not: ${why}` };
}

/** Undoes a mistaken step. Has no effect if the order has moved on since. */
export async function undoStatusChange(
  orders: readonly OrderId[],
  from: OrderStatus,
): Promise<DeskMessage> {
  const refused = await attemptEach(orders, ({ id }) =>
    adminOrderAction(id, { action: "undo_status", from, reason: "Pressed by mistake" }),
  );
  // This counts all orders, which is right because it is shown only if none was refused.
  const done = `Taken back: ${counted(orders.length, "order")}. Nobody is told of that.`;
  return bulkStepMessage(orders, refused, done);
}
