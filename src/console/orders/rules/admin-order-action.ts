import type { Result } from "../../../lib/result";
import type { OrderAction, OrderActionAnswer } from "../../../order/staff-actions";
import { callOperation } from "../../../platform/operations";

/** Sent again, these change nothing more. The others are about money: staff look whether it is there. */
const REPEATABLE: readonly OrderAction["action"][] = [
  "status",
  "undo_status",
  "undo_approval",
  "confirm_payment",
  "confirm_customs",
  "adjust_price",
  "cancel",
  "note",
];

/** Staff change an order. */
export const adminOrderAction = (
  orderId: string,
  request: OrderAction,
): Promise<Result<OrderActionAnswer>> =>
  callOperation(
    "adminOrderAction",
    { ...request, orderId },
    {
      fallback: "Could not update this order. Try again.",
      isRepeatable: REPEATABLE.includes(request.action),
    },
  );
