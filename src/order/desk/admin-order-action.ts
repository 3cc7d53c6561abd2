import type { Result } from "../../lib/result";
import { callOperation } from "../../platform/operations";
import type { OrderAction, OrderActionAnswer } from "../staff-actions";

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
