/*
 * Refuses reports of payments that cannot be taken, in English and Bengali. The reject functions
 * end the call with the same error code, whether the transaction belongs to another order or the
 * money has gone back. reportObstacle does not throw: it returns the sentence, or null, and leaves
 * the next step to its caller.
 */
import { formatDayMonth, formatRecentDate } from "../../../src/lib/dhaka-dates";
import { formatTakaRounded } from "../../../src/lib/money";
import type { Sentence } from "../../../src/lib/sentence";
import type { IncomingPayment } from "../../../src/order/incoming-payment";
import type { Order } from "../../../src/order/order";
import { customerRef } from "../../../src/order/order-ref";
import { toPayableOrder } from "../../../src/order/payable-orders";
import { isCodOrder } from "../../../src/order/payment-methods";
import { ENDED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import { reject } from "../../errors";

export const rejectUsedTransaction = (): never =>
  reject("already-exists", {
    en: "This transaction ID was already used for another order. Check it and try again.",
    bn: "এই ট্রানজেকশন আইডি আগে অন্য অর্ডারে ব্যবহার হয়েছে। মিলিয়ে দেখে আবার চেষ্টা করুন।",
  });

/**
 * The payment belongs to another order of the same buyer, whose page shows what happens to it.
 */
export function rejectOwnPayment(order: Order): never {
  const ref = customerRef(order);
  return reject("already-exists", {
    en: `This payment is with your order #${ref}. You can see there what happens with it.`,
    bn: `এই পেমেন্টটি আপনার #${ref} অর্ডারে আছে। টাকাটির কী হবে, সেই অর্ডারের পেজে দেখুন।`,
  });
}

/** Staff found no order for the payment and returned it before the customer reported it. */
export function rejectSentBack({
  at,
  amountBdt,
  refTrx,
}: NonNullable<IncomingPayment["sentBack"]>) {
  const sum = formatTakaRounded(amountBdt);
  const en = `We sent this ${sum} back to the number it came from on ${formatDayMonth(at)}`;
  const bn = `${formatRecentDate(at, true)} তারিখে এই ${sum} যে নম্বর থেকে এসেছিল, সেখানে ফেরত পাঠিয়েছি`;
  // The sentences above have no closing mark yet, so that the transaction ID can stand in brackets
  // before it: “.” in English, “।” in Bengali.
  const trx = refTrx && ` (TrxID ${refTrx})`;
  reject("already-exists", { en: `${en}${trx}.`, bn: `${bn}${trx}।` });
}

export const PAYMENT_FOUND: Sentence = {
  en: "We have found your payment already. A Zemora team member checks the amount and confirms your order.",
  bn: "আপনার পেমেন্ট আগেই পেয়েছি। Zemora টিম টাকার হিসাব মিলিয়ে অর্ডার কনফার্ম করবে।",
};

export const ALREADY_REFUNDED: Sentence = {
  en: "We have sent this money back to you already.",
  bn: "এই টাকা আমরা আপনাকে আগেই ফেরত পাঠিয়েছি।",
};

/** Why the payment can't be reported for the order now; null when it can. */
export function reportObstacle(order: Order, trxId: string): Sentence | null {
  // This comes first, so an ended order meets no obstacle even if it is paid in cash or its
  // customs check is pending.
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
  // Once a payment is found, the ID already on the report still passes, so the same report can be
  // sent again. Another ID, or an order without a report, gets PAYMENT_FOUND.
  return isFound && report?.trxId !== trxId ? PAYMENT_FOUND : null;
}
