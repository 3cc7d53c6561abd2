import { flag, oneOf, type ReadBy, record, text, texts } from "../../lib/record-table";
import type { Bilingual } from "../../lib/sentence";
import { endOfDhakaDay } from "../../lib/time";
import type { CouponScope } from "../coupon";
import { type CouponInput, kindProblem, limitProblem, parseLimit } from "../coupon-input";

/** The form for a new coupon. Numbers are stored as typed. */
export const COUPON_FORM = record({
  /** What the coupon applies to. */
  kind: oneOf("all", "category", "bundle"),
  code: text(),
  title: text(),
  discountType: oneOf("percent", "fixed"),
  value: text(),
  maxDiscountBdt: text(),
  minSubtotalBdt: text(),
  minQuantity: text(),
  categories: texts,
  usageLimit: text(),
  perUserLimit: text(),
  /** The last day, as "YYYY-MM-DD". */
  expires: text(),
  isPublic: flag,
});

export type CouponForm = ReadBy<typeof COUPON_FORM>;

export type CouponKind = CouponForm["kind"];

export const EMPTY_COUPON_FORM: CouponForm = {
  kind: "all",
  code: "",
  title: "",
  discountType: "percent",
  value: "",
  maxDiscountBdt: "",
  minSubtotalBdt: "",
  minQuantity: "3",
  categories: [],
  usageLimit: "",
  perUserLimit: "1",
  expires: "",
  isPublic: true,
};

const SCOPES: Record<CouponKind, CouponScope> = {
  all: "platform",
  category: "category",
  bundle: "bundle",
};

export const readCouponForm = (form: CouponForm): CouponInput => {
  const { kind, code, title, discountType, categories, expires, isPublic } = form;
  return {
    code,
    title,
    discountType,
    isPublic,
    scope: SCOPES[kind],
    value: parseLimit(form.value) ?? 0,
    minSubtotalBdt: parseLimit(form.minSubtotalBdt) ?? 0,
    maxDiscountBdt: discountType === "percent" ? parseLimit(form.maxDiscountBdt) : undefined,
    minQuantity: kind === "bundle" ? parseLimit(form.minQuantity) : undefined,
    categories: kind === "category" ? categories : undefined,
    usageLimit: parseLimit(form.usageLimit),
    perUserLimit: parseLimit(form.perUserLimit),
    expiresAtMs: expires ? endOfDhakaDay(expires) : undefined,
  };
};

/** A problem found before sending the form; null when there is none. */
export function formProblem(input: CouponInput, isOfStore: boolean): Bilingual | null {
  if (!(input.value > 0))
    return { en: "Enter a discount greater than 0.", bn: "0-র বেশি ছাড় লিখুন।" };
  // A store's coupons are all stored with the scope "store", so only the form knows the selected
  // kind.
  const problem = isOfStore && kindProblem(input);
  if (problem) return problem;
  const isMistyped = Object.values(input).some((value) => Number.isNaN(value));
  return isMistyped
    ? { en: "Type amounts and limits in digits.", bn: "টাকা ও সংখ্যার ঘরে শুধু সংখ্যা লিখুন।" }
    : limitProblem(input);
}
