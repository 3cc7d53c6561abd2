/*
 * Builds the stored fields of a shop order from one cart line, its sums and the facts of the
 * checkout. Nothing is written here; the caller gets a plain record. Each cart line becomes an
 * order of its own, and the shared group id ties the orders of a checkout together.
 */
import { latinDigits } from "../../../src/lib/numbers";
import { asText } from "../../../src/lib/records";
import type { PaymentMethod } from "../../../src/order/payment-methods";
import type { OrderableLine, OrderSums } from "../../../src/shop/checkout-orders";
import type { Coupon } from "../../../src/shop/coupon";
import { variantById } from "../../../src/shop/variants";
import { type Plain, Time } from "../../platform/values";

/** Details that all orders of a checkout share. */
export type CheckoutFacts = {
  buyerId: string;
  /** The buyer's stored address. Each order keeps a copy. */
  address: Plain;
  buyerNote: string;
  paymentMethod: PaymentMethod;
  checkoutGroupId: string;
  /**
   * In milliseconds. It becomes both the creation and the update time of the order.
   */
  now: number;
};

function recipientOf({ recipientName, phone, street, area, district, postalCode }: Plain): Plain {
  // Blank parts are dropped, so no stray commas appear: "Road 5", "", "Sylhet" and "3100" give
  // "Road 5, Sylhet, 3100".
  const parts = [street, area, district, postalCode].map(asText).filter((part) => part.trim());
  return {
    buyerName: asText(recipientName),
    buyerPhone: latinDigits(asText(phone)),
    buyerAddress: parts.join(", "),
  };
}

/** The stored fields of a new order for one line of a cart. */
export function shopOrderFields(
  id: string,
  { product, variantId, optionLabel, quantity }: OrderableLine,
  sums: OrderSums,
  coupons: readonly Coupon[],
  { buyerId, address, buyerNote, paymentMethod, checkoutGroupId, now }: CheckoutFacts,
): Plain {
  const time = new Time(now);
  // A line without a variant, or whose variant has no sku, takes the seller's reference. Any
  // payment method other than cod is stored as bkash_manual, while payChoice keeps the exact
  // choice.
  return {
    id,
    kind: "shop",
    itemId: product.id,
    itemTitle: product.title,
    category: product.categorySummary,
    variantId: variantId ?? null,
    variantLabel: optionLabel,
    sku: variantById(product, variantId)?.sku || product.sellerReference,
    quantity,
    sellerId: product.sellerId,
    buyerId,
    ...recipientOf(address),
    buyerNote,
    checkoutGroupId,
    ...sums,
    couponCodes: coupons.map(({ code }) => code),
    couponIds: coupons.map((coupon) => coupon.id),
    walletAppliedBdt: 0,
    status: "awaiting_bkash_confirmation",
    paymentMethod: paymentMethod === "cod" ? "cod" : "bkash_manual",
    payChoice: paymentMethod,
    createdAt: time,
    updatedAt: time,
  };
}
