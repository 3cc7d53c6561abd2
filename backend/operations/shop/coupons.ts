import { presentCategory } from "../../../src/base/departments";
import { asList, asText, asTexts } from "../../../src/lib/records";
import { MINUTE_MS } from "../../../src/lib/time";
import { type Coupon, normalizeCouponCode, toCoupon } from "../../../src/shop/coupon";
import { type CouponContext, MAX_COUPON_CODES } from "../../../src/shop/coupon-rules";
import { reject } from "../../errors";
import type { Filter } from "../../platform/query";
import { createRateLimit } from "../../rate-limits";
import type { Store } from "../../store";
import { findByKey, phoneKey } from "../order/tracking-keys";

/** Some codes are secret, and short ones are easy to guess. */
const wrongCodes = createRateLimit(60, 15 * MINUTE_MS);

/** Reads the entered codes. `who` is the buyer's id or, for a visitor, their network address. */
export function readCodes(
  sent: unknown,
  coupons: readonly Coupon[],
  who: string,
  now: number,
): string[] {
  const codes = asTexts(sent).map(normalizeCouponCode).filter(Boolean).slice(0, MAX_COUPON_CODES);
  if (codes.length > 0 && wrongCodes.isReached(who, now)) {
    reject("resource-exhausted", {
      en: "These were a lot of wrong coupon codes. Please wait 15 minutes and try again.",
      bn: "অল্প সময়ে অনেকগুলো ভুল কুপন কোড দেওয়া হয়েছে। ১৫ মিনিট পরে আবার চেষ্টা করুন।",
    });
  }
  for (const entered of codes) {
    if (!coupons.some(({ code }) => code === entered)) wrongCodes.count(who, now);
  }
  return codes;
}

export const storedCoupons = ({ find }: Pick<Store, "find">): Coupon[] =>
  find({ collection: "v4Coupons" }).map(({ id, data }) => {
    const coupon = toCoupon(id, data);
    return { ...coupon, categories: coupon.categories?.map(presentCategory) };
  });

/** The phone number to which a buyer's next order probably goes. */
function usualPhone({ find }: Pick<Store, "find">, who: string): string {
  const where: Filter[] = [
    { field: "userId", op: "==", value: who },
    { field: "isDefault", op: "==", value: true },
  ];
  return asText(find({ collection: "v4Addresses", where })[0]?.data.phone);
}

/**
 * Counts a buyer's checkouts with each coupon, without cancelled ones. Those of other accounts with
 * the same phone number count too.
 */
export function couponContext(
  store: Store,
  who: string,
  now: number,
  phone = usualPhone(store, who),
): CouponContext {
  const orders = [
    ...store.find({
      collection: "v4Orders",
      where: [{ field: "buyerId", op: "==", value: who }],
    }),
    ...findByKey(store, phoneKey(phone)),
  ].filter(({ data }) => data.status !== "cancelled");
  return {
    now,
    usesByBuyer: ({ id }) =>
      new Set(
        orders
          .filter(({ data }) => asList(data.couponIds).includes(id))
          .map((order) => asText(order.data.checkoutGroupId)),
      ).size,
  };
}
