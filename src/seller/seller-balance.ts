import { groupBy } from "../lib/group-by";
import { sumOf } from "../lib/numbers";
import type { Order } from "../order/order";
import {
  type OrderPayout,
  payableSellerOrders,
  sellerDueBdt,
  settlementsOf,
} from "../order/seller-money";
import { ENDED_ORDER_STATUSES, isAt } from "../order/status";

/** An order to settle; below 0 the seller owes the sum. */
export type DueOrder = { id: string; dueBdt: number };

/** What Zemora and a seller owe each other for delivered orders. */
export type SellerBalance = {
  sellerId: string;
  unpaidOrders: DueOrder[];
  earnedBdt: number;
  /** Fees of Cash on Delivery orders, and the money of returned orders. */
  codFeesOwedBdt: number;
  /** Only the money of returned orders. */
  cameBackBdt: number;
  /** Earnings minus what the seller owes; below 0 the seller has to pay. */
  outstandingBdt: number;
};

export function balanceOf(
  sellerId: string,
  unpaidOrders: DueOrder[],
  cameBackBdt = 0,
): SellerBalance {
  const earnedBdt = sumOf(unpaidOrders, ({ dueBdt }) => Math.max(0, dueBdt));
  const codFeesOwedBdt = sumOf(unpaidOrders, ({ dueBdt }) => Math.max(0, -dueBdt));
  const outstandingBdt = earnedBdt - codFeesOwedBdt;
  return { sellerId, unpaidOrders, earnedBdt, codFeesOwedBdt, cameBackBdt, outstandingBdt };
}

/** The balance of each seller with orders to settle. Lots sold from Japan are settled there. */
export function sellerBalances(
  orders: readonly Order[],
  payouts: readonly OrderPayout[],
): SellerBalance[] {
  const settlements = settlementsOf(payouts);
  const unsettled = payableSellerOrders(orders, settlements);
  const owedFor = (order: Order) => Math.max(0, -sellerDueBdt(order, settlements));
  return [...groupBy(unsettled, ({ sellerId }) => sellerId)].map(([sellerId, own]) =>
    balanceOf(
      sellerId,
      own.map((order) => ({ id: order.id, dueBdt: sellerDueBdt(order, settlements) })),
      sumOf(
        own.filter((order) => isAt(ENDED_ORDER_STATUSES, order)),
        owedFor,
      ),
    ),
  );
}

/** The sellers whom Zemora has to pay, largest sum first. */
export const computeOutstandingPayouts = (balances: readonly SellerBalance[]): SellerBalance[] =>
  balances
    .filter(({ outstandingBdt }) => outstandingBdt > 0)
    .sort((a, b) => b.outstandingBdt - a.outstandingBdt);

/** The sellers who collected cash and owe fees for it, largest debt first. */
export const sellerCodFeesOwed = (balances: readonly SellerBalance[]): SellerBalance[] =>
  balances
    .filter(({ codFeesOwedBdt }) => codFeesOwedBdt > 0)
    .sort((a, b) => a.outstandingBdt - b.outstandingBdt);
