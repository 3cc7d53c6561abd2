import { groupBy } from "../lib/group-by";
import { sumOf } from "../lib/numbers";
import type { Order } from "../order/order";
import {
  heldSale,
  isSaleOver,
  type OrderPayout,
  payableSellerOrders,
  sellerDueBdt,
  settlementsOf,
} from "../order/seller-money";
import type { SellerPayout } from "./payout";

/** An order to settle; below 0 the seller owes the sum. */
export type DueOrder = { id: string; dueBdt: number };

/** What Zemora and a seller owe each other for sales that are final. */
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
  /** The seller's number of payouts so far. */
  payoutsBefore: number;
};

export function balanceOf(
  sellerId: string,
  unpaidOrders: DueOrder[],
  payoutsBefore: number,
  cameBackBdt = 0,
): SellerBalance {
  const earnedBdt = sumOf(unpaidOrders, ({ dueBdt }) => Math.max(0, dueBdt));
  const codFeesOwedBdt = sumOf(unpaidOrders, ({ dueBdt }) => Math.max(0, -dueBdt));
  const outstandingBdt = earnedBdt - codFeesOwedBdt;
  return {
    sellerId,
    unpaidOrders,
    earnedBdt,
    codFeesOwedBdt,
    cameBackBdt,
    outstandingBdt,
    payoutsBefore,
  };
}

/** The balance of each seller with orders to settle. Lots sold from Japan are settled there. */
export function sellerBalances(
  orders: readonly Order[],
  payouts: readonly (OrderPayout & Pick<SellerPayout, "sellerId">)[],
  now = Date.now(),
): SellerBalance[] {
  const settlements = settlementsOf(payouts);
  const payoutsOf = groupBy(payouts, ({ sellerId }) => sellerId);
  const unsettled = payableSellerOrders(orders, settlements, now);
  const owedFor = (order: Order) => Math.max(0, -sellerDueBdt(order, settlements));
  return [...groupBy(unsettled, ({ sellerId }) => sellerId)].map(([sellerId, own]) =>
    balanceOf(
      sellerId,
      own.map((order) => ({ id: order.id, dueBdt: sellerDueBdt(order, settlements) })),
      payoutsOf.get(sellerId)?.length ?? 0,
      sumOf(own.filter(isSaleOver), owedFor),
    ),
  );
}

/**
 * The part of an order's cash that the seller has and Zemora can't take from the seller's earnings.
 * It has to arrive before it can be refunded.
 */
export function cashToBringBdt(orderId: string, balances: readonly SellerBalance[]): number {
  for (const { unpaidOrders, outstandingBdt } of balances) {
    const own = unpaidOrders.find(({ id }) => id === orderId);
    if (own) return Math.max(0, Math.min(-own.dueBdt, -outstandingBdt));
  }
  return 0;
}

/**
 * The orders whose money a refund needs: the order itself and, if its seller has the cash, those that
 * the seller hasn't been paid for.
 */
export const ordersBehindRefund = (
  orderId: string,
  balances: readonly SellerBalance[],
): Pick<DueOrder, "id">[] =>
  balances.find(({ unpaidOrders }) => unpaidOrders.some(({ id }) => id === orderId))
    ?.unpaidOrders ?? [{ id: orderId }];

/** A delivered order that can still come back, with the seller's earnings. */
export type HeldOrder = Pick<Order, "id" | "itemTitle" | "sellerId"> & {
  dueBdt: number;
  /** Null while a return is open. */
  untilMs: number | null;
};

/**
 * The delivered orders that can still come back, and so aren't settled yet. Open returns come
 * first, then the latest deliveries.
 */
export function heldSales(
  orders: readonly Order[],
  payouts: readonly OrderPayout[],
  now: number,
): HeldOrder[] {
  const settlements = settlementsOf(payouts);
  return orders
    .flatMap((order) => heldSale(order, settlements, now) ?? [])
    .sort((a, b) => (a.untilMs < b.untilMs ? 1 : -1))
    .map(({ order: { id, itemTitle, sellerId }, dueBdt, untilMs }) => ({
      id,
      itemTitle,
      sellerId,
      dueBdt,
      untilMs: Number.isFinite(untilMs) ? untilMs : null,
    }));
}

/** What rests on the word of staff alone in an open order. */
export type TypedMoney = {
  orderId: string;
  /** Payments that only a member of the team has entered. */
  amountBdt: number;
  /** The part of the seller's earnings that the buyer needn't pay. */
  waivedBdt: number;
};

const sumFor =
  (field: "amountBdt" | "waivedBdt") =>
  (typed: readonly TypedMoney[], orders: readonly Pick<DueOrder, "id">[]): number =>
    sumOf(
      typed.filter(({ orderId }) => orders.some(({ id }) => id === orderId)),
      (money) => money[field],
    );

export const typedBdtOf = sumFor("amountBdt");
export const waivedBdtOf = sumFor("waivedBdt");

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
