import { comparable } from "../../lib/words";
import type { ShopProduct } from "../../shop/shop-product";
import { hasSoldOutPart, isLowStock, variantOptionLabel } from "../../shop/variants";

export const STOCK_FILTERS = [
  { key: "all", label: "All products", holds: () => true },
  {
    key: "low",
    label: "Low stock",
    holds: ({ stock, lowStockThreshold }: ShopProduct) => isLowStock(stock, lowStockThreshold),
  },
  { key: "out", label: "Out of stock", holds: hasSoldOutPart },
  {
    key: "restock",
    label: "To restock",
    holds: (product: ShopProduct) =>
      product.status !== "draft" &&
      (hasSoldOutPart(product) || isLowStock(product.stock, product.lowStockThreshold)),
  },
] as const;

export type StockFilter = (typeof STOCK_FILTERS)[number]["key"];

/** Searches titles, product codes and options. */
export function matchesStockSearch(product: ShopProduct, search: string): boolean {
  const options = product.variants.flatMap((option) => [option.sku, variantOptionLabel(option)]);
  const wanted = comparable(search.trim());
  return [product.title, product.sellerReference, ...options].some((text) =>
    comparable(text).includes(wanted),
  );
}
