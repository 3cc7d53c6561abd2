/*
 * Turns what is typed about a coupon into checked values, for a new coupon and for a later change.
 * newCoupon normalises the input and builds the stored fields before problemOf judges them, so the
 * checks see what would be kept. For changes, readCouponTexts turns the form's texts into an
 * update that updateProblem judges. Mistyped numbers travel as NaN from parseLimit to the checks,
 * where comparisons such as !(value > 0) refuse them.
 */
import { contactProblem } from "../base/contact-details";
import { parseDecimal } from "../lib/numbers";
import { type Refusal, refuse } from "../lib/result";
import type { Bilingual } from "../lib/sentence";
import { dhakaDayKey, endOfDhakaDay } from "../lib/time";
import { cutText } from "../lib/words";
import { type Coupon, type CouponScope, type CouponTerms, normalizeCouponCode } from "./coupon";

/**
 * newCoupon cuts longer titles to this length. The title fields in CouponFields and CouponEditor
 * also stop at 80, so change these numbers together.
 */
const LONGEST_TITLE = 80;

/** An empty field means no limit; anything else must be a number. */
export const parseLimit = (typed: string): number | undefined =>
  typed.trim() === "" ? undefined : (parseDecimal(typed) ?? Number.NaN);

/** The input for a new coupon. */
export type CouponInput = CouponTerms &
  Pick<Coupon, "code" | "usageLimit" | "perUserLimit"> &
  Partial<Pick<Coupon, "title" | "scope" | "isPublic">>;

/**
 * Trims before cutting, so outer spaces don't use up the 80 characters. A missing title is treated
 * as an empty one.
 */
export const couponTitle = (title = ""): string => cutText(title.trim(), LONGEST_TITLE);

/**
 * A store's coupons always have the scope "store"; categories and quantities only add conditions.
 */
function scopeOf(sellerId: string | null, { scope }: CouponInput): CouponScope {
  // The owner decides first: whatever scope a seller's input names is dropped here, so kindProblem
  // finds nothing to require when it later gets the stored fields.
  if (sellerId) return "seller";
  return scope && scope !== "seller" ? scope : "platform";
}

type Stored = Omit<Coupon, "id" | "createdAt" | "expiresAtMs">;

/** A missing condition that the coupon's kind requires; null when it is complete. */
export function kindProblem({
  scope,
  categories = [],
  minQuantity = 0,
}: Pick<CouponInput, "scope" | "categories" | "minQuantity">): Bilingual | null {
  if (scope === "category" && categories.length === 0)
    return { en: "Pick at least one category.", bn: "অন্তত একটি ক্যাটাগরি বেছে নিন।" };
  // The negated comparison refuses NaN too: 1 and NaN give a problem, 2 gives null.
  const isSingle = scope === "bundle" && !(minQuantity >= 2);
  return isSingle
    ? { en: "A bundle coupon needs at least 2 items.", bn: "একসাথে কেনার কুপনে অন্তত 2টি পণ্য লাগে।" }
    : null;
}

/**
 * Expects fields that newCoupon has already normalised. The order decides which message is shown
 * when several things are wrong: code, kind, contact details, then value.
 */
function problemOf(coupon: Stored): Bilingual | null {
  const { code, value, discountType, sellerId, title } = coupon;
  if (!code) return { en: "Enter a coupon code.", bn: "কুপনের কোড লিখুন।" };
  if (!/^[A-Z0-9_-]{2,32}$/.test(code))
    return {
      en: "Use 2–32 letters, numbers, - or _ for the code.",
      bn: "কোডে 2–32টি ইংরেজি অক্ষর, সংখ্যা, - বা _ দিন।",
    };
  const problem = kindProblem(coupon);
  if (problem) return problem;
  // Only a seller's coupon is checked for contact details; a null sellerId skips the call. Title
  // and code go in as one text, parted by a line break.
  const contact = sellerId && contactProblem(`${title}\n${code}`);
  if (contact) return contact;
  if (!(Number.isFinite(value) && value > 0))
    return { en: "Enter a discount value greater than 0.", bn: "0-র বেশি ছাড় লিখুন।" };
  return discountType === "percent" && value > 100
    ? { en: "A percent discount cannot exceed 100.", bn: "ছাড় 100%-এর বেশি হতে পারে না।" }
    : null;
}

/** The stored fields of a new coupon, without its id and times. Unused limits are left out. */
export function newCoupon(
  sellerId: string | null,
  input: CouponInput,
): { ok: true; fields: Stored } | Refusal {
  const { discountType, value, minSubtotalBdt = 0, maxDiscountBdt, usageLimit, categories } = input;
  // Rounds down before the check, so 2.9 items become 2 and pass for a bundle, while 1.9 become 1
  // and fail. Results of 0 or less, and NaN, fail the > 0 test below and are left out.
  const minQuantity = Math.floor(input.minQuantity ?? 0);
  const perUserLimit = Math.floor(input.perUserLimit ?? 0);
  const fields: Stored = {
    sellerId,
    code: normalizeCouponCode(input.code),
    scope: scopeOf(sellerId, input),
    title: couponTitle(input.title),
    discountType,
    value,
    minSubtotalBdt,
    ...(maxDiscountBdt && { maxDiscountBdt }),
    ...(usageLimit && { usageLimit }),
    ...(categories?.length && { categories }),
    ...(minQuantity > 0 && { minQuantity }),
    ...(perUserLimit > 0 && { perUserLimit }),
    isPublic: input.isPublic === true,
    active: true,
    usedCount: 0,
  };
  const problem = problemOf(fields);
  return problem ? refuse(problem) : { ok: true, fields };
}

/** The fields that can be changed later; null removes a limit. */
export type CouponUpdate = {
  title: string;
  value: number;
  minSubtotalBdt: number;
  maxDiscountBdt: number | null;
  usageLimit: number | null;
  perUserLimit: number | null;
  expiresAtMs: number | null;
};

/** The changeable fields as texts for the form; an empty text means no limit. */
export const textsOfCoupon = (coupon: Coupon) => ({
  title: coupon.title,
  value: String(coupon.value),
  maxDiscountBdt: String(coupon.maxDiscountBdt ?? ""),
  minSubtotalBdt: String(coupon.minSubtotalBdt ?? 0),
  usageLimit: String(coupon.usageLimit ?? ""),
  perUserLimit: String(coupon.perUserLimit ?? ""),
  /** The last day, as "YYYY-MM-DD". */
  expires: coupon.expiresAtMs ? dhakaDayKey(coupon.expiresAtMs) : "",
});

export type CouponTexts = ReturnType<typeof textsOfCoupon>;

/**
 * Only an empty text reaches the ?? defaults: an empty value becomes 0, which updateProblem
 * refuses, and an empty limit becomes null. NaN passes through ??, so a mistyped limit stays
 * visible to limitProblem instead of turning into "no limit".
 */
export const readCouponTexts = ({ title, expires, ...figures }: CouponTexts): CouponUpdate => ({
  title,
  value: parseLimit(figures.value) ?? 0,
  minSubtotalBdt: parseLimit(figures.minSubtotalBdt) ?? 0,
  maxDiscountBdt: parseLimit(figures.maxDiscountBdt) ?? null,
  usageLimit: parseLimit(figures.usageLimit) ?? null,
  perUserLimit: parseLimit(figures.perUserLimit) ?? null,
  expiresAtMs: expires ? endOfDhakaDay(expires) : null,
});

type Limits = Partial<
  Pick<CouponUpdate, "minSubtotalBdt" | "maxDiscountBdt" | "usageLimit" | "perUserLimit">
>;

const isWholeFrom = (least: number, value: number): boolean =>
  Number.isInteger(value) && value >= least;

/** The problem with a coupon's limits; null when they are valid. */
export function limitProblem(limits: Limits, usedCount = 0): Bilingual | null {
  const { usageLimit, perUserLimit, minSubtotalBdt = 0, maxDiscountBdt } = limits;
  // The total may not drop below the uses already counted: after 5 uses, 4 is refused and 5 is
  // accepted. With no uses the least is 1.
  const leastUses = Math.max(1, usedCount);
  // The loose != null lets both undefined from a new coupon and null from an update mean no limit.
  if (usageLimit != null && !isWholeFrom(leastUses, usageLimit)) {
    return {
      en: `Total uses must be a whole number, at least ${leastUses} (already used).`,
      bn: `মোট কতবার চলবে, পূর্ণ সংখ্যায় লিখুন, অন্তত ${leastUses} (এ পর্যন্ত যতবার চলেছে)।`,
    };
  }
  if (perUserLimit != null && !isWholeFrom(1, perUserLimit)) {
    return { en: "Uses per customer must be 1 or more.", bn: "একজন কতবার পাবেন, 1 বা বেশি লিখুন।" };
  }
  if (!(minSubtotalBdt >= 0))
    return { en: "Minimum spend can’t be negative.", bn: "সর্বনিম্ন অর্ডার 0-র কম হতে পারে না।" };
  if (maxDiscountBdt != null && !(maxDiscountBdt > 0)) {
    return {
      en: "Max discount must be more than 0, or empty.",
      bn: "সর্বোচ্চ ছাড় 0-র বেশি লিখুন, বা খালি রাখুন।",
    };
  }
  return null;
}

/**
 * Takes the discount type from the saved coupon, because an update has no field for it.
 */
export function updateProblem(
  { discountType, usedCount }: Pick<Coupon, "discountType" | "usedCount">,
  update: CouponUpdate,
): Bilingual | null {
  const { value } = update;
  if (!(Number.isFinite(value) && value > 0))
    return { en: "Enter a discount greater than 0.", bn: "0-র বেশি ছাড় লিখুন।" };
  if (discountType === "percent" && value > 100)
    return { en: "A percent discount cannot exceed 100.", bn: "ছাড় 100%-এর বেশি হতে পারে না।" };
  return limitProblem(update, usedCount);
}
