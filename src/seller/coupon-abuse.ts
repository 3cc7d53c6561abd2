import { groupBy } from "../lib/group-by";
import { sumOf } from "../lib/numbers";
import type { Order } from "../order/order";
import { findSingleSellerBuyers, type SingleSellerBuyers } from "../order/single-seller-buyers";
import type { SellerBalance } from "./seller-balance";

/**
 * Buyers with a Zemora coupon who buy from one seller only, and the total of the coupons. A sign
 * of fake orders.
 */
export type CouponAbuse = SingleSellerBuyers & { couponsBdt: number };

/** Sellers whose open balance comes mostly from such buyers. */
export function findCouponAbuse(
  owed: readonly SellerBalance[],
  orders: readonly Order[],
): CouponAbuse[] {
  const byBuyer = groupBy(orders, ({ buyerId }) => buyerId);
  const orderOf = new Map(orders.map((order) => [order.id, order]));
  return owed.flatMap(({ sellerId, unpaidOrders }) => {
    const withCoupon = unpaidOrders
      .flatMap(({ id }) => orderOf.get(id) ?? [])
      .filter(({ zemoraDiscountBdt }) => zemoraDiscountBdt > 0);
    const buyers = new Set(withCoupon.map(({ buyerId }) => buyerId));
    const found = findSingleSellerBuyers(
      [...buyers].flatMap((buyerId) => byBuyer.get(buyerId) ?? []),
    );
    const couponsBdt = sumOf(withCoupon, ({ zemoraDiscountBdt }) => zemoraDiscountBdt);
    const areMost = withCoupon.length > unpaidOrders.length / 2;
    return areMost && found?.sellerId === sellerId ? [{ ...found, couponsBdt }] : [];
  });
}
