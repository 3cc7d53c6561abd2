import type { Result } from "../../../lib/result";
import type { OrderAction, OrderActionAnswer } from "../../../order/staff-actions";
import { callOperation } from "../../../platform/operations";

/** Staff change an order. */
export const adminOrderAction = (
  orderId: string,
  request: OrderAction,
): Promise<Result<OrderActionAnswer>> =>
  callOperation(
    "adminOrderAction",
    { ...request, orderId },
    { fallback: "Could not update this order. Try again." },
  );
