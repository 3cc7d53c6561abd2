import { sumOf } from "../lib/numbers";
import { ownValue } from "../lib/records";
import type { ShopProduct } from "./shop-product";

type Counts = Pick<ShopProduct, "stock" | "variantStock">;

/** A product's stock at a point in time. */
export type StockCounts = Counts & Pick<ShopProduct, "soldCount">;

/** Whether the difference between two stock counts equals the number of sold pieces. */
function isWhatIsLeft(left: Counts, { variantStock }: Counts, sold: number): boolean {
  const missing = Object.entries(variantStock).map(
    ([id, count]) => count - (ownValue(left.variantStock, id) ?? 0),
  );
  return missing.every((pieces) => pieces >= 0) && sumOf(missing, (pieces) => pieces) === sold;
}

/**
 * Merges a seller's stock count with orders placed while the seller was counting. Unchanged
 * counts keep their stored value; new counts are reduced by what was sold since. The new count
 * may be stored already, when the answer to the first attempt got lost.
 */
export function mergeStockCount(wanted: Counts, seen: StockCounts, stored: StockCounts): Counts {
  const sold = Math.max(0, stored.soldCount - seen.soldCount);
  const options = Object.entries(wanted.variantStock);
  if (options.length === 0) {
    const isLeftAlone = wanted.stock === seen.stock;
    const stock = isLeftAlone ? stored.stock : Math.max(0, wanted.stock - sold);
    return { stock, variantStock: {} };
  }

  const before = [seen, wanted].find((counts) => isWhatIsLeft(stored, counts, sold)) ?? seen;
  const countNow = (id: string, count: number) => {
    const [then, now] = [before, stored].map(({ variantStock }) => ownValue(variantStock, id));
    if (then === undefined || now === undefined) return count;
    if (count === then) return now;
    return Math.max(0, count - Math.min(sold, Math.max(0, then - now)));
  };
  const counted = options.map(([id, count]): [string, number] => [id, countNow(id, count)]);
  return { variantStock: Object.fromEntries(counted), stock: sumOf(counted, ([, count]) => count) };
}
