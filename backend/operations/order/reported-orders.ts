import { isSamePhone } from "../../../src/lib/phone";
import { asText, asTexts } from "../../../src/lib/records";
import type { Allocation } from "../../../src/order/allocation";
import type { IncomingPayment } from "../../../src/order/incoming-payment";
import type { PaymentReportRequest } from "../../../src/order/operations";
import type { Order } from "../../../src/order/order";
import { REPORT_METHODS } from "../../../src/order/payment-methods";
import { normalizeTrxId } from "../../../src/order/payments";
import { MAX_CHECKOUT_LINES } from "../../../src/shop/checkout-links";
import { reject } from "../../errors";
import { createGuessRateLimit } from "../../rate-limits";
import type { Store } from "../../store";
import type { OperationContext } from "../handlers";
import { ordersOfLink } from "./chat-links";
import { storedOrder } from "./stored-orders";

const MIN_TRX_ID_LENGTH = 6;

/**
 * Limits the transactions per order, because all are stored and none should be found by guessing.
 * Strangers have a lower limit, so that the buyer can always add more.
 */
const MAX_TRX_IDS = { byBuyer: 30, byPhone: 10 };

/** Phone numbers are easy to guess, so wrong ones are limited per order. */
const guesses = createGuessRateLimit();

/** How the reporter got access to the orders. Others may know the phone number too. */
type Reporter = keyof typeof MAX_TRX_IDS;

/** Access without signing in as the buyer: by a chat-order link or the orders' phone number. */
function guestWith(
  request: PaymentReportRequest,
  orders: readonly Order[],
  store: Store,
): Reporter | null {
  const linked = ordersOfLink(store, asText(request.token));
  if (orders.every(({ id }) => linked.includes(id))) return "byBuyer";
  const isPhone = orders.every(({ buyerPhone }) => isSamePhone(asText(request.phone), buyerPhone));
  return isPhone ? "byPhone" : null;
}

export type ReportContext = Pick<OperationContext, "caller" | "store" | "now">;

/** The orders in a payment report, if the caller may report for them. */
export function findReportedOrders(
  request: PaymentReportRequest,
  { caller, store, now }: ReportContext,
): { orders: Order[]; reporter: Reporter } {
  const ids = [...new Set(asTexts(request.orderIds))];
  const orders = ids.map((id) => storedOrder(store, id)).filter((order) => order !== null);
  const isKnown =
    ids.length > 0 && ids.length <= MAX_CHECKOUT_LINES && orders.length === ids.length;
  if (isKnown && caller.uid && orders.every(({ buyerId }) => buyerId === caller.uid)) {
    return { orders, reporter: "byBuyer" };
  }

  const counted = [String(ids[0])];
  guesses.check(counted, now);
  const reporter = isKnown && guestWith(request, orders, store);
  if (reporter) return { orders, reporter };
  guesses.countWrong(counted, now);
  reject("permission-denied", {
    en: "We couldn’t find these orders. Sign in with the account that placed them.",
    bn: "অর্ডারগুলো পাওয়া যায়নি। যে অ্যাকাউন্ট থেকে অর্ডার করেছেন, সেটি দিয়ে সাইন ইন করুন।",
  });
}

/** Reads a customer's report into the form stored on orders. */
export function readReport({ method, trxId: typed, sender }: PaymentReportRequest) {
  const trxId = normalizeTrxId(typed);
  if (!REPORT_METHODS.some(({ key }) => key === method)) {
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
  const from = asText(sender).trim().slice(0, 60);
  return { method, trxId, ...(from && { sender: from }) };
}

/** A customer's report with the matching payment, if it has arrived. */
export type ReportedPayment = {
  report: ReturnType<typeof readReport> & { byPhone?: true };
  payment: IncomingPayment | undefined;
  allocations: readonly Allocation[];
};

/** The reported transactions with this one moved to the end. */
export function addReportedTrxId(
  reported: readonly string[],
  { trxId, byPhone }: ReportedPayment["report"],
): string[] {
  const others = reported.filter((other) => other !== trxId);
  if (others.length >= MAX_TRX_IDS[byPhone ? "byPhone" : "byBuyer"]) {
    reject("resource-exhausted", {
      en: "There are too many transaction IDs for this order. Please message us, and we look for your payment.",
      bn: "এই অর্ডারে অনেকগুলো ট্রানজেকশন আইডি দেওয়া হয়েছে। আমাদের মেসেজ করুন, আমরা আপনার পেমেন্ট খুঁজে দেখব।",
    });
  }
  return [...others, trxId];
}
