import { asNumber, asText, asTexts } from "../lib/records";
import { toMillis } from "../lib/time";

export const COUPON_SCOPE_LABELS = {
  seller: "Store coupon",
  platform: "Zemora shop coupon",
  category: "Category coupon",
  bundle: "Bundle coupon",
};

export type CouponScope = keyof typeof COUPON_SCOPE_LABELS;

/** What a coupon takes off, and under which conditions. */
export type CouponTerms = {
  discountType: "percent" | "fixed";
  /** Percent or Taka. */
  value: number;
  /** Most that a percentage takes off. */
  maxDiscountBdt?: number;
  minQuantity?: number;
  minSubtotalBdt?: number;
  /** Names of the departments it is limited to. */
  categories?: string[];
  expiresAtMs?: number;
};

/** A discount that buyers get for a code, `v4Coupons/{id}`. */
export type Coupon = CouponTerms & {
  id: string;
  /** Whose goods it is for, and who pays it; null for a coupon of the service. */
  sellerId: string | null;
  code: string;
  title: string;
  scope: CouponScope;
  /** Shown at the checkout; else only those who know the code can use it. */
  isPublic: boolean;
  active: boolean;
  usedCount: number;
  usageLimit?: number;
  perUserLimit?: number;
  createdAt: number;
};

/** Codes are typed in any case and with blanks in them. */
export const normalizeCouponCode = (typed: string): string =>
  typed.replace(/\s/g, "").toUpperCase();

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
