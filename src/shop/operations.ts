import type { Refusal } from "../lib/result";
import type { Sentence } from "../lib/sentence";
import type { PaymentMethod } from "../order/payment-methods";
import type { CouponScope, CouponTerms } from "./coupon";

export type CheckoutItem = { productId: string; variantId?: string; quantity: number };

export type ShopCheckoutRequest = {
  items: CheckoutItem[];
  addressId: string;
  /** Stays the same for every retry of a checkout. */
  requestId: string;
  /** The ordered lines are then removed from the account's cart. */
  fromCart?: boolean;
  buyerNote?: string;
  paymentMethod: PaymentMethod;
  couponCodes?: string[];
  /**
   * The total that the buyer saw. If the price is higher now, the buyer must confirm it first.
   */
  seenTotalBdt?: number;
};

export type ShopCheckoutResult =
  | {
      ok: true;
      orderIds: string[];
      grandTotalBdt: number;
      paymentMethod: PaymentMethod;
      /** The ordered items, as requested. */
      items: CheckoutItem[];
      /** True when an earlier attempt with different content succeeded; this is its result. */
      isEarlier?: boolean;
    }
  | (Refusal & {
      itemIssues?: { productId: string; reason: Sentence }[];
      /** The new total that the buyer has to confirm. */
      grandTotalBdt?: number;
      /** The buyer has to pay or cancel earlier orders first. */
      hasUnpaidOrders?: boolean;
    });

export type AppliedCoupon = {
  code: string;
  scope: CouponScope;
  /** May be empty. */
  title: string;
  /** The discount on this cart. */
  discountBdt: number;
} & Pick<CouponTerms, "discountType" | "value" | "maxDiscountBdt">;

export type CouponOffer = {
  code: string;
  scope: CouponScope;
  /** Null for Zemora's coupons. */
  sellerId: string | null;
  title: string;
  eligible: boolean;
  potentialDiscountBdt: number;
  /** Why it doesn't apply. */
  reason: Sentence;
} & CouponTerms;

export type CouponPreview = {
  applied: AppliedCoupon[];
  available: CouponOffer[];
  /** Entered codes that don't apply, each with the reason. */
  rejected: { code: string; reason: Sentence }[];
  sellerDiscountBdt: number;
  zemoraDiscountBdt: number;
};

export type ShopOperations = {
  placeV4ShopCartOrder: (request: ShopCheckoutRequest) => ShopCheckoutResult;
  previewV4Coupons: (cart: { items: CheckoutItem[]; couponCodes: string[] }) => CouponPreview;
};
