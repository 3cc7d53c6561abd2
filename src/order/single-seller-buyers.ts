import { groupBy } from "../lib/group-by";
import type { Order } from "./order";
import { isPaidFor } from "./order-money";
import { hasSeller } from "./seller-money";

/** Fake customers pay off from here: each earns about ৳100, and a withdrawal needs ৳500. */
const LEAST = 5;

/** The number of customers who paid only for orders from this seller. */
export type SingleSellerBuyers = { sellerId: string; customers: number };

/**
 * Finds the seller who is the only one that most of these customers bought from. It suggests that
 * an affiliate invented them. Null when there are few, or most also buy elsewhere.
 */
export function findSingleSellerBuyers(orders: readonly Order[]): SingleSellerBuyers | null {
  // Unpaid orders cost nothing, so they prove nothing.
  const byBuyer = groupBy(orders.filter(isPaidFor), ({ buyerId }) => buyerId);
  const onlySellers = [...byBuyer.values()].flatMap((own) => {
    const sellers = new Set(own.map((order) => (hasSeller(order) ? order.sellerId : "")));
    const [only] = sellers;
    return only && sellers.size === 1 ? [only] : [];
  });
  const [most] = [...groupBy(onlySellers, (sellerId) => sellerId)]
    .map(([sellerId, { length: customers }]) => ({ sellerId, customers }))
    .sort((a, b) => b.customers - a.customers);
  return most && most.customers >= LEAST && most.customers > byBuyer.size / 2 ? most : null;
}
