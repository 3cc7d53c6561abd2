/*
 * Compares an order's stored data before and after a change and sends the buyer a notice when the
 * difference concerns money. Three functions each turn both states into orders, return early when
 * the change is none of their business, build the text in English and Bangla and hand one notice
 * to notifyUsers. A newly created order has no state before and causes none of these notices.
 * Because the difference decides and not the present state, a later unrelated write to the same
 * order repeats nothing.
 */
import { formatDayMonthClock } from "../../../src/lib/dhaka-dates";
import { formatTakaRounded } from "../../../src/lib/money";
import { type Bilingual, joinSentences } from "../../../src/lib/sentence";
import { type Order, toOrder } from "../../../src/order/order";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import type { Store, StoredChange } from "../../store";
import { notifyUsers } from "../account/notify-users";
import { forBuyer } from "./notices";
import { orderNameInNotices, sendsSharedNotice } from "./order-name-in-notices";
import { refundByStaffBdt, refundPromise } from "./refund-promise";
import { payableUntil } from "./schedules";

/**
 * Notifies the buyer that money for an order without a due sum will be refunded. Cancelled orders
 * have their own notice.
 */
export function notifyOfRefundDue({ id, before, data }: StoredChange, store: Store): void {
  const order = toOrder(id, data);
  // Only the change into "cancelled" is skipped. Money that arrives for an order that was
  // cancelled earlier still gets this notice.
  if (!before || (order.status === "cancelled" && before.status !== data.status)) return;
  // The rise counts, not the sum: from ৳200 to ৳500 is ৳300 more. A refund lowers the sum, so it
  // ends at the next check.
  const moreBdt = refundByStaffBdt(order) - refundByStaffBdt(toOrder(id, before));
  if (moreBdt <= 0) return;
  const [name, more] = [orderNameInNotices(order, store), formatTakaRounded(moreBdt)];
  const came = {
    en: `${name.en}: ${more} has arrived that was not due any more.`,
    bn: `${name.bn}: ${more} এসেছে, যা আর দিতে হতো না।`,
  };
  // The promise names the whole sum that staff owe, which can exceed what has just arrived: ৳300
  // more on top of ৳200 is promised as ৳500.
  const body = joinSentences(came, refundPromise([order]));
  notifyUsers([forBuyer(order, { type: "refund_due", body, byLetter: true })], store);
}

/** Notifies the buyer that staff didn't find the reported transaction. */
export function notifyOfMissedPayment({ id, before, data }: StoredChange, store: Store): void {
  const order = toOrder(id, data);
  const { status, trxId } = order.paymentCheck ?? {};
  // Only the change into "missing" counts, so further writes while the check stays missing send
  // nothing.
  const wasMissing = before && toOrder(id, before).paymentCheck?.status === "missing";
  if (!before || status !== "missing" || wasMissing || !sendsSharedNotice(order, store)) return;
  const title = { en: "We could not find your payment", bn: "আপনার পেমেন্ট খুঁজে পাইনি" };
  const name = orderNameInNotices(order, store);
  const came = {
    en: `${name.en}: no money has come with the transaction ID ${trxId}. Please compare it with your payment message, and type it again on the order's page.`,
    bn: `${name.bn}: ট্রানজেকশন আইডি ${trxId} দিয়ে কোনো টাকা পাইনি। পেমেন্টের মেসেজের সাথে মিলিয়ে অর্ডারের পেজে আবার লিখুন।`,
  };
  const until = payableUntil(order);
  // An order past the unpaid statuses isn't threatened with cancellation; its notice ends after
  // the request to compare the ID.
  const deadline = isAt(UNPAID_ORDER_STATUSES, order)
    ? {
        en: `Without a payment, the order is cancelled on ${formatDayMonthClock(until)}.`,
        bn: `পেমেন্ট না পেলে ${formatDayMonthClock(until, true)}-এ অর্ডার বাতিল হবে।`,
      }
    : "";
  const body = joinSentences(came, deadline);
  notifyUsers(
    [forBuyer(order, { type: "payment_incomplete", title, body, byLetter: true })],
    store,
  );
}

const wayBack = ({ amountBdt, mode, refTrx }: Order["refunds"][number]): Bilingual => {
  const sum = formatTakaRounded(amountBdt);
  if (mode === "wallet") {
    return { en: `${sum} is in your Zem Wallet.`, bn: `${sum} আপনার Zem Wallet-এ আছে।` };
  }
  // An empty reference leaves out the whole bracket.
  const trx = refTrx && ` (TrxID ${refTrx})`;
  return { en: `We have sent ${sum} back to you${trx}.`, bn: `${sum} ফেরত পাঠিয়েছি${trx}।` };
};

/** Notifies the buyer of a refund. Credits for a parcel's weight have their own notice. */
export function notifyOfRefund({ id, before, data }: StoredChange, store: Store): void {
  const [order, old] = [toOrder(id, data), toOrder(id, before ?? {})];
  // Refunds past the old length are the new ones: with one before and three now, two are reported.
  // This relies on new refunds being added at the end.
  const sent = order.refunds.slice(old.refunds.length);
  // True only for the change that first stores a weigh-in; refunds after that are announced here.
  const isForWeight = order.weighIn !== null && old.weighIn === null;
  if (!before || sent.length === 0 || isForWeight || order.kind === "deposit") return;
  const type = order.kind === "shop" ? "shop_order_refunded" : "order_refunded";
  // A partial refund, for instance of an overpayment, doesn't end the order.
  const title = isAt(ENDED_ORDER_STATUSES, order)
    ? undefined
    : { en: "Part of your money is back", bn: "কিছু টাকা ফেরত দেওয়া হয়েছে" };
  const body = joinSentences(`${order.itemTitle}:`, ...sent.map(wayBack));
  notifyUsers([forBuyer(order, { type, title, body, byLetter: true })], store);
}
