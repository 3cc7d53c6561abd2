/*
 * Decides which products the inventory page lists. A product must pass the chosen filter's `holds`
 * and also match the search text.
 */
import { comparable } from "../../lib/words";
import type { ShopProduct } from "../../shop/shop-product";
import { hasSoldOutPart, isLowStock, variantOptionLabel } from "../../shop/variants";

/**
 * The page falls back to the first entry, so that one should keep accepting all products. `as
 * const` keeps the keys as literals for `StockFilter`.
 */
export const STOCK_FILTERS = [
  { key: "all", label: { en: "All products", bn: "সব পণ্য" }, holds: () => true },
  {
    key: "low",
    label: { en: "Low stock", bn: "স্টক কম" },
    holds: ({ stock, lowStockThreshold }: ShopProduct) => isLowStock(stock, lowStockThreshold),
  },
  { key: "out", label: { en: "Out of stock", bn: "স্টক শেষ" }, holds: hasSoldOutPart },
  {
    key: "restock",
    label: { en: "To restock", bn: "স্টক আনতে হবে" },
    // Sold out or low, but without drafts, which the other filters do include.
    holds: (product: ShopProduct) =>
      product.status !== "draft" &&
      (hasSoldOutPart(product) || isLowStock(product.stock, product.lowStockThreshold)),
  },
] as const;

export type StockFilter = (typeof STOCK_FILTERS)[number]["key"];

/** Searches titles, product codes and options. */
export function matchesStockSearch(product: ShopProduct, search: string): boolean {
  // Both sides go through `comparable`, so they are compared in the same form. One matching text
  // is enough.
  const options = product.variants.flatMap((option) => [option.sku, variantOptionLabel(option)]);
  const wanted = comparable(search.trim());
  return [product.title, product.sellerReference, ...options].some((text) =>
    comparable(text).includes(wanted),
  );
}
