import { groupBy } from "../lib/group-by";
import type { Order } from "./order";
import { hasSeller } from "./seller-money";
import { ENDED_ORDER_STATUSES, isAt } from "./status";

/** Each earns somebody about ৳100, and a withdrawal takes ৳500. */
const LEAST = 5;

/** Customers who have bought from one seller, and from nobody else. */
export type SingleSellerBuyers = { sellerId: string; customers: number };

/**
 * The seller whom most of these customers know alone. Whoever earns by them may have made them up. Null
 * where they are few, or buy from others as well.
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
