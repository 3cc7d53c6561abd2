import { sumOf } from "../lib/numbers";
import { ownValue } from "../lib/records";
import type { ShopProduct } from "./shop-product";

type Counts = Pick<ShopProduct, "stock" | "variantStock">;

/** A product's pieces at some moment. */
export type CountsThen = Counts & Pick<ShopProduct, "soldCount">;

/**
 * What is in stock after a seller has counted. Orders may have taken pieces since the seller looked:
 * a count that the seller has left alone stays as it is stored, another loses what was sold.
 */
export function keepSales(wanted: Counts, seen: CountsThen, stored: CountsThen): Counts {
  const sold = Math.max(0, stored.soldCount - seen.soldCount);
  const countNow = (count: number, before: number | undefined, now: number | undefined) => {
    if (before === undefined || now === undefined) return count;
    if (count === before) return now;
    return Math.max(0, count - Math.min(sold, Math.max(0, before - now)));
  };

  const options = Object.entries(wanted.variantStock);
  if (options.length === 0) {
    return { stock: countNow(wanted.stock, seen.stock, stored.stock), variantStock: {} };
  }
  const counted = options.map(([id, count]): [string, number] => [
    id,
    countNow(count, ownValue(seen.variantStock, id), ownValue(stored.variantStock, id)),
  ]);
  return { variantStock: Object.fromEntries(counted), stock: sumOf(counted, ([, count]) => count) };
}
