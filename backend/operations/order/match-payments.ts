import { asText, asTexts } from "../../../src/lib/records";
import { INCOMING_PAYMENT, type IncomingPayment } from "../../../src/order/incoming-payment";
import { toOrder } from "../../../src/order/order";
import { awaitsMoney, hasPaymentToCheck } from "../../../src/order/payable-orders";
import { ENDED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import type { Store, StoredChange } from "../../store";
import { findAllocations, freeMoney, isSettled } from "./allocations";
import { extrasReportedWith, findIncomingPayment, ordersReportedWith } from "./payments";
import { refreshPayment } from "./refresh-payment";
import { settleExtra, settlePayment } from "./settle-payment";

/** Gives money to what somebody has told of it for: an order that waits for it before one that doesn't. */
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

/** Money has arrived: perhaps somebody has told of it already, or staff have recorded it by hand. */
export function matchArrivedPayment({ id, path }: StoredChange, store: Store): void {
  const payment = { id, ...INCOMING_PAYMENT(store.get(path)) };
  if (!payment.matched) allocateAsReported(store, payment);
}

/** Money has got another place, or lost it. */
export function followAllocation({ data }: StoredChange, store: Store): void {
  refreshPayment(store, asText(data.trxId));
}

/** A seller has sent what the couriers took for Zemora. */
export function followSellersPayment({ data }: StoredChange, store: Store): void {
  refreshPayment(store, asText(data.trxId));
}

/** An owner has written down what a business has sent for its order. */
export function followBusinessPayments({ before, data }: StoredChange, store: Store): void {
  const transactions = [before, data].flatMap((order) => asTexts(order?.paymentTrxIds));
  for (const trxId of new Set(transactions)) refreshPayment(store, trxId);
}

/** Staff needn't look any more at money that has come for an order. With one that has ended, it goes back. */
export function followCheckedPayment({ id, before, data }: StoredChange, store: Store): void {
  const [order, old] = [toOrder(id, data), toOrder(id, before ?? {})];
  const trxId = old.paymentCheck?.trxId ?? "";
  const isSame = order.paymentCheck?.trxId === trxId && hasPaymentToCheck(order);
  if (!hasPaymentToCheck(old) || isSame) return;
  refreshPayment(store, trxId);
  const payment = isAt(ENDED_ORDER_STATUSES, order) && findIncomingPayment(store, trxId);
  if (payment && !payment.matched) allocateAsReported(store, payment);
}
