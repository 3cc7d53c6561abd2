import type { OrderOperations } from "../../../order/operations";
import { callOperation } from "../../../platform/operations";

/** Records that a payment without an order was sent back, or undoes that. */
export const recordPaymentSentBack = (
  step: Parameters<OrderOperations["incomingPaymentAction"]>[0],
) =>
  callOperation("incomingPaymentAction", step, {
    fallback: "Could not save this. Check your connection and try again.",
    tag: "[v4 orders] incomingPaymentAction failed:",
  });
