import { formatTakaRounded } from "../../../src/lib/money";
import { sumOf } from "../../../src/lib/numbers";
import { asText } from "../../../src/lib/records";
import type { IncomingPayment } from "../../../src/order/incoming-payment";
import type { Order } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { orderShortRef } from "../../../src/order/order-ref";
import { REPORT_METHODS } from "../../../src/order/payment-methods";
import {
  activePayments,
  normalizeTrxId,
  type OrderPayment,
  type RecordedPayment,
  summarizeOrderPayments,
} from "../../../src/order/payments";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { reject } from "../../errors";
import { type Plain, Time } from "../../platform/values";
import { newId, type Store } from "../../store";
import {
  extrasReportedWith,
  findIncomingPayment,
  INCOMING_PAYMENTS,
  ordersReportedWith,
} from "./payments";
import { moveOrder, storedOrder, updateOrder } from "./stored-orders";
import { keepReason } from "./write-staff-note";

/** Customers may pay several orders at once, but nobody pays with another one's money. */
function checkIsLeft(
  store: Store,
  order: Order,
  { trxId, amountBdt, arrived }: { trxId: string; amountBdt: number; arrived?: IncomingPayment },
): void {
  const isSame = ({ ref }: OrderPayment) => normalizeTrxId(ref) === trxId;
  const recordsOf = ({ payments }: Order) => activePayments(payments).filter(isSame);
  // Staff have found out that it was never this customer's.
  const isTakenBack = (other: Order) =>
    other.payments.some(isSame) && recordsOf(other).length === 0;
  const paid = ordersReportedWith(store, trxId).filter((other) => recordsOf(other).length > 0);
  const weighed = extrasReportedWith(store, trxId);
  const matched = (arrived?.orderIds ?? []).flatMap((id) => storedOrder(store, id) ?? []);
  const foreign = [...paid, ...weighed, ...matched].find(
    (other) => other.buyerId !== order.buyerId && !isTakenBack(other),
  );
  if (foreign) {
    reject(
      "already-exists",
      `This TrxID belongs to order ${orderShortRef(foreign.id)} of another customer.`,
    );
  }
  if (!arrived) return;
  const leftBdt =
    arrived.amountBdt -
    sumOf(paid.flatMap(recordsOf), (entry) => entry.amountBdt) -
    sumOf(weighed, ({ weighIn }) => weighIn?.extraPaidBdt ?? 0);
  if (amountBdt > leftBdt) {
    reject(
      "failed-precondition",
      `Of the payment with this TrxID, ${formatTakaRounded(Math.max(0, leftBdt))} is left. Check the amount.`,
    );
  }
}

/** Names the order on money that has come with a transaction, so that it pays for nothing else. */
export function claimMoney(
  store: Store,
  order: Order,
  { trxId, amountBdt }: { trxId: string; amountBdt: number },
): void {
  const arrived = findIncomingPayment(store, trxId);
  checkIsLeft(store, order, { trxId, amountBdt, ...(arrived && { arrived }) });
  if (!arrived) return;
  const orderIds = [...new Set([...arrived.orderIds, order.id])];
  store.write((batch) =>
    batch.update(`${INCOMING_PAYMENTS}/${arrived.id}`, { matched: true, orderIds }),
  );
}

const isTransfer = (method: unknown): boolean => REPORT_METHODS.some(({ key }) => key === method);

/** However two people type it, it is the same transaction. */
export const paymentRef = (method: unknown, typed: unknown): string =>
  isTransfer(method) ? normalizeTrxId(typed) : asText(typed).trim().slice(0, 60);

/** Names the transaction on the order, and the order on the money. */
function claimTransaction(store: Store, order: Order, { method, ref, amountBdt }: RecordedPayment) {
  const trxId = normalizeTrxId(ref);
  if (!trxId || !isTransfer(method)) return {};
  claimMoney(store, order, { trxId, amountBdt });
  return {
    bkashTrxId: trxId,
    reportedTrxIds: [...new Set([...order.reportedTrxIds, trxId])],
  };
}

/**
 * Frees the transaction of a payment that staff have undone: it may be another customer's. What the
 * customer has reported stays theirs.
 */
export function releaseTransaction(store: Store, order: Order, { ref }: OrderPayment): Plain {
  const trxId = normalizeTrxId(ref);
  const isReported = [order.paymentReport, order.paymentCheck].some((own) => own?.trxId === trxId);
  if (isReported || !order.reportedTrxIds.includes(trxId)) return {};
  const arrived = findIncomingPayment(store, trxId);
  if (arrived) {
    const orderIds = arrived.orderIds.filter((id) => id !== order.id);
    const changes = { matched: orderIds.length > 0, orderIds };
    store.write((batch) => batch.update(`${INCOMING_PAYMENTS}/${arrived.id}`, changes));
  }
  const reportedTrxIds = order.reportedTrxIds.filter((reported) => reported !== trxId);
  return { reportedTrxIds, bkashTrxId: reportedTrxIds.at(-1) ?? "" };
}

/** Writes down money that staff have seen arrive. Half of the price begins an order. */
export function recordPayment(
  store: Store,
  order: Order,
  payment: RecordedPayment,
  { by, now }: { by: string; now: number },
): void {
  const claim = claimTransaction(store, order, payment);
  const { note, ...money } = payment;
  const entry = { id: newId(), ...money, by, atMs: now, voided: null };
  const payments = [...order.payments, entry];
  const paidBdt = orderMoney(order).receivedBdt + payment.amountBdt;
  const changes: Plain = { ...claim, payments, paidBdt };
  const { state } = summarizeOrderPayments({ ...order, payments });
  // Nobody bids on half a deposit.
  const isEnough = state === "paid" || (state === "advance" && order.kind !== "deposit");
  const begins = isAt(UNPAID_ORDER_STATUSES, order) && isEnough;
  store.write((batch) => {
    keepReason(batch, order.id, note, now);
    if (begins) {
      const paymentConfirmedAt = new Time(now);
      const confirmed = { ...changes, paymentConfirmedAt };
      moveOrder(batch, order, "confirmed", { by: "admin", now, changes: confirmed });
    } else {
      updateOrder(batch, order.id, { ...changes, updatedAt: new Time(now) });
    }
  });
}
