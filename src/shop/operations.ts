import type { Refusal } from "../lib/result";
import type { Sentence } from "../lib/sentence";
import type { PaymentMethod } from "../order/payment-methods";
import type { CouponScope, CouponTerms } from "./coupon";

export type CheckoutItem = { productId: string; variantId?: string; quantity: number };

export type ShopCheckoutRequest = {
  items: CheckoutItem[];
  addressId: string;
  /** The same for every retry of one checkout. */
  requestId: string;
  buyerNote?: string;
  paymentMethod: PaymentMethod;
  couponCodes?: string[];
  /** What the buyer has read as the total: a higher one is asked about first. */
  seenTotalBdt?: number;
};

export type ShopCheckoutResult =
  | {
      ok: true;
      orderIds: string[];
      grandTotalBdt: number;
      paymentMethod: PaymentMethod;
      /** What was ordered, as it was asked for. */
      items: CheckoutItem[];
      /** An earlier try, which wanted something else, had gone through: this is its answer. */
      isEarlier?: boolean;
    }
  | (Refusal & {
      itemIssues?: { productId: string; reason: Sentence }[];
      /** The total that the buyer has to agree to. */
      grandTotalBdt?: number;
    });

export type AppliedCoupon = {
  code: string;
  scope: CouponScope;
  /** May be empty. */
  title: string;
  /** What it saves here. */
  discountBdt: number;
} & Pick<CouponTerms, "discountType" | "value" | "maxDiscountBdt">;

export type CouponOffer = {
  code: string;
  scope: CouponScope;
  /** Null for a coupon of the service. */
  sellerId: string | null;
  title: string;
  eligible: boolean;
  potentialDiscountBdt: number;
  /** Why it isn't eligible. */
  reason: Sentence;
} & CouponTerms;

export type CouponPreview = {
  applied: AppliedCoupon[];
  available: CouponOffer[];
  /** Entered codes that don't count, each with a sentence that says why. */
  rejected: { code: string; reason: Sentence }[];
  sellerDiscountBdt: number;
  zemoraDiscountBdt: number;
};

export type ShopOperations = {
  placeV4ShopCartOrder: (request: ShopCheckoutRequest) => ShopCheckoutResult;
  previewV4Coupons: (cart: { items: CheckoutItem[]; couponCodes: string[] }) => CouponPreview;
};
