/*
 * Checks the wording of discounts and conditions in English and Bengali, and which conditions are
 * left out.
 */
import { expect, test } from "vitest";
import { ENGLISH } from "../../backend/testing/english";
import { describeCouponConditions, describeCouponDiscount } from "./coupon-texts";

/**
 * Here t picks the second text, so the same calls yield Bengali.
 */
const BENGALI = { ...ENGLISH, bn: true, t: (_en: string, bn: string) => bn };

test("coupons say what they take off, and when", () => {
  expect(describeCouponDiscount({ discountType: "percent", value: 15, maxDiscountBdt: 500 })).toBe(
    "15% off up to ৳500",
  );
  expect(describeCouponDiscount({ discountType: "fixed", value: 1_500 })).toBe("৳1,500 off");
  // In Dhaka, the last day has just begun.
  const expiresAtMs = Date.parse("2026-03-05T00:30:00+06:00");
  // The conditions keep this sequence whatever the input, and a single category is named.
  expect(
    describeCouponConditions(
      {
        minQuantity: 3,
        minSubtotalBdt: 2_000,
        categories: ["Toys"],
        expiresAtMs,
      },
      ENGLISH,
    ),
  ).toBe("buy 3+ items · min. order ৳2,000 · Toys · until 5 Mar");
  expect(
    describeCouponConditions({ minQuantity: 3, minSubtotalBdt: 2_000, expiresAtMs }, BENGALI),
  ).toBe("অন্তত 3টি পণ্য · অন্তত ৳2,000-এর অর্ডার · ৫ মার্চ পর্যন্ত");
  // One piece is no condition, and two categories are counted instead of named.
  expect(describeCouponConditions({ minQuantity: 1, categories: ["Toys", "Books"] }, ENGLISH)).toBe(
    "2 categories",
  );
});
