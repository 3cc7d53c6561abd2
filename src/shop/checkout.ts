import { callOperation } from "../platform/operations";
import type { ShopCheckoutRequest, ShopCheckoutResult } from "./operations";

/** Identifies a checkout, so that retrying it doesn't order twice. */
export const newRequestId = (): string => crypto.randomUUID();

/** Places orders for a cart. Returns errors and never throws. */
export async function placeV4ShopCartOrder(
  request: ShopCheckoutRequest,
): Promise<ShopCheckoutResult> {
  const answer = await callOperation("placeV4ShopCartOrder", request, {
    fallback: {
      en: "Could not place your order right now. Please try again.",
      bn: "এখন অর্ডার করা গেল না। আবার চেষ্টা করুন।",
    },
    tag: "[v4 shop] placeV4ShopCartOrder failed:",
    isRepeatable: true,
  });
  return answer.ok ? answer.data : answer;
}
