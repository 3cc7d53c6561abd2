/*
 * Prices the wanted item as a cart line at the current time and puts it into one sentence, in
 * English and Bengali, worded for the cart or the checkout.
 */
import { formatTaka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { priceCartLine } from "../price-cart-line";
import { productTitle } from "../product-texts";
import type { ShopProduct } from "../shop-product";

type Wanted = { quantity: number; variantId?: string | null | undefined };

/** Tells on the sign-in page which item waits, and what it costs. */
export function signInPromise(
  product: ShopProduct,
  { quantity, variantId }: Wanted,
  place: "cart" | "checkout",
): Sentence {
  // A null or empty `variantId` is left out of the line altogether.
  const line = { productId: product.id, quantity, ...(variantId && { variantId }) };
  const { lineSubtotalBdt } = priceCartLine(line, product, Date.now());
  const title = productTitle(product);
  // Two kettles give "2 × Kettle" and the formatted subtotal; a single one has no "1 ×". A
  // subtotal below 1 becomes false and is filtered out with its comma.
  const item = [
    quantity > 1 ? `${quantity} × ${title}` : title,
    lineSubtotalBdt >= 1 && formatTaka(lineSubtotalBdt),
  ]
    .filter(Boolean)
    .join(", ");
  return place === "cart"
    ? { en: `${item}, will be in your cart.`, bn: `${item}: সাইন ইন করলেই কার্টে পাবেন।` }
    : { en: `${item}, is ready to order.`, bn: `${item}: সাইন ইন করলেই অর্ডার করতে পারবেন।` };
}
