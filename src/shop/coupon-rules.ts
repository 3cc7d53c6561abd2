/*
 * Decides which coupon codes a cart can use and how much they take off. chooseCoupons finds a
 * coupon for the entered codes, puts stores' coupons before Zemora's and redeems them one by one
 * on the prices that the earlier ones left. previewCoupons hands the result to offersFor, which
 * prices further public coupons on top of it. Both use the same checks, so offers and refusals
 * give the same reasons. Nothing is stored here: coupons, cart, time and the buyer's earlier uses
 * come from the caller.
 */
import { formatTaka, roundHalfUp } from "../lib/money";
import { sumOf } from "../lib/numbers";
import type { Sentence } from "../lib/sentence";
import { splitByWeights } from "../lib/split-by-weights";
import { counted } from "../lib/words";
import { type Coupon, type CouponTerms, hasCouponEnded } from "./coupon";
import type { AppliedCoupon, CouponOffer, CouponPreview } from "./operations";

/**
 * Codes beyond this number are dropped without a reason.
 */
export const MAX_COUPON_CODES = 5;

/** The fields of a cart line that coupons depend on. */
export type CouponLine = {
  sellerId: string;
  /** The buyer is also the seller, so Zemora's coupons don't apply. */
  isOwn?: boolean;
  /** The department's name. */
  category: string;
  quantity: number;
  subtotalBdt: number;
};

export type CouponUse = {
  coupon: Coupon;
  discountBdt: number;
  /** The discount on each line, in the lines' sequence. */
  shares: number[];
};

/**
 * An entered code ends up in one of the two lists, unless it is repeated or beyond
 * MAX_COUPON_CODES.
 */
export type CouponChoice = { used: CouponUse[]; rejected: { code: string; reason: Sentence }[] };

export type CouponContext = {
  now: number;
  /** How many of the buyer's orders used the coupon. */
  usesByBuyer: (coupon: Coupon) => number;
};

/**
 * A store's coupon fits lines of that store, even the buyer's own. Missing or empty categories
 * mean no limit.
 */
const isForLine = ({ sellerId, categories }: Coupon, line: CouponLine): boolean =>
  (sellerId === null ? !line.isOwn : sellerId === line.sellerId) &&
  (!categories?.length || categories.includes(line.category));

/** Why the coupon has ended, for everybody or for this buyer. */
function endedReason(coupon: Coupon, { now, usesByBuyer }: CouponContext): Sentence | null {
  const { active, usageLimit, usedCount, perUserLimit } = coupon;
  if (!active) return { en: "This coupon is not available any more.", bn: "এই কুপনটি আর চালু নেই।" };
  // A coupon is still valid at the exact moment of expiresAtMs.
  if (hasCouponEnded(coupon, now))
    return { en: "This coupon has expired.", bn: "এই কুপনের মেয়াদ শেষ।" };
  // No limit, or one of zero, means unlimited.
  if (usageLimit && usedCount >= usageLimit)
    return { en: "This coupon has been used up.", bn: "দুঃখিত, এই কুপনটি শেষ হয়ে গেছে।" };
  if (perUserLimit && usesByBuyer(coupon) >= perUserLimit)
    return { en: "You have already used this coupon.", bn: "এই কুপনটি আপনি আগেই ব্যবহার করেছেন।" };
  return null;
}

/** The condition that the cart doesn't meet yet. */
function unmetCondition(coupon: Coupon, lines: readonly CouponLine[]): Sentence | null {
  const { minQuantity = 0, minSubtotalBdt = 0 } = coupon;
  // The minimums count only lines that the coupon is for, at prices before any discount.
  const own = lines.filter((line) => isForLine(coupon, line));
  // When isOwn alone keeps the coupon from fitting, the buyer is told so. This can only happen
  // with Zemora's coupons.
  if (own.length === 0 && lines.some((line) => isForLine(coupon, { ...line, isOwn: false })))
    return {
      en: "It is not for goods of a seller with your own phone number or address. Is that a mistake? Write to us.",
      bn: "বিক্রেতার আর আপনার ফোন নম্বর বা ঠিকানা একই হলে এই কুপন চলে না। ভুল মনে হলে আমাদের লিখুন।",
    };
  if (own.length === 0)
    return { en: "It is not for the items in your cart.", bn: "আপনার কার্টের পণ্যে এই কুপন চলে না।" };
  const pieces = minQuantity - sumOf(own, ({ quantity }) => quantity);
  if (pieces > 0)
    return {
      en: `Add ${counted(pieces, "more item")} to use it.`,
      bn: `কুপনটি পেতে আরও ${pieces}টি পণ্য যোগ করুন।`,
    };
  const amount = minSubtotalBdt - sumOf(own, ({ subtotalBdt }) => subtotalBdt);
  return amount > 0
    ? {
        en: `Add items for ${formatTaka(amount)} more to use it.`,
        bn: `কুপনটি পেতে আরও ${formatTaka(amount)}-এর পণ্য যোগ করুন।`,
      }
    : null;
}

function discountOn(amountBdt: number, coupon: CouponTerms): number {
  // The cap holds for percentages only; a fixed value ignores it.
  const { discountType, value, maxDiscountBdt = Number.POSITIVE_INFINITY } = coupon;
  const discount =
    discountType === "percent" ? Math.min((amountBdt * value) / 100, maxDiscountBdt) : value;
  // Rounding comes before the limit, so it can't push the discount above the price. 50% of ৳3,500
  // with a cap of ৳7 gives ৳7; a fixed ৳9,000 on ৳1,500 gives ৳1,500.
  return Math.min(amountBdt, roundHalfUp(discount));
}

const isOfService = ({ sellerId }: Coupon): boolean => sellerId === null;

/** An order can use one coupon from Zemora and one from each seller. */
const conflictWith = (coupon: Coupon, used: readonly CouponUse[]): Sentence | null => {
  // Null equals null here, so Zemora's coupons exclude each other just as those of one store do.
  if (!used.some((use) => use.coupon.sellerId === coupon.sellerId)) return null;
  return isOfService(coupon)
    ? { en: "You can use one Zemora coupon per order.", bn: "এক অর্ডারে Zemora-র একটি কুপনই চলে।" }
    : { en: "You can use one coupon per store.", bn: "এক শপে একটি কুপনই চলে।" };
};

/** The price of each line after the coupons used so far. */
const remainders = (lines: readonly CouponLine[], used: readonly CouponUse[]): number[] =>
  lines.map(({ subtotalBdt }, at) => subtotalBdt - sumOf(used, ({ shares }) => shares[at] ?? 0));

function redeem(
  coupon: Coupon,
  lines: readonly CouponLine[],
  used: readonly CouponUse[],
): CouponUse {
  // A line that the coupon isn't for weighs nothing and gets no share. If stores' coupons took
  // ৳1,500 off a cart of ৳3,500, Zemora's 10% is worked out on ৳2,000 and gives ৳200.
  const weights = remainders(lines, used).map((amount, at) =>
    isForLine(coupon, lines[at] as CouponLine) ? amount : 0,
  );
  const amountBdt = sumOf(weights, (weight) => weight);
  const discountBdt = discountOn(amountBdt, coupon);
  return { coupon, discountBdt, shares: splitByWeights(discountBdt, weights) };
}

/**
 * Applies the entered codes. Stores' coupons come first; Zemora's applies to the reduced price.
 * When several coupons share a code, the one with the largest discount is used.
 */
export function chooseCoupons(
  codes: readonly string[],
  coupons: readonly Coupon[],
  lines: readonly CouponLine[],
  context: CouponContext,
): CouponChoice {
  const problemOf = (coupon: Coupon) =>
    endedReason(coupon, context) ?? unmetCondition(coupon, lines);
  // Compared on full prices, as no coupon has been redeemed yet.
  const savingOf = (coupon: Coupon) => redeem(coupon, lines, []).discountBdt;
  // Repeated codes go first, so they neither use up places nor conflict with themselves.
  const entered = [...new Set(codes)].slice(0, MAX_COUPON_CODES).map((code) => {
    const named = coupons.filter((coupon) => coupon.code === code);
    // The sort is stable: among equal savings, the coupon listed first is taken.
    const [best] = named
      .filter((coupon) => !problemOf(coupon))
      .toSorted((a, b) => savingOf(b) - savingOf(a));
    // When none can be used, one that fits the cart gives a more helpful reason than one of
    // another store.
    const fitting = named.find((coupon) => lines.some((line) => isForLine(coupon, line)));
    return { code, coupon: best ?? fitting ?? named[0] };
  });

  const used: CouponUse[] = [];
  const rejected: CouponChoice["rejected"] = [];
  // The entered sequence holds within each group. Unknown codes have no coupon, so they sort with
  // the stores' ones.
  const storesFirst = entered.toSorted(
    (a, b) => Number(a.coupon?.sellerId === null) - Number(b.coupon?.sellerId === null),
  );
  // The sequence matters: the first usable coupon of a store wins, and redeem needs the earlier
  // ones in used to know the remaining prices.
  for (const { code, coupon } of storesFirst) {
    const reason = coupon
      ? (problemOf(coupon) ?? conflictWith(coupon, used))
      : { en: "There is no such coupon.", bn: "এই কোডে কোনো কুপন নেই।" };
    if (!coupon || reason) rejected.push({ code, reason: reason ?? "" });
    else used.push(redeem(coupon, lines, used));
  }
  return { used, rejected };
}

/** The total discounts, by who pays for them. */
export const discountsOf = (
  used: readonly CouponUse[],
): { sellerDiscountBdt: number; zemoraDiscountBdt: number } => {
  const paidBy = (service: boolean) =>
    sumOf(
      used.filter(({ coupon }) => isOfService(coupon) === service),
      ({ discountBdt }) => discountBdt,
    );
  return { sellerDiscountBdt: paidBy(false), zemoraDiscountBdt: paidBy(true) };
};

/**
 * Picks the fields by name, so that others, such as usedCount and usageLimit, don't get into an
 * offer.
 */
const termsOf = ({
  discountType,
  value,
  maxDiscountBdt,
  minQuantity,
  minSubtotalBdt,
  categories,
  expiresAtMs,
}: Coupon): CouponTerms => ({
  discountType,
  value,
  maxDiscountBdt,
  minQuantity,
  minSubtotalBdt,
  categories,
  expiresAtMs,
});

const appliedCoupon = ({ coupon, discountBdt }: CouponUse): AppliedCoupon => {
  const { code, scope, title, discountType, value, maxDiscountBdt } = coupon;
  return { code, scope, title, discountBdt, discountType, value, maxDiscountBdt };
};

/** The public coupons that apply to the cart, best ones first. */
function offersFor(
  coupons: readonly Coupon[],
  lines: readonly CouponLine[],
  used: readonly CouponUse[],
  context: CouponContext,
): CouponOffer[] {
  // Coupons with an unmet condition stay in, since the reason tells the buyer what to add. A code
  // in use also hides other coupons with that code.
  const isOffered = (coupon: Coupon) =>
    coupon.isPublic &&
    !endedReason(coupon, context) &&
    !used.some((use) => use.coupon.code === coupon.code) &&
    lines.some((line) => isForLine(coupon, line));
  return coupons
    .filter(isOffered)
    .map((coupon) => {
      const { code, scope, sellerId, title } = coupon;
      const reason = unmetCondition(coupon, lines) ?? conflictWith(coupon, used) ?? "";
      // The saving is worked out on prices after the used coupons, even if the offer isn't
      // eligible yet.
      return {
        code,
        scope,
        sellerId,
        title,
        ...termsOf(coupon),
        eligible: !reason,
        potentialDiscountBdt: redeem(coupon, lines, used).discountBdt,
        reason,
      };
    })
    .sort(
      (a, b) =>
        Number(b.eligible) - Number(a.eligible) || b.potentialDiscountBdt - a.potentialDiscountBdt,
    );
}

/** The effect of entered codes on a cart, and further offers for it. */
export function previewCoupons(
  codes: readonly string[],
  coupons: readonly Coupon[],
  lines: readonly CouponLine[],
  context: CouponContext,
): CouponPreview {
  const { used, rejected } = chooseCoupons(codes, coupons, lines, context);
  return {
    applied: used.map(appliedCoupon),
    available: offersFor(coupons, lines, used, context),
    rejected,
    ...discountsOf(used),
  };
}
