import { isSamePhone } from "../../../src/lib/phone";
import { asText, asTexts } from "../../../src/lib/records";
import type { Sentence } from "../../../src/lib/sentence";
import type { PaymentReportAnswer, PaymentReportRequest } from "../../../src/order/operations";
import type { Order } from "../../../src/order/order";
import { dueOf } from "../../../src/order/order-money";
import { isCodOrder, REPORT_METHODS } from "../../../src/order/payment-methods";
import { isAt, PAID_ORDER_STATUSES, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { MAX_CHECKOUT_LINES } from "../../../src/shop/checkout-links";
import { reject } from "../../errors";
import { createGuessLimit } from "../../limits";
import { type Plain, Time } from "../../platform/values";
import type { Store } from "../../store";
import type { OperationContext } from "../handlers";
import { ordersOfLink } from "./chat-links";
import {
  assignPayment,
  extrasReportedWith,
  findIncomingPayment,
  type IncomingPayment,
  normalizeTrxId,
  ordersReportedWith,
  settle,
} from "./payments";
import { orderPath, storedOrder } from "./stored-orders";

const MIN_TRX_ID_LENGTH = 6;

/** Phone numbers are soon guessed, so wrong ones are counted for each order. */
const guesses = createGuessLimit();

/** Whoever isn't the buyer opens the orders with a chat's link or the phone number on them. */
function opensAsGuest(orders: readonly Order[], request: PaymentReportRequest, store: Store) {
  const linked = ordersOfLink(store, asText(request.token));
  return (
    orders.every(({ id }) => linked.includes(id)) ||
    orders.every(({ buyerPhone }) => isSamePhone(asText(request.phone), buyerPhone))
  );
}

function ordersToPay(
  request: PaymentReportRequest,
  { caller, store, now }: OperationContext,
): Order[] {
  const ids = [...new Set(asTexts(request.orderIds))];
  const orders = ids.map((id) => storedOrder(store, id)).filter((order) => order !== null);
  const isKnown =
    ids.length > 0 && ids.length <= MAX_CHECKOUT_LINES && orders.length === ids.length;
  if (isKnown && caller.uid && orders.every(({ buyerId }) => buyerId === caller.uid)) return orders;

  const counted = [String(ids[0])];
  guesses.check(counted, now);
  if (isKnown && opensAsGuest(orders, request, store)) return orders;
  guesses.countWrong(counted, now);
  reject("permission-denied", {
    en: "We couldn’t find these orders. Sign in with the account that placed them.",
    bn: "অর্ডারগুলো পাওয়া যায়নি। যে অ্যাকাউন্ট থেকে অর্ডার করেছেন, সেটি দিয়ে সাইন ইন করুন।",
  });
}

const reportFields = (request: PaymentReportRequest, trxId: string): Plain => {
  const sender = asText(request.sender).trim().slice(0, 60);
  return { method: request.method, trxId, ...(sender && { sender }) };
};

const rejectUsed = (): never =>
  reject("already-exists", {
    en: "This transaction ID was already used for another order. Check it and try again.",
    bn: "এই ট্রানজেকশন আইডি আগে অন্য অর্ডারে ব্যবহার হয়েছে। মিলিয়ে দেখে আবার চেষ্টা করুন।",
  });

/**
 * The real weight was above the estimate: the extra is paid for an order that is on its way. Null
 * when the report is about something else.
 */
function reportExtra(
  store: Store,
  [order, ...others]: readonly Order[],
  report: Plain,
  payment: IncomingPayment | undefined,
): PaymentReportAnswer | null {
  const trxId = String(report.trxId);
  const only = others.length === 0 ? order : undefined;
  const answer = { matched: payment !== undefined, autoConfirmed: false };
  const [reported] = extrasReportedWith(store, trxId);
  // The answer was lost, and the button pressed again.
  if (reported) return reported.id === only?.id ? answer : rejectUsed();
  if (only?.weighIn?.extraStatus !== "due") return null;
  if (payment?.matched || ordersReportedWith(store, trxId).length > 0) rejectUsed();
  store.write((batch) => {
    batch.update(orderPath(only.id), {
      "weighIn.extraStatus": "reported",
      "weighIn.extraReport": report,
    });
    if (payment) assignPayment(batch, payment, [only]);
  });
  return answer;
}

/** Somebody who pays several orders at once may report them one after the other. */
function reportedTogether(
  store: Store,
  orders: readonly Order[],
  trxId: string,
  payment: IncomingPayment | undefined,
): Order[] {
  const isOurs = ({ id }: Order) => orders.some((order) => order.id === id);
  const others = ordersReportedWith(store, trxId).filter((order) => !isOurs(order));
  const together = [...others, ...orders];
  const isFree =
    others.every(
      (other) => other.buyerId === orders[0]?.buyerId && isAt(UNPAID_ORDER_STATUSES, other),
    ) && (payment?.orderIds ?? []).every((id) => together.some((order) => order.id === id));
  return isFree ? together : rejectUsed();
}

/** Why nobody can pay for the order now; null when one can. */
function obstacle(order: Order): Sentence | null {
  if (!isAt(UNPAID_ORDER_STATUSES, order)) {
    return {
      en: "This order is not waiting for a payment any more. Refresh the page to see where it stands.",
      bn: "এই অর্ডার এখন আর পেমেন্টের অপেক্ষায় নেই। পেজটি রিফ্রেশ করে দেখুন।",
    };
  }
  if (isCodOrder(order))
    return {
      en: "This order is paid to the courier in cash.",
      bn: "এই অর্ডারের টাকা কুরিয়ারকে ক্যাশে দিতে হবে।",
    };
  return order.customsCheck === "pending"
    ? {
        en: "Please don’t pay yet — Zemora is checking the customs.",
        bn: "এখনই পেমেন্ট করবেন না — কাস্টমসে কত লাগবে, Zemora দেখছে।",
      }
    : null;
}

/** Looks for the money that a customer says to have sent. */
export function reportPayment(
  request: PaymentReportRequest,
  context: OperationContext,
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

  const orders = ordersToPay(request, context);
  const payment = findIncomingPayment(store, trxId);
  const paymentReport = reportFields(request, trxId);
  const extra = reportExtra(store, orders, paymentReport, payment);
  if (extra) return extra;
  if (orders.every((order) => order.bkashTrxId === trxId && isAt(PAID_ORDER_STATUSES, order))) {
    return { matched: true, autoConfirmed: true };
  }
  const reason = orders.map(obstacle).find(Boolean);
  if (reason) reject("failed-precondition", reason);
  const together = reportedTogether(store, orders, trxId, payment);

  return store.write((batch) => {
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
    for (const { id } of orders) batch.update(orderPath(id), { paymentReport, bkashTrxId: trxId });
    const autoConfirmed = payment !== undefined && settle(batch, payment, together, now);
    return { matched: payment !== undefined, autoConfirmed };
  });
}
