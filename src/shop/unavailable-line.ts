import type { PricedCartLine } from "./price-cart-line";
import { LISTED_STATUSES } from "./shop-product";
import { hasVariants, variantById } from "./variants";

/** In English and Bengali, why a line of the cart can't be bought now. */
export function whyUnavailable({ product, variantId }: PricedCartLine): [en: string, bn: string] {
  if (!product) return ["Removed by the seller", "বিক্রেতা সরিয়ে নিয়েছেন"];
  if (!LISTED_STATUSES.includes(product.status)) return ["No longer available", "আর পাওয়া যাচ্ছে না"];
  if (hasVariants(product) && !variantById(product, variantId)) {
    return ["This option is no longer available", "এই অপশনটি আর পাওয়া যাচ্ছে না"];
  }
  return ["Sold out", "স্টক শেষ"];
}
