/*
 * Compares a product before and after a change, and sends its seller one notice when sales bring
 * the stock to nothing or to a low level.
 */
import { sellerPaths } from "../../../src/base/paths";
import { counted } from "../../../src/lib/words";
import { productTitle } from "../../../src/shop/product-texts";
import { toShopProduct } from "../../../src/shop/shop-product";
import { isLowStock } from "../../../src/shop/variants";
import type { Store, StoredChange } from "../../store";
import { notify } from "../account/notifications";

/** Warns a seller when an order leaves little or no stock. */
export function notifyOfStock({ id, before, data }: StoredChange, store: Store): void {
  const product = toShopProduct(id, data);
  const earlier = toShopProduct(id, before ?? {});
  const { stock, lowStockThreshold: level, sellerId: userId } = product;
  // Only a rise in the sold count goes on, so a seller who lowers the stock by hand gets no
  // warning.
  if (product.soldCount <= earlier.soldCount) return;
  // Only the crossing counts: stock from 2 to 0 sends a notice, from 0 to 0 none. For low stock,
  // both amounts are measured against the present level.
  const isOut = stock <= 0 && earlier.stock > 0;
  const isLow = isLowStock(stock, level) && !isLowStock(earlier.stock, level);
  if (!isOut && !isLow) return;
  const name = `"${productTitle(product)}"`;
  store.write((batch) =>
    notify(batch, {
      userId,
      type: isOut ? "sold_out" : "low_stock",
      body: isOut
        ? { en: `${name} is sold out.`, bn: `${name}: স্টক শেষ।` }
        : { en: `${counted(stock, "piece")} left of ${name}.`, bn: `${name}: আর ${stock}টি আছে।` },
      link: `${sellerPaths.inventory}?focus=${encodeURIComponent(id)}`,
    }),
  );
}
