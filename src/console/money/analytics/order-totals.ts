/*
 * Adds up orders and counts rows by status. totalsOf takes the orders as they come and doesn't
 * look at their status, so the caller decides which ones count. topSellers uses it for each
 * seller's group, after dropping orders without a seller.
 */
import { groupBy } from "../../../lib/group-by";
import { sumOf } from "../../../lib/numbers";
import type { Order } from "../../../order/order";
import { hasSeller } from "../../../order/seller-money";

export const totalsOf = (orders: readonly Order[]) => ({
  orders: orders.length,
  totalBdt: sumOf(orders, ({ totalBdt }) => totalBdt),
  zemoraFeeBdt: sumOf(orders, ({ zemoraFeeBdt }) => zemoraFeeBdt),
  sellerPayoutBdt: sumOf(orders, ({ sellerPayoutBdt }) => sellerPayoutBdt),
});

export type OrderTotals = ReturnType<typeof totalsOf>;

const MOST_SELLERS = 5;

/** The sellers to whom most is owed for these orders. */
export const topSellers = (orders: readonly Order[]): (OrderTotals & { sellerId: string })[] =>
  [...groupBy(orders.filter(hasSeller), ({ sellerId }) => sellerId)]
    .map(([sellerId, own]) => ({ sellerId, ...totalsOf(own) }))
    .sort((a, b) => b.sellerPayoutBdt - a.sellerPayoutBdt)
    .slice(0, MOST_SELLERS);

/** How many there are in each state. */
export function countStates(rows: readonly { status: string }[]): (status: string) => number {
  // Grouped once, then only looked up: two active rows and one sold give 2 for "active" and 0 for
  // "draft".
  const states = groupBy(rows, ({ status }) => status);
  return (status) => states.get(status)?.length ?? 0;
}
