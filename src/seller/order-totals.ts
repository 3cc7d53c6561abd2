/*
 * Adds up the money of a set of orders, and ranks sellers by using those same sums on each
 * seller's share.
 */
import { groupBy } from "../lib/group-by";
import { sumOf } from "../lib/numbers";
import type { Order } from "../order/order";
import { hasSeller } from "../order/seller-money";
import type { SellerBalance } from "./seller-balance";

export const orderTotals = (orders: readonly Order[]) => ({
  orders: orders.length,
  totalBdt: sumOf(orders, ({ totalBdt }) => totalBdt),
  zemoraFeeBdt: sumOf(orders, ({ zemoraFeeBdt }) => zemoraFeeBdt),
  sellerPayoutBdt: sumOf(orders, ({ sellerPayoutBdt }) => sellerPayoutBdt),
});

type TopSeller = ReturnType<typeof orderTotals> & { sellerId: string; owedBdt: number };

const MOST_SELLERS = 5;

/** Sellers with the highest balance first, then by sales. */
export function topSellers(
  paid: readonly Order[],
  balances: readonly SellerBalance[],
): TopSeller[] {
  // Looks balances up by seller. One who is missing here counts as owed 0, and one with a balance
  // but no paid order isn't ranked at all.
  const owed = new Map(balances.map(({ sellerId, outstandingBdt }) => [sellerId, outstandingBdt]));
  // Sorting must precede the cut to five, or high balances could be dropped.
  return [...groupBy(paid.filter(hasSeller), ({ sellerId }) => sellerId)]
    .map(([sellerId, own]) => ({
      ...orderTotals(own),
      sellerId,
      owedBdt: owed.get(sellerId) ?? 0,
    }))
    .sort((a, b) => b.owedBdt - a.owedBdt || b.totalBdt - a.totalBdt)
    .slice(0, MOST_SELLERS);
}
