import { groupBy } from "../lib/group-by";
import type { Order } from "./order";
import { hasSeller } from "./seller-money";
import { ENDED_ORDER_STATUSES, isAt } from "./status";

/** Fake customers pay off from here: each earns about ৳100, and a withdrawal needs ৳500. */
const LEAST = 5;

/** The number of customers who bought only from this seller. */
export type SingleSellerBuyers = { sellerId: string; customers: number };

/**
 * Finds the seller who is the only one that most of these customers bought from. It suggests that
 * an affiliate invented them. Null when there are few, or most also buy elsewhere.
 */
export function findSingleSellerBuyers(orders: readonly Order[]): SingleSellerBuyers | null {
  const standing = orders.filter((order) => !isAt(ENDED_ORDER_STATUSES, order));
  const byBuyer = groupBy(standing, ({ buyerId }) => buyerId);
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
