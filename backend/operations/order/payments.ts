import { flag, number, type ReadBy, record, text, texts } from "../../../src/lib/record-table";
import { asText } from "../../../src/lib/records";
import type { Order, PaymentCheck } from "../../../src/order/order";
import { dueOf } from "../../../src/order/order-money";
import type { ReportMethod } from "../../../src/order/payment-methods";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { Time } from "../../platform/values";
import type { Batch, Store, StoredChange } from "../../store";
import { findOrders, moveOrder, orderPath } from "./stored-orders";

export const INCOMING_PAYMENTS = "incomingPayments";

/** Money that has arrived on one of the service's accounts, `incomingPayments/{id}`. */
const readPayment = record({
  channel: (stored) => stored as ReportMethod,
  trxId: text(),
  amountBdt: number(),
  /** It belongs to these orders. */
  matched: flag,
  orderIds: texts,
});

export type IncomingPayment = ReadBy<typeof readPayment> & { id: string };

/** Transaction ids are compared without spaces and in capitals. */
export const normalizeTrxId = (typed: unknown): string =>
  asText(typed).replace(/\s/g, "").toUpperCase().slice(0, 60);

export const findIncomingPayment = (
  { find }: Pick<Store, "find">,
  trxId: string,
): IncomingPayment | undefined =>
  find({
    collection: INCOMING_PAYMENTS,
    where: [{ field: "trxId", op: "==", value: trxId }],
    limit: 1,
  }).map(({ id, data }) => ({ id, ...readPayment(data) }))[0];

/** People round: one Taka more or less is the right sum. */
function verdictOn(receivedBdt: number, expectedBdt: number): PaymentCheck["verdict"] {
  const difference = receivedBdt - expectedBdt;
  if (Math.abs(difference) <= 1) return "exact";
  return difference > 0 ? "over" : "short";
}

/** The money belongs to these orders, and pays for nothing else. */
export const assignPayment = (
  batch: Batch,
  { id }: IncomingPayment,
  orders: readonly Order[],
): void =>
  batch.update(`${INCOMING_PAYMENTS}/${id}`, {
    matched: true,
    orderIds: orders.map((order) => order.id),
  });

/**
 * Takes money that has arrived for the orders that it was reported for. The exact sum confirms them;
 * any other waits for staff. Answers whether the orders are confirmed.
 */
export function settle(
  batch: Batch,
  payment: IncomingPayment,
  orders: readonly Order[],
  now: number,
): boolean {
  const { channel, trxId, amountBdt } = payment;
  const expectedBdt = dueOf(orders);
  const verdict = verdictOn(amountBdt, expectedBdt);
  const isExact = verdict === "exact";
  const paymentCheck = {
    status: isExact ? "approved" : "ready",
    verdict,
    expectedBdt,
    receivedBdt: amountBdt,
    method: channel,
    trxId,
    source: "sms",
    orderIds: orders.map(({ id }) => id),
    at: new Time(now),
  };
  for (const order of orders) {
    if (!isExact) {
      batch.update(orderPath(order.id), { paymentCheck, updatedAt: new Time(now) });
      continue;
    }
    moveOrder(batch, order, "confirmed", {
      by: "system",
      now,
      changes: {
        paymentCheck,
        paymentAutoConfirmed: { by: "sms", channel, trxId },
        paymentConfirmedAt: new Time(now),
        paidBdt: order.totalBdt - order.walletAppliedBdt,
        dueBdt: 0,
      },
    });
  }
  assignPayment(batch, payment, orders);
  return isExact;
}

export const ordersReportedWith = (store: Pick<Store, "find">, trxId: string): Order[] =>
  findOrders(store, { field: "bkashTrxId", op: "==", value: trxId });

/** The orders of which the extra for the real weight was reported with a transaction. */
export const extrasReportedWith = (store: Pick<Store, "find">, trxId: string): Order[] =>
  findOrders(store, { field: "weighIn.extraReport.trxId", op: "==", value: trxId });

/** Money has arrived: perhaps somebody has told of it already. */
export function matchArrivedPayment({ id, data }: StoredChange, store: Store): void {
  const payment = { id, ...readPayment(data) };
  if (payment.matched) return;
  const orders = ordersReportedWith(store, payment.trxId).filter((order) =>
    isAt(UNPAID_ORDER_STATUSES, order),
  );
  const extras = extrasReportedWith(store, payment.trxId);
  store.write((batch) => {
    if (orders.length > 0) settle(batch, payment, orders, Date.now());
    else if (extras.length > 0) assignPayment(batch, payment, extras);
  });
}
