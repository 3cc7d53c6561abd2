import { callOperation } from "../platform/operations";
import type { CheckoutItem, CouponPreview } from "./operations";

/** The discounts of codes on a cart; null when the request fails. */
export async function previewV4Coupons(
  items: CheckoutItem[],
  couponCodes: string[],
): Promise<CouponPreview | null> {
  const answer = await callOperation(
    "previewV4Coupons",
    { items, couponCodes },
    { fallback: "", tag: "[checkout] coupon preview failed:", isRead: true },
  );
  return answer.ok ? answer.data : null;
}
