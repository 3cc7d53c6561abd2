import { roundHalfUp } from "../lib/money";
import { sumOf } from "../lib/numbers";
import { oldestFirst } from "../lib/time";
import type { Order } from "./order";
import { orderMoney } from "./order-money";
import { isCodOrder } from "./payment-methods";
import { activePayments, type OrderPayment } from "./payments";
import {
  DELIVERED_ORDER_STATUSES,
  ENDED_ORDER_STATUSES,
  isAt,
  PAID_ORDER_STATUSES,
  UNPAID_ORDER_STATUSES,
} from "./status";
import { endedAtOf, latestStep } from "./step-before";

/** What Zemora buys in Japan is its own sale, and so are the deposits for it. */
export const hasSeller = ({ kind }: Pick<Order, "kind">): boolean =>
  kind === "shop" || kind === "auction";

/** Its courier takes the cash for the seller. What is sold from Japan comes through Zemora. */
export const isSentBySeller = (order: Pick<Order, "kind" | "japanSale">): boolean =>
  hasSeller(order) && !order.japanSale;

/** What a seller has sold an order's goods for. The way from Japan is none of the seller's business. */
export const soldForBdt = (
  order: Pick<Order, "totalBdt" | "deliveryFeeBdt" | "japanSale">,
): number => order.totalBdt - (order.japanSale ? order.deliveryFeeBdt : 0);

/** A seller in Japan waits for the money until it is paid, also when the parcel has come. */
export const isOwedYen = (order: Pick<Order, "status" | "japanSale">): boolean =>
  order.japanSale !== null && order.japanSale.payout !== "paid" && isAt(PAID_ORDER_STATUSES, order);

/** What the Yen cost that a seller in Japan is paid, by the rate of the lot. */
export function yenPayoutBdt({
  japanSale,
  sellerPayoutBdt,
}: Pick<Order, "japanSale" | "sellerPayoutBdt">): number {
  const { sellerNetJpy = 0, sellerDeliveryJpy } = japanSale ?? {};
  const wholeJpy = sellerNetJpy + (sellerDeliveryJpy ?? 0);
  return wholeJpy > 0 ? roundHalfUp((sellerPayoutBdt * sellerNetJpy) / wholeJpy) : 0;
}

const hasEnded = (order: Order): boolean => isAt(ENDED_ORDER_STATUSES, order);

/** Whether a payment is cash that the seller's courier took: not what came before the parcel left, or after its end. */
export const isTakenAtDoor = (order: Order, { method, atMs }: OrderPayment): boolean =>
  isSentBySeller(order) &&
  method === "cash" &&
  atMs >= (order.tracking?.shippedAt || Number.POSITIVE_INFINITY) &&
  !(hasEnded(order) && atMs >= endedAtOf(order));

/**
 * The cash that the seller's courier takes from the buyer, and the seller then has: all of a Cash on
 * Delivery order, and else the rest of a part payment.
 */
export function codCollectedBdtFor(order: Order): number {
  if (!isSentBySeller(order)) return 0;
  const totalBdt = Math.max(0, roundHalfUp(order.totalBdt));
  const { receivedBdt } = orderMoney(order);
  // Money was sent for it after its end: that has come to Zemora.
  const sentBdt = sumOf(activePayments(order.payments), ({ amountBdt }) => amountBdt);
  if (isCodOrder(order)) return hasEnded(order) ? receivedBdt - sentBdt : totalBdt;
  if (isAt(UNPAID_ORDER_STATUSES, order)) return 0;
  const atDoor = activePayments(order.payments).filter((entry) => isTakenAtDoor(order, entry));
  const atDoorBdt = sumOf(atDoor, ({ amountBdt }) => amountBdt);
  const cameToZemoraBdt = order.walletAppliedBdt + receivedBdt - atDoorBdt;
  // The same money may have been sent to Zemora as well.
  return hasEnded(order) ? atDoorBdt : Math.max(atDoorBdt, totalBdt - cameToZemoraBdt);
}

/** What the service owes the seller; below 0 when the seller holds the cash and owes the rest of it. */
export const sellerNetPayout = (order: Order): number =>
  (hasEnded(order) ? 0 : roundHalfUp(order.sellerPayoutBdt)) - codCollectedBdtFor(order);

/** A payout as far as orders know it, `v4Payouts/{id}`. */
export type OrderPayout = {
  orderIds: readonly string[];
  /** What it has settled of each, in the same order. Older payouts don't tell, and have settled all. */
  orderBdt?: readonly number[];
  createdAt: number;
};

/** What was settled with the sellers of orders, by the orders' ids, the first first. */
export type Settlements = ReadonlyMap<string, readonly Settlement[]>;

type Settlement = { atMs: number; amountBdt: number | undefined };

export function settlementsOf(payouts: readonly OrderPayout[]): Settlements {
  const settlements = new Map<string, Settlement[]>();
  for (const { orderIds, orderBdt, createdAt } of payouts.toSorted(oldestFirst)) {
    for (const [at, id] of orderIds.entries()) {
      // One that was written just now has no time yet.
      const atMs = createdAt || Number.POSITIVE_INFINITY;
      const settlement = { atMs, amountBdt: orderBdt?.[at] };
      const earlier = settlements.get(id);
      if (earlier) earlier.push(settlement);
      else settlements.set(id, [settlement]);
    }
  }
  return settlements;
}

/** A delivered order as it stood when it was settled. */
function asSettled(order: Order, atMs: number): Order {
  const payments = order.payments
    .filter((payment) => payment.atMs <= atMs)
    .map((payment) =>
      (payment.voided?.atMs ?? 0) > atMs ? { ...payment, voided: null } : payment,
    );
  const recordedBdt = (entries: Order["payments"]) =>
    sumOf(activePayments(entries), ({ amountBdt }) => amountBdt);
  const sinceBdt = recordedBdt(order.payments) - recordedBdt(payments);
  const cameBackSince = hasEnded(order) && (latestStep(order)?.at ?? 0) > atMs;
  return {
    ...order,
    payments,
    paidBdt: order.paidBdt === null ? null : order.paidBdt - sinceBdt,
    ...(cameBackSince && { status: "delivered" }),
  };
}

/** What of an order is settled: what its seller has got for it, below 0 where the seller has paid. */
export const settledBdt = (order: Order, settlements: Settlements): number =>
  (settlements.get(order.id) ?? []).reduce(
    (beforeBdt, { atMs, amountBdt }) =>
      amountBdt === undefined ? sellerNetPayout(asSettled(order, atMs)) : beforeBdt + amountBdt,
    0,
  );

/**
 * What is still to settle for an order, as `sellerNetPayout`. One that was settled comes up again when it
 * is returned afterwards, or when its money has come in another way.
 */
export function sellerDueBdt(order: Order, settlements: Settlements): number {
  const isDone = isAt(DELIVERED_ORDER_STATUSES, order) || hasEnded(order);
  if (!isDone || !isSentBySeller(order)) return 0;
  return sellerNetPayout(order) - settledBdt(order, settlements);
}

/** Orders with money to settle. */
export const payableSellerOrders = (orders: readonly Order[], settlements: Settlements): Order[] =>
  orders.filter((order) => sellerDueBdt(order, settlements) !== 0);
