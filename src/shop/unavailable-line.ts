/*
 * Picks the message for a cart line by testing the causes in turn, from a product that is gone to
 * one without stock.
 */
import type { Bilingual } from "../lib/sentence";
import type { PricedCartLine } from "./price-cart-line";
import { LISTED_STATUSES } from "./shop-product";
import { hasVariants, variantById } from "./variants";

/** Why a cart line can't be bought now. */
export function whyUnavailable({ product, variantId }: PricedCartLine): Bilingual {
  if (!product) return { en: "Removed by the seller", bn: "বিক্রেতা সরিয়ে নিয়েছেন" };
  if (!LISTED_STATUSES.includes(product.status))
    return { en: "No longer available", bn: "আর পাওয়া যাচ্ছে না" };
  if (hasVariants(product) && !variantById(product, variantId)) {
    return { en: "This option is no longer available", bn: "এই অপশনটি আর পাওয়া যাচ্ছে না" };
  }
  // Stock isn't checked here, so call this only for lines that can't be bought.
  return { en: "Sold out", bn: "স্টক শেষ" };
}
