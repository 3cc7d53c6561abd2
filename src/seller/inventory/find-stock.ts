import { comparable } from "../../lib/words";
import type { ShopProduct } from "../../shop/shop-product";
import { isLowStock, variantOptionLabel } from "../../shop/variants";

export const STOCK_FILTERS = [
  { key: "all", label: "All products", holds: () => true },
  {
    key: "low",
    label: "Low stock",
    holds: ({ stock, lowStockThreshold }: ShopProduct) => isLowStock(stock, lowStockThreshold),
  },
  { key: "out", label: "Out of stock", holds: ({ stock }: ShopProduct) => stock <= 0 },
  {
    key: "restock",
    label: "To restock",
    holds: ({ status, stock, lowStockThreshold }: ShopProduct) =>
      status !== "draft" && (stock <= 0 || isLowStock(stock, lowStockThreshold)),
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
