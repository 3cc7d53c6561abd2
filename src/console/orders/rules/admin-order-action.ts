import type { Result } from "../../../lib/result";
import type { OrderAction, OrderActionAnswer } from "../../../order/staff-actions";
import { callOperation } from "../../../platform/operations";

/** Safe to send twice. The others move money, so staff check the result before they try again. */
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
