import { latinDigits } from "../lib/numbers";
import { asNumber, asText, asTexts } from "../lib/records";
import { toMillis } from "../lib/time";

export const COUPON_SCOPE_LABELS = {
  seller: { en: "Store coupon", bn: "শপের কুপন" },
  platform: { en: "Zemora shop coupon", bn: "Zemora-র কুপন" },
  category: { en: "Category coupon", bn: "ক্যাটাগরির কুপন" },
  bundle: { en: "Bundle coupon", bn: "একসাথে কেনার কুপন" },
};

export type CouponScope = keyof typeof COUPON_SCOPE_LABELS;

/** The discount of a coupon and its conditions. */
export type CouponTerms = {
  discountType: "percent" | "fixed";
  /** In percent or Taka. */
  value: number;
  /** The maximum discount of a percentage. */
  maxDiscountBdt?: number;
  minQuantity?: number;
  minSubtotalBdt?: number;
  /** The names of the departments that the coupon is limited to. */
  categories?: string[];
  expiresAtMs?: number;
};

/** A discount code, `v4Coupons/{id}`. */
export type Coupon = CouponTerms & {
  id: string;
  /** The seller whose goods it applies to, and who pays for it; null for Zemora's coupons. */
  sellerId: string | null;
  code: string;
  title: string;
  scope: CouponScope;
  /** Offered at the checkout. Otherwise buyers need to know the code. */
  isPublic: boolean;
  active: boolean;
  usedCount: number;
  usageLimit?: number;
  perUserLimit?: number;
  createdAt: number;
};

/** True when the last day is over. */
export const hasCouponEnded = ({ expiresAtMs }: Pick<Coupon, "expiresAtMs">, now: number) =>
  now > (expiresAtMs ?? Number.POSITIVE_INFINITY);

/** Ignores case, spaces and the script of digits. */
export const normalizeCouponCode = (typed: string): string =>
  latinDigits(typed).replace(/\s/g, "").toUpperCase();

const positive = (value: unknown): number | undefined => Math.max(0, asNumber(value)) || undefined;

export const toCoupon = (id: string, data: Record<string, unknown>): Coupon => ({
  id,
  sellerId: asText(data.sellerId) || null,
  code: asText(data.code),
  title: asText(data.title),
  scope: data.scope as CouponScope,
  discountType: data.discountType === "percent" ? "percent" : "fixed",
  value: positive(data.value) ?? 0,
  maxDiscountBdt: positive(data.maxDiscountBdt),
  minQuantity: positive(data.minQuantity),
  minSubtotalBdt: positive(data.minSubtotalBdt),
  categories: asTexts(data.categories),
  expiresAtMs: toMillis(data.expiresAt) || undefined,
  isPublic: data.isPublic === true,
  active: data.active === true,
  usedCount: asNumber(data.usedCount),
  usageLimit: positive(data.usageLimit),
  perUserLimit: positive(data.perUserLimit),
  createdAt: toMillis(data.createdAt),
});
