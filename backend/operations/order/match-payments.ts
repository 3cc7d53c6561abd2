import { asText, asTexts } from "../../../src/lib/records";
import { INCOMING_PAYMENT, type IncomingPayment } from "../../../src/order/incoming-payment";
import { toOrder } from "../../../src/order/order";
import { awaitsMoney } from "../../../src/order/payable-orders";
import { ENDED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import type { Store, StoredChange } from "../../store";
import { isSettledWith, keepPlace, leftFor, movedTransactions } from "./payment-place";
import { extrasReportedWith, findIncomingPayment, ordersReportedWith } from "./payments";
import { settleExtra, settlePayment } from "./settle-payment";

/** Puts money where somebody has told of it: on an order that waits for it before one that doesn't. */
function placeAsReported(store: Store, payment: IncomingPayment): void {
  const orders = ordersReportedWith(store, payment.trxId).filter(
    (order) => !isSettledWith(order, payment.trxId),
  );
  const open = orders.filter(awaitsMoney);
  const claims = open.length > 0 ? open : orders;
  const [extra] = extrasReportedWith(store, payment.trxId);
  const isForExtra = extra !== undefined && open.length === 0;
  const left = leftFor(store, payment, isForExtra ? [extra] : claims);
  if (left.amountBdt === 0) return;
  store.write((batch) => {
    if (isForExtra) settleExtra(batch, left, extra);
    else if (claims.length > 0) settlePayment(batch, left, claims, Date.now());
  });
}

/** Money has arrived: perhaps somebody has told of it already, or staff have recorded it by hand. */
export function matchArrivedPayment({ id, path }: StoredChange, store: Store): void {
  const payment = { id, ...INCOMING_PAYMENT(store.get(path)) };
  if (payment.matched) return;
  placeAsReported(store, payment);
  keepPlace(store, payment.trxId);
}

/** A seller has sent what the couriers took for Zemora. */
export function placeSellersPayment({ data }: StoredChange, store: Store): void {
  const trxId = asText(data.trxId);
  if (trxId) keepPlace(store, trxId);
}

/** An owner has written down what a business has sent for its order. */
export function placeBusinessPayments({ before, data }: StoredChange, store: Store): void {
  const transactions = [before, data].flatMap((order) => asTexts(order?.paymentTrxIds));
  for (const trxId of new Set(transactions)) keepPlace(store, trxId);
}

/** What an order has got of a payment has changed: the rest, or all of it, may need another place. */
export function followPayments({ id, before, data }: StoredChange, store: Store): void {
  const [order, old] = [toOrder(id, data), toOrder(id, before ?? {})];
  const hasEnded = isAt(ENDED_ORDER_STATUSES, order) && !isAt(ENDED_ORDER_STATUSES, old);
  for (const trxId of movedTransactions(order, old)) {
    keepPlace(store, trxId);
    const payment = hasEnded && findIncomingPayment(store, trxId);
    if (payment && !payment.matched) placeAsReported(store, payment);
  }
}
