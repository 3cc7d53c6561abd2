/*
 * Gathers what the coupon rules work with: the codes that were sent, the coupons in the store and
 * a buyer's earlier uses.
 */
import { asList, asText, asTexts } from "../../src/lib/records";
import { type Coupon, normalizeCouponCode, toCoupon } from "../../src/shop/coupon";
import { type CouponContext, MAX_COUPON_CODES } from "../../src/shop/coupon-rules";
import type { Store } from "../store";

/**
 * Empty codes go before the cut, so they don't take up places among the `MAX_COUPON_CODES`.
 * Duplicates stay.
 */
export const readCodes = (sent: unknown): string[] =>
  asTexts(sent).map(normalizeCouponCode).filter(Boolean).slice(0, MAX_COUPON_CODES);

export const storedCoupons = ({ find }: Pick<Store, "find">): Coupon[] =>
  find({ collection: "v4Coupons" }).map(({ id, data }) => toCoupon(id, data));

/** Counts the checkouts in which a buyer has used a coupon; those that were cancelled don't count. */
export function couponContext(
  { find }: Pick<Store, "find">,
  buyerId: string | null,
  now: number,
): CouponContext {
  const orders = buyerId
    ? find({
        collection: "v4Orders",
        where: [{ field: "buyerId", op: "==", value: buyerId }],
      }).filter(({ data }) => data.status !== "cancelled")
    : [];
  return {
    now,
    // One checkout can leave several orders with the same `checkoutGroupId`, and the set counts
    // them once: three orders from two checkouts give 2. Without a buyer the result is 0.
    usesByBuyer: ({ id }) =>
      new Set(
        orders
          .filter(({ data }) => asList(data.couponIds).includes(id))
          .map((order) => asText(order.data.checkoutGroupId)),
      ).size,
  };
}
