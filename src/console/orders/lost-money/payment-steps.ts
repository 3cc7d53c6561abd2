import type { OrderOperations } from "../../../order/operations";
import { callOperation } from "../../../platform/operations";

/** Staff have sent money back that belongs to no order, or take that back as a slip. */
export const incomingPaymentAction = (
  step: Parameters<OrderOperations["incomingPaymentAction"]>[0],
) =>
  callOperation("incomingPaymentAction", step, {
    fallback: "Could not save this. Check your connection and try again.",
    tag: "[v4 orders] incomingPaymentAction failed:",
  });
