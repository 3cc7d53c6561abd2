import { groupBy } from "../lib/group-by";
import { sumOf } from "../lib/numbers";
import type { Order } from "../order/order";
import { mainSellerOf, type SingleSellerBuyers } from "../order/single-seller-buyers";
import type { SellerBalance } from "./seller-balance";

/**
 * Buyers with a Zemora coupon whose money goes to one seller, and the total of the coupons. A sign
 * of fake orders.
 */
export type CouponAbuse = SingleSellerBuyers & { couponsBdt: number };

/** Staff are asked to look when this many buyers, or this loss for Zemora, come together. */
const LEAST_BUYERS = 5;
const LEAST_LOSS_BDT = 1_000;

/** Sellers whose open balance contains Zemora's coupons of such buyers. */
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
    const suspicious = [...groupBy(withCoupon, ({ buyerId }) => buyerId)].filter(
      ([buyerId]) => mainSellerOf(byBuyer.get(buyerId) ?? []) === sellerId,
    );
    const theirs = suspicious.flatMap(([, own]) => own);
    const couponsBdt = sumOf(theirs, ({ zemoraDiscountBdt }) => zemoraDiscountBdt);
    const lossBdt = couponsBdt - sumOf(theirs, ({ zemoraFeeBdt }) => zemoraFeeBdt);
    const { length: customers } = suspicious;
    return customers >= LEAST_BUYERS || lossBdt >= LEAST_LOSS_BDT
      ? [{ sellerId, customers, couponsBdt }]
      : [];
  });
}
