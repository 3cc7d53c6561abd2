/*
 * Sorts out which products need restocking, ignoring delisted ones and drafts. The sold-out and
 * low lists never overlap, so callers can add or join them; stockAlerts joins both, sorts by total
 * stock and keeps six.
 */
import type { ShopProduct } from "../../shop/shop-product";
import { hasSoldOutPart, isLowStock } from "../../shop/variants";

type Stocked = Pick<
  ShopProduct,
  "status" | "stock" | "lowStockThreshold" | "variants" | "variantStock"
>;

const isCounted = ({ status }: Stocked): boolean => status !== "delisted" && status !== "draft";

/** Products that are sold out, or have a sold-out option. */
export const outOfStock = <Product extends Stocked>(products: readonly Product[]): Product[] =>
  products.filter((product) => isCounted(product) && hasSoldOutPart(product));

export function lowOnStock<Product extends Stocked>(products: readonly Product[]): Product[] {
  // Matches by object identity, which works because filter returns the same objects. A product
  // with a sold-out option and a low total counts as out only.
  const out = new Set(outOfStock(products));
  return products.filter(
    (product) =>
      isCounted(product) &&
      !out.has(product) &&
      isLowStock(product.stock, product.lowStockThreshold),
  );
}

/** Products with low stock, lowest first. */
export const stockAlerts = <Product extends Stocked>(products: readonly Product[]): Product[] =>
  [...outOfStock(products), ...lowOnStock(products)].sort((a, b) => a.stock - b.stock).slice(0, 6);
