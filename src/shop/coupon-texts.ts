import { formatDayMonth } from "../lib/dhaka-dates";
import { formatTaka } from "../lib/money";
import type { CouponTerms } from "./coupon";

/** "15% off up to ৳500", "৳200 off" */
export function describeCouponDiscount({
  discountType,
  value,
  maxDiscountBdt,
}: Pick<CouponTerms, "discountType" | "value" | "maxDiscountBdt">): string {
  if (discountType === "fixed") return `${formatTaka(value)} off`;
  return `${value}% off${maxDiscountBdt ? ` up to ${formatTaka(maxDiscountBdt)}` : ""}`;
}

/** "buy 3+ items · min. order ৳2,000 · until 5 Mar"; empty without conditions. */
export function describeCouponConditions({
  minQuantity = 0,
  minSubtotalBdt = 0,
  categories = [],
  expiresAtMs,
}: Pick<CouponTerms, "minQuantity" | "minSubtotalBdt" | "categories" | "expiresAtMs">): string {
  const parts = [
    minQuantity > 1 && `buy ${minQuantity}+ items`,
    minSubtotalBdt > 0 && `min. order ${formatTaka(minSubtotalBdt)}`,
    categories.length > 1 ? `${categories.length} categories` : categories[0],
    expiresAtMs && `until ${formatDayMonth(expiresAtMs)}`,
  ];
  return parts.filter(Boolean).join(" · ");
}
