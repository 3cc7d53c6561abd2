import { consolePaths } from "../../../src/base/paths";
import { HOUR_MS } from "../../../src/lib/time";
import type { Order } from "../../../src/order/order";
import { orderShortRef } from "../../../src/order/order-ref";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { Time } from "../../platform/values";
import type { Store } from "../../store";
import { notifyUsers } from "../account/notify-users";
import { alertStaff, lastAlert } from "../staff/alert-staff";
import { forBuyer } from "./notices";
import { findOrders, storedOrder, updateOrder } from "./stored-orders";

/** Customers get an answer to their payment report within a day. */
const ANSWER_AFTER_MS = 20 * HOUR_MS;

const isWaiting = ({ paymentCheck }: Order, trxId: string): boolean =>
  paymentCheck?.status === "waiting" && paymentCheck.trxId === trxId;

/**
 * Records that a reported payment wasn't found, for all orders that it was reported for. They can
 * be paid again, and end after their deadline.
 */
export function markAsMissing(store: Store, { paymentCheck }: Order, now: number): void {
  const { orderIds = [], trxId = "" } = paymentCheck ?? {};
  store.write((batch) => {
    for (const id of orderIds) {
      const order = storedOrder(batch, id);
      if (!order || !isWaiting(order, trxId)) continue;
      const at = new Time(now);
      updateOrder(batch, id, {
        "paymentCheck.status": "missing",
        // An order that was paid otherwise remembers when this was reported.
        ...(isAt(UNPAID_ORDER_STATUSES, order) && { "paymentCheck.at": at }),
        updatedAt: at,
      });
    }
  });
}

/**
 * True when a message about this payment would have come: later payments to the same account have
 * one. Banks send none.
 */
function wouldBeKnown({ paymentCheck: check }: Order, store: Store): boolean {
  if (!check) return false;
  const later = store.find({
    collection: "incomingPayments",
    where: [{ field: "createdAt", op: ">=", value: new Time(check.at) }],
    limit: 100,
  });
  return later.some(({ data }) => data.channel === check.method);
}

/** Asks the customer to compare the transaction ID, and staff to look into the account. */
function askBoth(order: Order, trxId: string, store: Store): void {
  const tag = `unfound-payment-${trxId}`;
  if (lastAlert(store, tag)) return;
  alertStaff(store, "marketplace", {
    title: "A reported payment was not found for a day",
    body: `${trxId} for ${orderShortRef(order.id)} · look into the account, and say whether it came`,
    link: consolePaths.order(order.id),
    tag,
  });
  const title = { en: "We still look for your payment", bn: "আপনার পেমেন্ট এখনো খুঁজছি" };
  const body = {
    en: `We have found no money with the transaction ID ${trxId} yet. Please compare it with your payment message, and correct it on the order's page if it is wrong. Don't pay again.`,
    bn: `ট্রানজেকশন আইডি ${trxId} দিয়ে এখনো কোনো টাকা পাইনি। পেমেন্টের মেসেজের সাথে মিলিয়ে দেখুন, ভুল হলে অর্ডারের পেজে ঠিক করে দিন। আবার টাকা পাঠাবেন না।`,
  };
  notifyUsers(
    [forBuyer(order, { type: "payment_incomplete", title, body, byLetter: true })],
    store,
  );
}

/** Answers reports of payments that haven't arrived, mostly because of a mistyped ID. */
export function answerUnfoundReports(store: Store, now = Date.now()): void {
  const where = { field: "status", op: "in", value: [...UNPAID_ORDER_STATUSES] } as const;
  for (const { id } of findOrders(store, where)) {
    // An earlier order of the same payment may have changed this one.
    const order = storedOrder(store, id);
    const { trxId = "", at = 0 } = order?.paymentCheck ?? {};
    if (!order || !isWaiting(order, trxId) || now - at < ANSWER_AFTER_MS) continue;
    if (wouldBeKnown(order, store)) markAsMissing(store, order, now);
    else store.together(() => askBoth(order, trxId, store));
  }
}
