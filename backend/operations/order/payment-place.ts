import { consolePaths } from "../../../src/base/paths";
import { formatTakaRounded } from "../../../src/lib/money";
import { sumOf } from "../../../src/lib/numbers";
import type { IncomingPayment } from "../../../src/order/incoming-payment";
import type { Order } from "../../../src/order/order";
import { countedOf, waitsAt } from "../../../src/order/order-journal";
import { orderMoney } from "../../../src/order/order-money";
import { orderShortRef } from "../../../src/order/order-ref";
import { ROUNDED_BDT } from "../../../src/order/payment-verdict";
import { isAt, PAID_ORDER_STATUSES } from "../../../src/order/status";
import type { Batch, Store } from "../../store";
import { alertStaff, lastAlert } from "../staff/alert-staff";
import { findAllocations } from "./allocations";
import { elsewhereBdt, paidForGood } from "./paid-elsewhere";
import {
  extrasReportedWith,
  findIncomingPayment,
  INCOMING_PAYMENTS,
  ordersReportedWith,
} from "./payments";
import type { FreeMoney } from "./settle-payment";
import { orderPath, storedOrder, updateOrder } from "./stored-orders";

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

/** What an order has got of a transaction has not gone back, so that it can pay for something else. */
export const hasStill = (order: Order, trxId: string): boolean =>
  orderMoney(order).refundableBdt >= countedOf(order, trxId);

/** It has begun with its part of a payment, or that has gone back: nobody shares it out again. */
export const isSettledWith = (order: Order, trxId: string): boolean =>
  !hasStill(order, trxId) || (countedOf(order, trxId) > 0 && isAt(PAID_ORDER_STATUSES, order));

/** What of a payment these orders can have: others have got the rest of it. */
export function leftFor(
  store: Store,
  payment: IncomingPayment,
  orders: readonly Order[],
): FreeMoney {
  const { trxId, amountBdt, orderIds, sentBack } = payment;
  const others = holdersOf(store, trxId, orderIds).filter(
    (holder) => !orders.some(({ id }) => id === holder.id),
  );
  const takenBdt = sumOf(others, (other) => countedOf(other, trxId)) + elsewhereBdt(store, trxId);
  const targets = orders.map(({ id }) => orderPath(id));
  return {
    ...payment,
    from: findAllocations(store, trxId).filter(({ target }) => targets.includes(target)),
    amountBdt: Math.max(0, amountBdt - takenBdt - (sentBack?.amountBdt ?? 0)),
  };
}

/** Staff look at what is left of a payment; where nothing is, these orders wait for another one. */
function waitForRest(
  batch: Batch,
  orders: readonly Order[],
  { trxId }: IncomingPayment,
  leftBdt: number,
): void {
  const orderIds = orders.map(({ id }) => id);
  for (const { id, paymentCheck: check, reportedTrxIds: reported } of orders) {
    const reportedTrxIds = reported.filter((other) => other !== trxId);
    if (leftBdt <= ROUNDED_BDT) {
      updateOrder(batch, id, {
        reportedTrxIds,
        bkashTrxId: reportedTrxIds.at(-1) ?? "",
        paymentCheck: undefined,
        paymentReport: undefined,
      });
    } else if (check?.receivedBdt !== leftBdt || check.orderIds[0] !== orderIds[0]) {
      const rest = { "paymentCheck.receivedBdt": leftBdt, "paymentCheck.orderIds": orderIds };
      updateOrder(batch, id, rest);
    }
  }
}

/** Staff had counted it by hand for several orders before its message came. */
function notifyOfTooMuch(store: Store, payment: IncomingPayment, orders: readonly Order[]): void {
  const { trxId, amountBdt } = payment;
  const elsewhere = paidForGood(store, trxId);
  const countedBdt =
    sumOf(orders, (order) => countedOf(order, trxId)) + sumOf(elsewhere, (one) => one.amountBdt);
  const tag = `counted-twice-${trxId}`;
  if (countedBdt <= amountBdt + ROUNDED_BDT || lastAlert(store, tag)) return;
  const [came, counted] = [amountBdt, countedBdt].map(formatTakaRounded);
  const last = orders.at(-1);
  const places = [
    ...orders.map(({ id }) => orderShortRef(id)),
    ...elsewhere.map(({ what }) => what),
  ];
  alertStaff(store, "marketplace", {
    title: `${counted} counted, and ${came} came`,
    body: `TrxID ${trxId} is on ${places.join(" and ")}. Undo what is wrong.`,
    link: last ? consolePaths.order(last.id) : consolePaths.orders,
    tag,
  });
}

/** Looks again who has what of an arrived payment. What nobody has waits for its place. */
export function keepPlace(store: Store, trxId: string): void {
  const payment = findIncomingPayment(store, trxId);
  if (!payment) return;
  const { id, amountBdt, sentBack } = payment;
  const holders = holdersOf(store, trxId, payment.orderIds);
  const waiting = holders.filter((order) => waitsAt(order, trxId));
  notifyOfTooMuch(store, payment, holders);
  const countedBdt =
    sumOf(holders, (order) => countedOf(order, trxId)) + elsewhereBdt(store, trxId);
  const leftBdt = Math.max(0, amountBdt - countedBdt - (sentBack?.amountBdt ?? 0));
  const isWaiting = waiting.length > 0 && leftBdt > ROUNDED_BDT;
  store.write((batch) => {
    waitForRest(batch, waiting, payment, leftBdt);
    batch.update(`${INCOMING_PAYMENTS}/${id}`, {
      matched: isWaiting || leftBdt <= ROUNDED_BDT,
      orderIds: holders.map((order) => order.id),
      placedBdt: isWaiting ? amountBdt : amountBdt - leftBdt,
    });
  });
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
