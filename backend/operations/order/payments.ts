import { INCOMING_PAYMENT, type IncomingPayment } from "../../../src/order/incoming-payment";
import type { Order } from "../../../src/order/order";
import type { Store } from "../../store";
import { findOrders } from "./stored-orders";

export const INCOMING_PAYMENTS = "incomingPayments";

export const findIncomingPayment = (
  { find }: Pick<Store, "find">,
  trxId: string,
): IncomingPayment | undefined =>
  find({
    collection: INCOMING_PAYMENTS,
    where: [{ field: "trxId", op: "==", value: trxId }],
    limit: 1,
  }).map(({ id, data }) => ({ id, ...INCOMING_PAYMENT(data) }))[0];

/** Older orders only store the transaction that was reported last. */
function findReported(store: Pick<Store, "find">, all: string, last: string, trxId: string) {
  const orders = [
    ...findOrders(store, { field: all, op: "array-contains", value: trxId }),
    ...findOrders(store, { field: last, op: "==", value: trxId }),
  ];
  return [...new Map(orders.map((order) => [order.id, order])).values()];
}

/** The orders that a transaction was ever reported for. */
export const ordersReportedWith = (store: Pick<Store, "find">, trxId: string): Order[] =>
  findReported(store, "reportedTrxIds", "bkashTrxId", trxId);

/** The orders whose extra for the real weight was reported with a transaction. */
export const extrasReportedWith = (store: Pick<Store, "find">, trxId: string): Order[] =>
  findReported(store, "weighIn.extraTrxIds", "weighIn.extraReport.trxId", trxId);
