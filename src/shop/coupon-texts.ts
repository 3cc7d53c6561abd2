/*
 * Puts a coupon's discount and conditions into short texts in English or Bengali. The discount
 * takes the language as a flag, the conditions take it as functions of Lang.
 */
import type { Lang } from "../base/lang";
import { formatDayMonth } from "../lib/dhaka-dates";
import { formatTaka } from "../lib/money";
import type { CouponTerms } from "./coupon";

/** Such as "15% off up to ৳500" or "৳200 off". */
export function describeCouponDiscount(
  {
    discountType,
    value,
    maxDiscountBdt,
  }: Pick<CouponTerms, "discountType" | "value" | "maxDiscountBdt">,
  bn = false,
): string {
  if (bn) {
    if (discountType === "fixed") return `${formatTaka(value)} ছাড়`;
    // No cap, or one of zero, adds nothing.
    return `${value}% ছাড়${maxDiscountBdt ? `, সর্বোচ্চ ${formatTaka(maxDiscountBdt)}` : ""}`;
  }
  if (discountType === "fixed") return `${formatTaka(value)} off`;
  return `${value}% off${maxDiscountBdt ? ` up to ${formatTaka(maxDiscountBdt)}` : ""}`;
}

/** Such as "buy 3+ items · min. order ৳2,000 · until 5 Mar"; empty without conditions. */
export function describeCouponConditions(
  {
    minQuantity = 0,
    minSubtotalBdt = 0,
    categories = [],
    expiresAtMs,
  }: Pick<CouponTerms, "minQuantity" | "minSubtotalBdt" | "categories" | "expiresAtMs">,
  { bn, t, named }: Pick<Lang, "bn" | "t" | "named">,
): string {
  const least = formatTaka(minSubtotalBdt);
  const count = categories.length;
  // Without an expiry this formats the moment 0, but the result isn't used, as the list below
  // checks expiresAtMs itself.
  const lastDay = formatDayMonth(expiresAtMs ?? 0, bn);
  // A minimum of one piece is no condition. One category is named, several are counted.
  const parts = [
    minQuantity > 1 && t(`buy ${minQuantity}+ items`, `অন্তত ${minQuantity}টি পণ্য`),
    minSubtotalBdt > 0 && t(`min. order ${least}`, `অন্তত ${least}-এর অর্ডার`),
    count > 1 ? t(`${count} categories`, `${count}টি ক্যাটাগরি`) : named(categories[0] ?? ""),
    expiresAtMs && t(`until ${lastDay}`, `${lastDay} পর্যন্ত`),
  ];
  // Conditions that don't apply are falsy and drop out, so no stray dots remain.
  return parts.filter(Boolean).join(" · ");
}
