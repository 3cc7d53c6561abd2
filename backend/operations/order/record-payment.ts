/*
 * Records a payment that staff enter by hand, and confirms an unpaid order once the money
 * suffices. The transaction is claimed first; then the staff's note, the allocation and the
 * order's changes go into one batch, so that they are written together.
 */
import { asText } from "../../../src/lib/records";
import type { Order } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { REPORT_METHODS } from "../../../src/order/payment-methods";
import { isEnoughToBegin, normalizeTrxId, type RecordedPayment } from "../../../src/order/payments";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import type { Visitor } from "../../access/visitor";
import { type Plain, Time } from "../../platform/values";
import { staffNameOf } from "../../staff-name";
import { newId, type Store } from "../../store";
import { orderPart, reallocate } from "./allocations";
import { claimTransaction } from "./claim-transaction";
import { findIncomingPayment } from "./payments";
import { moveOrder, updateOrder } from "./stored-orders";
import { storeStaffReason } from "./write-staff-note";

/**
 * Accepts any value, since the method may come straight from input; an unknown one simply counts
 * as no transfer.
 */
export const isTransfer = (method: unknown): boolean =>
  REPORT_METHODS.some(({ key }) => key === method);

/** Normalizes a typed transaction, so that different spellings match. */
export const paymentRef = (method: unknown, typed: unknown): string =>
  isTransfer(method) ? normalizeTrxId(typed) : asText(typed).trim().slice(0, 60);

/** Records money that staff saw arrive. Half of the price is enough to start an order. */
export function recordPayment(
  store: Store,
  order: Order,
  payment: RecordedPayment,
  { caller, now }: { caller: Visitor; now: number },
): void {
  // The note is taken out here so that it doesn't end up in the order's payment entry; it is
  // stored separately below.
  const { note, ...money } = payment;
  const by = staffNameOf(caller);
  const ref = normalizeTrxId(money.ref);
  // Some staff select cash but enter the transaction of a transfer.
  const trxId = (isTransfer(money.method) || findIncomingPayment(store, ref)) && ref;
  // An empty reference is falsy, so a transfer without one is recorded with neither claim nor
  // allocation. The same goes for cash whose reference matches no arrived payment.
  const claim = trxId ? claimTransaction(store, order, trxId) : null;
  const who = { by, ...(caller.isMaster && { byOwner: true }) };
  const entry = { id: newId(), ...money, ...who, atMs: now, voided: null };
  const payments = [...order.payments, entry];
  // The new sum is added to what the order has already received: 1,000 before and 500 now give
  // 1,500.
  const paidBdt = orderMoney(order).receivedBdt + payment.amountBdt;
  // The claim is spread first, so that the payments and the sum worked out here win over fields of
  // the same name.
  const changes: Plain = { ...claim, payments, paidBdt };
  const begins = isAt(UNPAID_ORDER_STATUSES, order) && isEnoughToBegin(order, payment.amountBdt);
  store.write((batch) => {
    storeStaffReason(batch, order.id, note, now);
    if (trxId) {
      reallocate(batch, trxId, { to: [orderPart(order, "price", money.amountBdt)], by, now });
    }
    // Both branches store the same changes. An order that has already begun keeps its status and
    // only gets the further payment.
    if (begins) {
      const paymentConfirmedAt = new Time(now);
      const confirmed = { ...changes, paymentConfirmedAt };
      moveOrder(batch, order, "confirmed", { by: "admin", byName: by, now, changes: confirmed });
    } else {
      updateOrder(batch, order.id, { ...changes, updatedAt: new Time(now) });
    }
  });
}
