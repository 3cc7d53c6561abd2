import type { ShopProduct } from "../../shop/shop-product";
import { isLowStock } from "../../shop/variants";

type Stocked = Pick<ShopProduct, "status" | "stock" | "lowStockThreshold">;

const isCounted = ({ status }: Stocked): boolean => status !== "delisted" && status !== "draft";

export const outOfStock = <Product extends Stocked>(products: readonly Product[]): Product[] =>
  products.filter((product) => isCounted(product) && product.stock <= 0);

export const lowOnStock = <Product extends Stocked>(products: readonly Product[]): Product[] =>
  products.filter(
    (product) => isCounted(product) && isLowStock(product.stock, product.lowStockThreshold),
  );

/** Products with low stock, lowest first. */
export const stockAlerts = <Product extends Stocked>(products: readonly Product[]): Product[] =>
  [...outOfStock(products), ...lowOnStock(products)].sort((a, b) => a.stock - b.stock).slice(0, 6);
