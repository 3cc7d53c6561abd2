/*
 * Works out what a coupon takes off the fees of an order from Japan. It runs chooseCoupons twice
 * with the same context: on the full prices to test the coupon's conditions, then on the fees to
 * get the discount. The result of the second run is returned, or a refusal with a reason for the
 * customer.
 */
import { type Result, refuse } from "../../../src/lib/result";
import type { JapanCouponLine } from "../../../src/picks/operations";
import type { Coupon } from "../../../src/shop/coupon";
import { type CouponUse, chooseCoupons } from "../../../src/shop/coupon-rules";
import type { Store } from "../../store";
import { couponContext, readCodes, storedCoupons } from "../shop/coupons";

/**
 * Coupons for a category are left out because the lines built below carry no category to match.
 */
const worksForJapan = ({ sellerId, scope }: Coupon): boolean =>
  sellerId === null && scope !== "category";

/** Applies one of Zemora's coupons to the fees of an order from Japan. */
export function applyJapanCoupon(
  store: Store,
  sentCode: unknown,
  lines: readonly JapanCouponLine[],
  who: string,
  now: number,
  phone?: string,
): Result<CouponUse> {
  const stored = storedCoupons(store);
  const codes = readCodes([sentCode], stored, who, now);
  const named = stored.filter(({ code }) => codes.includes(code));
  const coupons = named.filter(worksForJapan);
  // An unknown code leaves named empty, so it passes here and gets its reason from chooseCoupons.
  if (named.length > 0 && coupons.length === 0) {
    return refuse({ en: "This coupon works in Zem Shop only.", bn: "এই কুপন শুধু Zem Shop-এ চলে।" });
  }
  const lineOf = (subtotalBdt: number, quantity: number) => ({
    sellerId: "",
    category: "",
    quantity,
    subtotalBdt,
  });
  const context = couponContext(store, who, now, phone);

  // The minimum order value counts the whole price, but the discount applies only to the fee.
  const prices = lines.map(({ payBdt, quantity }) => lineOf(payBdt, quantity));
  const { used, rejected } = chooseCoupons(codes, coupons, prices, context);
  const [chosen] = used;
  if (!chosen)
    return refuse(rejected[0]?.reason ?? { en: "Enter a coupon code.", bn: "কুপন কোড লিখুন।" });
  const fees = lines.map(({ feeBdt, payBdt, quantity }) =>
    lineOf(Math.min(feeBdt, payBdt), quantity),
  );
  // The first run has tested the minimum already. A fee of 850 would fail a minimum of 2,000
  // although the price of 10,325 meets it.
  const unconditional = { ...chosen.coupon, minSubtotalBdt: undefined };
  const [use] = chooseCoupons(codes, [unconditional], fees, context).used;
  return use
    ? { ok: true, data: use }
    : refuse({
        en: "There is no fee that it could reduce.",
        bn: "এই অর্ডারে ছাড় দেওয়ার মতো কোনো ফি নেই।",
      });
}
