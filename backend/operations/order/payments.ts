import { flag, number, type ReadBy, record, text, texts } from "../../../src/lib/record-table";
import type { Order } from "../../../src/order/order";
import type { ReportMethod } from "../../../src/order/payment-methods";
import type { Store } from "../../store";
import { findOrders } from "./stored-orders";

export const INCOMING_PAYMENTS = "incomingPayments";

/** Money that has arrived on one of the service's accounts, `incomingPayments/{id}`. */
export const readIncomingPayment = record({
  channel: (stored) => stored as ReportMethod,
  trxId: text(),
  amountBdt: number(),
  /** It belongs to these orders. */
  matched: flag,
  orderIds: texts,
});

export type IncomingPayment = ReadBy<typeof readIncomingPayment> & { id: string };

export const findIncomingPayment = (
  { find }: Pick<Store, "find">,
  trxId: string,
): IncomingPayment | undefined =>
  find({
    collection: INCOMING_PAYMENTS,
    where: [{ field: "trxId", op: "==", value: trxId }],
    limit: 1,
  }).map(({ id, data }) => ({ id, ...readIncomingPayment(data) }))[0];

/** Older orders name only the transaction that was reported last. */
function findReported(store: Pick<Store, "find">, all: string, last: string, trxId: string) {
  const orders = [
    ...findOrders(store, { field: all, op: "array-contains", value: trxId }),
    ...findOrders(store, { field: last, op: "==", value: trxId }),
  ];
  return [...new Map(orders.map((order) => [order.id, order])).values()];
}

/** The orders for which a transaction was ever reported. */
export const ordersReportedWith = (store: Pick<Store, "find">, trxId: string): Order[] =>
  findReported(store, "reportedTrxIds", "bkashTrxId", trxId);

/** The orders of which the extra for the real weight was reported with a transaction. */
export const extrasReportedWith = (store: Pick<Store, "find">, trxId: string): Order[] =>
  findReported(store, "weighIn.extraTrxIds", "weighIn.extraReport.trxId", trxId);
