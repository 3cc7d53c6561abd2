import { groupBy } from "../lib/group-by";
import { sumOf } from "../lib/numbers";
import type { Order } from "../order/order";
import {
  type OrderPayout,
  payableSellerOrders,
  sellerDueBdt,
  settlementsOf,
} from "../order/seller-money";

/** An order with money to settle; below 0 the seller owes it. */
export type DueOrder = { id: string; dueBdt: number };

/** What Zemora and a seller owe each other for delivered orders. */
export type SellerBalance = {
  sellerId: string;
  unpaidOrders: DueOrder[];
  earnedBdt: number;
  /** Fees of cash orders, and cash that belongs to the service or its buyers. */
  codFeesOwedBdt: number;
  /** Earnings less what the seller owes; below 0 the seller has to send money. */
  outstandingBdt: number;
};

export function balanceOf(sellerId: string, unpaidOrders: DueOrder[]): SellerBalance {
  const earnedBdt = sumOf(unpaidOrders, ({ dueBdt }) => Math.max(0, dueBdt));
  const codFeesOwedBdt = sumOf(unpaidOrders, ({ dueBdt }) => Math.max(0, -dueBdt));
  const outstandingBdt = earnedBdt - codFeesOwedBdt;
  return { sellerId, unpaidOrders, earnedBdt, codFeesOwedBdt, outstandingBdt };
}

/** The balance of each seller with something to settle. Lots sold from Japan are settled there. */
export function sellerBalances(
  orders: readonly Order[],
  payouts: readonly OrderPayout[],
): SellerBalance[] {
  const settlements = settlementsOf(payouts);
  const unsettled = payableSellerOrders(orders, settlements);
  return [...groupBy(unsettled, ({ sellerId }) => sellerId)].map(([sellerId, own]) =>
    balanceOf(
      sellerId,
      own.map((order) => ({ id: order.id, dueBdt: sellerDueBdt(order, settlements) })),
    ),
  );
}

/** The sellers whom Zemora owes money, the largest sum first. */
export const computeOutstandingPayouts = (balances: readonly SellerBalance[]): SellerBalance[] =>
  balances
    .filter(({ outstandingBdt }) => outstandingBdt > 0)
    .sort((a, b) => b.outstandingBdt - a.outstandingBdt);

/** Those who took cash at the door and owe a fee for it, whoever owes most in the end first. */
export const sellerCodFeesOwed = (balances: readonly SellerBalance[]): SellerBalance[] =>
  balances
    .filter(({ codFeesOwedBdt }) => codFeesOwedBdt > 0)
    .sort((a, b) => a.outstandingBdt - b.outstandingBdt);
