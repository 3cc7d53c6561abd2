import { consolePaths } from "../../../src/base/paths";
import { formatDayMonth, formatRecentDate } from "../../../src/lib/dhaka-dates";
import { formatTakaRounded } from "../../../src/lib/money";
import { isSamePhone } from "../../../src/lib/phone";
import { asText, asTexts } from "../../../src/lib/records";
import type { Sentence } from "../../../src/lib/sentence";
import type { IncomingPayment } from "../../../src/order/incoming-payment";
import { isPaymentMissed } from "../../../src/order/late-report";
import type { PaymentReportAnswer, PaymentReportRequest } from "../../../src/order/operations";
import type { Order } from "../../../src/order/order";
import { countedOf } from "../../../src/order/order-journal";
import { dueOf, extraDueBdt, isExtraOpen } from "../../../src/order/order-money";
import { customerRef, orderShortRef } from "../../../src/order/order-ref";
import { awaitsMoney, toPayableOrder } from "../../../src/order/payable-orders";
import { isCodOrder, REPORT_METHODS } from "../../../src/order/payment-methods";
import { normalizeTrxId } from "../../../src/order/payments";
import { ENDED_ORDER_STATUSES, isAt, PAID_ORDER_STATUSES } from "../../../src/order/status";
import { MAX_CHECKOUT_LINES } from "../../../src/shop/checkout-links";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import { createGuessRateLimit } from "../../rate-limits";
import type { Store } from "../../store";
import type { OperationContext } from "../handlers";
import { alertStaff } from "../staff/alert-staff";
import { findAllocations } from "./allocations";
import { ordersOfLink } from "./chat-links";
import { mayMovePayment, movePaymentAway } from "./move-payment";
import { elsewhereBdt, quotationPaidWith } from "./paid-elsewhere";
import { hasStill, holdersOf, isSettledWith, leftFor } from "./payment-place";
import { extrasReportedWith, findIncomingPayment, ordersReportedWith } from "./payments";
import { settleExtra, settlePayment } from "./settle-payment";
import { orderPath, storedOrder } from "./stored-orders";

const MIN_TRX_ID_LENGTH = 6;

/** Each stays with the order, and none may be guessed. Strangers leave room for the buyer's own. */
const MAX_TRX_IDS = { buyer: 30, phone: 10 };

/** Phone numbers are soon guessed, so wrong ones are counted for each order. */
const guesses = createGuessRateLimit();

/** What has opened the orders: the phone number on them may be known to others, too. */
type Key = keyof typeof MAX_TRX_IDS;

/** Whoever isn't signed in as the buyer opens the orders with a chat's link or the phone number on them. */
function keyOfGuest(orders: readonly Order[], request: PaymentReportRequest, store: Store) {
  const linked = ordersOfLink(store, asText(request.token));
  if (orders.every(({ id }) => linked.includes(id))) return "buyer";
  const isPhone = orders.every(({ buyerPhone }) => isSamePhone(asText(request.phone), buyerPhone));
  return isPhone ? "phone" : null;
}

type Reporting = Pick<OperationContext, "caller" | "store" | "now">;

function ordersToPay(
  request: PaymentReportRequest,
  { caller, store, now }: Reporting,
): { orders: Order[]; key: Key } {
  const ids = [...new Set(asTexts(request.orderIds))];
  const orders = ids.map((id) => storedOrder(store, id)).filter((order) => order !== null);
  const isKnown =
    ids.length > 0 && ids.length <= MAX_CHECKOUT_LINES && orders.length === ids.length;
  if (isKnown && caller.uid && orders.every(({ buyerId }) => buyerId === caller.uid)) {
    return { orders, key: "buyer" };
  }

  const counted = [String(ids[0])];
  guesses.check(counted, now);
  const key = isKnown && keyOfGuest(orders, request, store);
  if (key) return { orders, key };
  guesses.countWrong(counted, now);
  reject("permission-denied", {
    en: "We couldn’t find these orders. Sign in with the account that placed them.",
    bn: "অর্ডারগুলো পাওয়া যায়নি। যে অ্যাকাউন্ট থেকে অর্ডার করেছেন, সেটি দিয়ে সাইন ইন করুন।",
  });
}

const reportFields = (request: PaymentReportRequest, trxId: string, key: Key) => {
  const sender = asText(request.sender).trim().slice(0, 60);
  const byPhone = key === "phone";
  return { method: request.method, trxId, ...(sender && { sender }), ...(byPhone && { byPhone }) };
};

const rejectUsed = (): never =>
  reject("already-exists", {
    en: "This transaction ID was already used for another order. Check it and try again.",
    bn: "এই ট্রানজেকশন আইডি আগে অন্য অর্ডারে ব্যবহার হয়েছে। মিলিয়ে দেখে আবার চেষ্টা করুন।",
  });

/** The same person's payment: its order says where the money is, and what becomes of it. */
function rejectOwn(order: Order): never {
  const ref = customerRef(order);
  return reject("already-exists", {
    en: `This payment is with your order #${ref}. You can see there what happens with it.`,
    bn: `এই পেমেন্টটি আপনার #${ref} অর্ডারে আছে। টাকাটির কী হবে, সেই অর্ডারের পেজে দেখুন।`,
  });
}

/** Staff have found no order for it, and the customer asks for it only now. */
function rejectSentBack({ at, amountBdt, refTrx }: NonNullable<IncomingPayment["sentBack"]>) {
  const sum = formatTakaRounded(amountBdt);
  const en = `We sent this ${sum} back to the number it came from on ${formatDayMonth(at)}`;
  const bn = `${formatRecentDate(at, true)} তারিখে এই ${sum} যে নম্বর থেকে এসেছিল, সেখানে ফেরত পাঠিয়েছি`;
  const trx = refTrx && ` (TrxID ${refTrx})`;
  reject("already-exists", { en: `${en}${trx}.`, bn: `${bn}${trx}।` });
}

const PAYMENT_FOUND: Sentence = {
  en: "We have found your payment already. A Zemora team member checks the amount and confirms your order.",
  bn: "আপনার পেমেন্ট আগেই পেয়েছি। Zemora টিম টাকার হিসাব মিলিয়ে অর্ডার কনফার্ম করবে।",
};

const GONE_BACK: Sentence = {
  en: "We have sent this money back to you already.",
  bn: "এই টাকা আমরা আপনাকে আগেই ফেরত পাঠিয়েছি।",
};

/** All that were reported, this one last. */
function withTrxId(reported: readonly string[], trxId: string, key: Key): string[] {
  const others = reported.filter((other) => other !== trxId);
  if (others.length >= MAX_TRX_IDS[key]) {
    reject("resource-exhausted", {
      en: "There are too many transaction IDs for this order. Please message us, and we look for your payment.",
      bn: "এই অর্ডারে অনেকগুলো ট্রানজেকশন আইডি দেওয়া হয়েছে। আমাদের মেসেজ করুন, আমরা আপনার পেমেন্ট খুঁজে দেখব।",
    });
  }
  return [...others, trxId];
}

/**
 * The real weight was above the estimate: the extra is paid for an order that is on its way. Null
 * when the report is about something else.
 */
function reportExtra(
  store: Store,
  [order, ...others]: readonly Order[],
  report: ReturnType<typeof reportFields>,
  payment: IncomingPayment | undefined,
): PaymentReportAnswer | null {
  const { trxId } = report;
  const only = others.length === 0 ? order : undefined;
  const matched = payment !== undefined;
  const [reported] = extrasReportedWith(store, trxId);
  if (reported && reported.id !== only?.id) rejectUsed();
  // The answer was lost, and the button pressed again.
  if (reported && payment?.matched) return { matched, autoConfirmed: false, missingBdt: 0 };
  if (!only?.weighIn || !isExtraOpen(only)) return null;
  if (extraDueBdt(only) === 0) reject("failed-precondition", PAYMENT_FOUND);
  if (payment?.matched || ordersReportedWith(store, trxId).length > 0) rejectUsed();
  const key = report.byPhone ? "phone" : "buyer";
  const extraTrxIds = withTrxId(only.weighIn.extraTrxIds, trxId, key);
  return store.write((batch) => {
    batch.update(orderPath(only.id), {
      "weighIn.extraStatus": "reported",
      "weighIn.extraReport": report,
      "weighIn.extraTrxIds": extraTrxIds,
    });
    const settlement = payment && settleExtra(batch, payment, only);
    return { matched, autoConfirmed: false, missingBdt: settlement?.missingBdt ?? 0 };
  });
}

/**
 * Others of the same buyer's orders for which the transaction was reported before: those that still wait
 * for it, and ended ones that give its money to a new order instead of sending it back.
 */
function reportedBefore(
  store: Store,
  orders: readonly Order[],
  trxId: string,
  payment: IncomingPayment | undefined,
): { open: Order[]; ended: Order[] } {
  const isOurs = (id: string) => orders.some((order) => order.id === id);
  const others = ordersReportedWith(store, trxId).filter(({ id }) => !isOurs(id));
  const open = others.filter((order) => awaitsMoney(order) && !isSettledWith(order, trxId));
  const ended = orders.some(awaitsMoney)
    ? others.filter((order) => mayMovePayment(order, trxId))
    : [];
  const free = [...open, ...ended];
  const isFree =
    extrasReportedWith(store, trxId).length === 0 &&
    others.every(({ buyerId }) => buyerId === orders[0]?.buyerId) &&
    others.every((order) => order.bkashTrxId !== trxId || free.includes(order)) &&
    (payment?.orderIds ?? []).every((id) => isOurs(id) || free.some((order) => order.id === id));
  if (isFree) return { open, ended };
  const isOwn = ({ buyerId }: Order) => buyerId === orders[0]?.buyerId;
  const [holder] = holdersOf(store, trxId, payment?.orderIds).filter(({ id }) => !isOurs(id));
  return holder && isOwn(holder) ? rejectOwn(holder) : rejectUsed();
}

/** Why nobody can report this payment for the order now; null when one can. */
function obstacle(order: Order, trxId: string): Sentence | null {
  if (isAt(ENDED_ORDER_STATUSES, order)) return null;
  if (isCodOrder(order)) {
    return {
      en: "This order is paid to the courier in cash.",
      bn: "এই অর্ডারের টাকা কুরিয়ারকে ক্যাশে দিতে হবে।",
    };
  }
  if (order.customsCheck === "pending") {
    return {
      en: "Please don’t pay yet — Zemora is checking the customs.",
      bn: "এখনই পেমেন্ট করবেন না — কাস্টমসে কত লাগবে, Zemora দেখছে।",
    };
  }
  const { report, isFound } = toPayableOrder(order);
  return isFound && report?.trxId !== trxId ? PAYMENT_FOUND : null;
}

/** Perhaps the order is for what was quoted, and perhaps for something that is still to be paid. */
function alertOfQuotation(
  store: Store,
  [order]: readonly Order[],
  trxId: string,
  quotation: string,
): void {
  if (!order) return;
  alertStaff(store, "marketplace", {
    title: `Is this order what ${quotation} was for?`,
    body: `${order.buyerName} · ${orderShortRef(order.id)} · TrxID ${trxId} has paid the quotation. Approve it for the order only if it is the same sale.`,
    link: consolePaths.order(order.id),
    tag: `quoted-${trxId}`,
  });
}

/** Orders that have ended or are paid leave a payment to the others; without any, it goes back by the first. */
function stillOpen(orders: readonly Order[]): readonly Order[] {
  const open = orders.filter(awaitsMoney);
  return open.length > 0 ? open : orders.slice(0, 1);
}

/** Looks for the money that a customer says to have sent. */
export function reportPayment(
  request: PaymentReportRequest,
  context: Reporting,
): PaymentReportAnswer {
  const { store, now } = context;
  const trxId = normalizeTrxId(request.trxId);
  if (!REPORT_METHODS.some(({ key }) => key === request.method)) {
    reject("invalid-argument", {
      en: "Choose how you paid.",
      bn: "কীভাবে পেমেন্ট করেছেন, বেছে নিন।",
    });
  }
  if (trxId.length < MIN_TRX_ID_LENGTH) {
    reject("invalid-argument", {
      en: "Type the transaction ID from the payment message.",
      bn: "পেমেন্টের মেসেজে যে ট্রানজেকশন আইডি আছে, সেটি লিখুন।",
    });
  }

  const opened = ordersToPay(request, context);
  const orders = stillOpen(opened.orders);
  const payment = findIncomingPayment(store, trxId);
  const matched = payment !== undefined;
  const paymentReport = reportFields(request, trxId, opened.key);
  // What is left of an advance may be due beside the extra.
  const isForExtra = request.isExtra === true || !orders.some(awaitsMoney);
  const extra = isForExtra && reportExtra(store, orders, paymentReport, payment);
  if (extra) return extra;
  if (orders.every((order) => countedOf(order, trxId) > 0 && isAt(PAID_ORDER_STATUSES, order))) {
    // The rest needs a payment of its own.
    if (orders.some(awaitsMoney)) rejectUsed();
    return { matched, autoConfirmed: true, missingBdt: 0 };
  }
  const isPaid = (order: Order) =>
    isAt(PAID_ORDER_STATUSES, order) && !awaitsMoney(order) && !isPaymentMissed(order);
  if (orders.every((order) => order.bkashTrxId === trxId && isPaid(order))) {
    return { matched: true, autoConfirmed: true, missingBdt: 0 };
  }
  const reason = orders.map((order) => obstacle(order, trxId)).find(Boolean);
  if (reason) reject("failed-precondition", reason);
  if (payment?.sentBack && payment.matched) rejectSentBack(payment.sentBack);
  const isElsewhere = payment !== undefined && elsewhereBdt(store, trxId) >= payment.amountBdt;
  const quotation = isElsewhere && quotationPaidWith(store, trxId, orders[0]?.buyerPhone ?? "");
  if (isElsewhere && !quotation) rejectUsed();
  const { open: others, ended } = reportedBefore(store, orders, trxId, payment);
  if (!orders.every((order) => hasStill(order, trxId))) reject("failed-precondition", GONE_BACK);
  const claimed = orders.filter((order) => !isSettledWith(order, trxId));
  if (claimed.length === 0) rejectUsed();
  const reported = claimed.map((order) => ({
    ...order,
    bkashTrxId: trxId,
    reportedTrxIds: withTrxId(order.reportedTrxIds, trxId, opened.key),
  }));
  // Somebody who pays several orders at once may report them one after the other.
  const together = [...others.filter(({ bkashTrxId }) => bkashTrxId === trxId), ...reported];

  if (quotation) alertOfQuotation(store, orders, trxId, quotation.what);
  const allocations = findAllocations(store, trxId);
  return store.write((batch) => {
    for (const order of ended) movePaymentAway(batch, order, trxId, allocations);
    const paymentCheck = {
      status: "waiting",
      verdict: "",
      expectedBdt: dueOf(together),
      receivedBdt: null,
      method: request.method,
      trxId,
      source: "report",
      orderIds: together.map(({ id }) => id),
      at: new Time(now),
    };
    const updatedAt = new Time(now);
    for (const { id } of together) batch.update(orderPath(id), { paymentCheck, updatedAt });
    for (const { id, reportedTrxIds } of reported) {
      batch.update(orderPath(id), { paymentReport, bkashTrxId: trxId, reportedTrxIds });
    }
    if (quotation) return { matched, autoConfirmed: false, missingBdt: 0 };
    const left = payment && leftFor(store, payment, [...others, ...ended, ...reported]);
    const settlement = left && settlePayment(batch, left, [...others, ...reported], now);
    return { matched, ...(settlement ?? { autoConfirmed: false, missingBdt: 0 }) };
  });
}
