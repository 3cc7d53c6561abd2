import { sumOf } from "../../../src/lib/numbers";
import { asNumber } from "../../../src/lib/records";
import type { Order } from "../../../src/order/order";
import { awaitsMoney } from "../../../src/order/payable-orders";
import { ROUNDED_BDT } from "../../../src/order/payment-verdict";
import { activePayments, normalizeTrxId } from "../../../src/order/payments";
import type { Store } from "../../store";
import {
  extrasReportedWith,
  findIncomingPayment,
  INCOMING_PAYMENTS,
  ordersReportedWith,
} from "./payments";
import { storedOrder } from "./stored-orders";

/** What an order has got of a transaction's money. */
export function countedOf(order: Order, trxId: string): number {
  const { payments, paymentApproval: approval, paymentCheck, paymentConfirmedAt, weighIn } = order;
  const isSame = ({ ref }: { ref: string }) => normalizeTrxId(ref) === trxId;
  const extraBdt = weighIn?.extraTrxIds.includes(trxId) ? weighIn.extraPaidBdt : 0;
  // An approved payment has no entry of its own unless it was short.
  const isEntry = payments.some((entry) => isSame(entry) && entry.atMs === paymentConfirmedAt);
  const isApproved = (approval?.trxId || paymentCheck?.trxId) === trxId && !isEntry;
  const approvedBdt = isApproved ? (approval?.countedBdt ?? 0) : 0;
  const recordedBdt = sumOf(activePayments(payments).filter(isSame), (entry) => entry.amountBdt);
  return recordedBdt + approvedBdt + extraBdt;
}

/** The money is more than the order costs, and staff have to look at it. */
const waitsAt = (order: Order, trxId: string): boolean =>
  order.paymentCheck?.trxId === trxId &&
  order.paymentCheck.status === "ready" &&
  awaitsMoney(order);

const hasStake = (order: Order, trxId: string): boolean =>
  countedOf(order, trxId) > 0 || waitsAt(order, trxId);

/** All orders that have to do with a transaction. */
function ordersWith(store: Store, trxId: string, named: readonly string[]): Order[] {
  const orders = [
    ...ordersReportedWith(store, trxId),
    ...extrasReportedWith(store, trxId),
    ...named.flatMap((id) => storedOrder(store, id) ?? []),
  ];
  return [...new Map(orders.map((order) => [order.id, order])).values()];
}

/** Those that have got money of a transaction, or for which some of it waits. */
export const holdersOf = (store: Store, trxId: string, named: readonly string[] = []): Order[] =>
  ordersWith(store, trxId, named).filter((order) => hasStake(order, trxId));

/** Sellers send Zemora its part of the cash that their couriers took. */
const sellersBdt = (store: Store, trxId: string): number =>
  sumOf(
    store.find({ collection: "v4Payouts", where: [{ field: "trxId", op: "==", value: trxId }] }),
    ({ data }) => Math.max(0, -asNumber(data.amountBdt)),
  );

/** Looks again who has what of an arrived payment. What nobody has waits for its place. */
export function keepPlace(store: Store, trxId: string): void {
  const payment = findIncomingPayment(store, trxId);
  if (!payment || payment.sentBack) return;
  const { id, amountBdt } = payment;
  const holders = holdersOf(store, trxId, payment.orderIds);
  const isWaiting = holders.some((order) => waitsAt(order, trxId) && !countedOf(order, trxId));
  const countedBdt = sumOf(holders, (order) => countedOf(order, trxId));
  const placedBdt = isWaiting ? amountBdt : countedBdt + sellersBdt(store, trxId);
  const place = {
    matched: placedBdt >= amountBdt - ROUNDED_BDT,
    orderIds: holders.map((order) => order.id),
    placedBdt: Math.min(amountBdt, placedBdt),
  };
  store.write((batch) => batch.update(`${INCOMING_PAYMENTS}/${id}`, place));
}

const transactionsOf = ({ reportedTrxIds, weighIn }: Order): string[] => [
  ...reportedTrxIds,
  ...(weighIn?.extraTrxIds ?? []),
];

/** The transactions of which an order has got more or less than before, or for which it waits no more. */
export function movedTransactions(order: Order, old: Order): string[] {
  const stakeIn = (state: Order, trxId: string) =>
    countedOf(state, trxId) || (waitsAt(state, trxId) ? "waits" : 0);
  return [...new Set([...transactionsOf(order), ...transactionsOf(old)])].filter(
    (trxId) => stakeIn(order, trxId) !== stakeIn(old, trxId),
  );
}
