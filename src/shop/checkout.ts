import { refuse } from "../lib/result";
import type { Sentence } from "../lib/sentence";
import { callOperation } from "../platform/operations";
import type { ShopCheckoutRequest, ShopCheckoutResult } from "./operations";

/** Identifies a checkout, so that retrying it doesn't order twice. */
export const newRequestId = (): string => crypto.randomUUID();

/** Shown when it isn't known whether the order was placed. */
export const CHECKOUT_UNANSWERED: Sentence = {
  en: "Could not place your order right now. Please try again.",
  bn: "এখন অর্ডার করা গেল না। আবার চেষ্টা করুন।",
};

/** Places orders for a cart. Returns errors and never throws. */
export async function placeV4ShopCartOrder(
  request: ShopCheckoutRequest,
): Promise<ShopCheckoutResult> {
  const answer = await callOperation("placeV4ShopCartOrder", request, {
    fallback: CHECKOUT_UNANSWERED,
    tag: "[v4 shop] placeV4ShopCartOrder failed:",
  });
  return answer.ok ? answer.data : refuse(answer.reason);
}
