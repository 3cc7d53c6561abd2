/*
 * Sends requests about returns to the backend operations of the same names, with one shared
 * sentence for failures. `updateV4Return` omits `requestId` from the payload when it is empty, and
 * it alone is marked as repeatable.
 */
import { callOperation } from "../platform/operations";
import type { OrderOperations, ReturnAction } from "./operations";

const fallback = {
  en: "Something went wrong. Please try again.",
  bn: "দুঃখিত, একটা সমস্যা হয়েছে। আবার চেষ্টা করুন।",
};

export const requestV4Return = (request: Parameters<OrderOperations["requestV4Return"]>[0]) =>
  callOperation("requestV4Return", request, {
    fallback,
    tag: "[v4 returns] requestV4Return failed:",
  });

/** Lets the buyer withdraw a return, the seller answer it, or staff decide it. */
export const updateV4Return = (
  orderId: string,
  action: ReturnAction,
  note = "",
  requestId?: string,
) =>
  callOperation(
    "updateV4Return",
    { orderId, action, note, ...(requestId && { requestId }) },
    { fallback, tag: "[v4 returns] updateV4Return failed:", isRepeatable: true },
  );
