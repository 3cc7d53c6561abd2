/*
 * Calculates what coupons would take off a cart, without placing an order. It uses the same
 * pricing and coupon helpers as the checkout, so that both arrive at the same discounts.
 */
import { previewCoupons as previewChosen } from "../../../src/shop/coupon-rules";
import type { CheckoutItem, CouponPreview } from "../../../src/shop/operations";
import { reject } from "../../errors";
import type { OperationContext } from "../handlers";
import { priceCartItems, readItems, toCouponLines } from "./cart";
import { couponContext, readCodes, storedCoupons } from "./coupons";

/** The discount that coupons would give on a cart, calculated as for an order. */
export function previewCartCoupons(
  { items, couponCodes }: { items: CheckoutItem[]; couponCodes: string[] },
  { caller, address, store, now }: OperationContext,
): CouponPreview {
  const wanted =
    readItems(items) ??
    reject("invalid-argument", { en: "There are no items to check.", bn: "কার্টে কোনো পণ্য নেই।" });
  const coupons = storedCoupons(store);
  // Visitors may look without signing in. Their address then stands in for the user id when codes
  // are read.
  const who = caller.uid ?? address;
  return previewChosen(
    readCodes(couponCodes, coupons, who, now),
    coupons,
    toCouponLines(store, priceCartItems(store, wanted, now).lines, caller.uid ?? ""),
    couponContext(store, who, now),
  );
}
