/*
 * Tells staff about money that needs a person: refunds due, late payments and money without an
 * order. The first two compare an order before and after a change and alert only when the change
 * brings something new. The third looks through stored payments and uses the tag of an earlier
 * alert to avoid a second one. The alerts link to a box on the orders page.
 */
import { consolePaths, withQuery } from "../../../src/base/paths";
import { formatTakaRounded } from "../../../src/lib/money";
import { INCOMING_PAYMENT, isUnclaimed, unallocatedBdt } from "../../../src/order/incoming-payment";
import { isPaymentMissed } from "../../../src/order/late-report";
import { toOrder } from "../../../src/order/order";
import { orderShortRef } from "../../../src/order/order-ref";
import { paymentMethodKeyLabel } from "../../../src/order/payments";
import type { Store, StoredChange } from "../../store";
import { refundByStaffBdt } from "../order/refund-promise";
import { alertStaff, lastAlert, OWNERS_ONLY } from "./alert-staff";

/** Links to a box above the payments board. */
const boxAt = (show: "money" | "refunds"): string => withQuery(consolePaths.orders, { show });

/**
 * Alerts only when the amount due has grown. From 500 to 800 it sends an alert for 800, the whole
 * amount and not the difference; an unchanged or smaller amount sends none. An order that was just
 * created has no earlier state and is skipped.
 */
export function alertOfRefund({ id, before, data }: StoredChange, store: Store): void {
  const order = toOrder(id, data);
  const dueBdt = refundByStaffBdt(order);
  if (!before || dueBdt <= refundByStaffBdt(toOrder(id, before))) return;
  alertStaff(store, OWNERS_ONLY, {
    title: `Refund due: ${formatTakaRounded(dueBdt)}`,
    body: `${order.buyerName} · ${orderShortRef(id)} ${order.itemTitle}`,
    link: boxAt("refunds"),
    tag: `refund-${id}`,
  });
}

/**
 * Alerts staff about a payment reported for an order that no longer waits for one, if the payment
 * hasn't been found.
 */
export function alertOfMissedPayment({ id, before, data }: StoredChange, store: Store): void {
  const [order, old] = [toOrder(id, data), toOrder(id, before ?? {})];
  const trxId = order.paymentCheck?.trxId ?? "";
  // Later changes to the same order don't alert again while the TrxID stays the same. Another
  // TrxID on an order that was already missed does, as there is a new payment to look for.
  const isKnown = isPaymentMissed(old) && old.paymentCheck?.trxId === trxId;
  if (!isPaymentMissed(order) || isKnown) return;
  alertStaff(store, "marketplace", {
    title: "Late payment to look for",
    body: `${order.buyerName} · ${orderShortRef(id)} · TrxID ${trxId}`,
    link: boxAt("money"),
    tag: `late-${trxId}`,
  });
}

/** Alerts staff about payments that no customer has reported within the usual time. */
export function alertOfUnclaimedMoney(store: Store, now = Date.now()): void {
  const unallocated = store.find({
    collection: "incomingPayments",
    where: [{ field: "matched", op: "==", value: false }],
  });
  // The query only narrows the payments to unmatched ones; isUnclaimed decides about the time. The
  // tag is built from the payment's id alone, so a later run finds the earlier alert and skips the
  // payment. A changed tag format would send alerts for old payments once more.
  for (const { id, data } of unallocated) {
    const payment = { id, ...INCOMING_PAYMENT(data) };
    const tag = `money-${id}`;
    if (!isUnclaimed(payment, now) || lastAlert(store, tag)) continue;
    const { channel, trxId, sender } = payment;
    alertStaff(store, "marketplace", {
      title: `Money without an order: ${formatTakaRounded(unallocatedBdt(payment))}`,
      body: `${paymentMethodKeyLabel(channel)} ${trxId}${sender && ` from ${sender}`}`,
      link: boxAt("money"),
      tag,
    });
  }
}
