import { asText, asTexts } from "../../../src/lib/records";
import { INCOMING_PAYMENT, type IncomingPayment } from "../../../src/order/incoming-payment";
import { type Order, toOrder } from "../../../src/order/order";
import { awaitsMoney, hasPaymentToCheck } from "../../../src/order/payable-orders";
import { ENDED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import type { Store, StoredChange } from "../../store";
import { findAllocations, freeMoney, isSettled } from "./allocations";
import { extrasReportedWith, findIncomingPayment, ordersReportedWith } from "./payments";
import { refreshPayment } from "./refresh-payment";
import { settleExtra, settlePayment } from "./settle-payment";

/**
 * Allocates a payment to the orders or the extra that it was reported for. Those still due come
 * first.
 */
function allocateAsReported(store: Store, payment: IncomingPayment): void {
  const allocations = findAllocations(store, payment.trxId);
  const orders = ordersReportedWith(store, payment.trxId).filter(
    (order) => !isSettled(order, allocations),
  );
  const open = orders.filter(awaitsMoney);
  const claims = open.length > 0 ? open : orders;
  const [extra] = extrasReportedWith(store, payment.trxId);
  const isForExtra = extra !== undefined && open.length === 0;
  const money = freeMoney(payment, allocations, isForExtra ? [] : claims);
  if (money.amountBdt > 0) {
    store.write((batch) => {
      if (isForExtra) settleExtra(batch, money, extra);
      else if (claims.length > 0) settlePayment(batch, money, claims, Date.now());
    });
  }
  refreshPayment(store, payment.trxId);
}

/**
 * Processes money that arrived. A customer may have reported it already, or staff recorded it by
 * hand.
 */
export function matchArrivedPayment({ id, path }: StoredChange, store: Store): void {
  const payment = { id, ...INCOMING_PAYMENT(store.get(path)) };
  if (!payment.matched) allocateAsReported(store, payment);
}

/** An allocation was added or reversed. */
export function refreshAllocatedPayment({ data }: StoredChange, store: Store): void {
  refreshPayment(store, asText(data.trxId));
}

/** A seller sent Zemora its share of the cash that couriers collected. */
export function refreshSellerPayment({ data }: StoredChange, store: Store): void {
  refreshPayment(store, asText(data.trxId));
}

/** An owner recorded a business customer's payment. */
export function refreshBusinessPayments({ before, data }: StoredChange, store: Store): void {
  const transactions = [before, data].flatMap((order) => asTexts(order?.paymentTrxIds));
  for (const trxId of new Set(transactions)) refreshPayment(store, trxId);
}

/** The transaction that staff have to check for the order; empty if there is none. */
const checkedTrxId = (order: Order): string =>
  (hasPaymentToCheck(order) && order.paymentCheck?.trxId) || "";

/**
 * Staff no longer have to check money for an order, or have to again because it costs more now. If
 * the order ended, the money is refunded.
 */
export function refreshCheckedPayment({ id, before, data }: StoredChange, store: Store): void {
  const order = toOrder(id, data);
  const [trxId, oldTrxId] = [order, toOrder(id, before ?? {})].map(checkedTrxId);
  if (trxId === oldTrxId) return;
  if (trxId) refreshPayment(store, trxId);
  if (!oldTrxId) return;
  refreshPayment(store, oldTrxId);
  const payment = isAt(ENDED_ORDER_STATUSES, order) && findIncomingPayment(store, oldTrxId);
  if (payment && !payment.matched) allocateAsReported(store, payment);
}
