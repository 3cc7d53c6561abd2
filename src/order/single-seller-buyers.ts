import { groupBy } from "../lib/group-by";
import { sumOf } from "../lib/numbers";
import type { Order } from "./order";
import { isPaidFor, orderMoney } from "./order-money";
import { hasSeller } from "./seller-money";

/** Fake customers pay off from here: each earns about ৳100, and a withdrawal needs ৳500. */
const LEAST = 5;

/** A cheap order elsewhere doesn't hide where a customer's money goes. */
const MAIN_SHARE = 0.75;

/** The number of customers whose money goes to this seller, nearly all of it. */
export type SingleSellerBuyers = { sellerId: string; customers: number };

/** The seller who gets nearly all money of a customer with these orders; empty if there is none. */
export function mainSellerOf(orders: readonly Order[]): string {
  // Unpaid orders cost nothing, so they prove nothing.
  const paid = orders.filter(isPaidFor);
  const spentBdt = (own: readonly Order[]) => sumOf(own, (order) => orderMoney(order).paidBdt);
  const leastBdt = spentBdt(paid) * MAIN_SHARE;
  const bySeller = groupBy(paid.filter(hasSeller), ({ sellerId }) => sellerId);
  return [...bySeller].find(([, own]) => spentBdt(own) >= leastBdt)?.[0] ?? "";
}

/**
 * Finds the seller who is the only one that most of these customers bought from. It suggests that
 * an affiliate invented them. Null when there are few, or most also buy elsewhere.
 */
export function findSingleSellerBuyers(orders: readonly Order[]): SingleSellerBuyers | null {
  const byBuyer = groupBy(orders.filter(isPaidFor), ({ buyerId }) => buyerId);
  const mainSellers = [...byBuyer.values()].map(mainSellerOf).filter(Boolean);
  const [most] = [...groupBy(mainSellers, (sellerId) => sellerId)]
    .map(([sellerId, { length: customers }]) => ({ sellerId, customers }))
    .sort((a, b) => b.customers - a.customers);
  return most && most.customers >= LEAST && most.customers > byBuyer.size / 2 ? most : null;
}
