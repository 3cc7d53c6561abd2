/*
 * Reduces the orders of one checkout to a single step, then words that step for the buyer in
 * English and Bangla. nextStepOf drops the ended orders, splits the rest and lets the first group
 * that isn't empty decide, so the sequence of its checks is its priority. nextStepText gets the
 * step from its caller and looks at the orders only for the wording. It has no text for "ended",
 * so a caller must deal with that step first.
 */
import type { Bilingual } from "../../lib/sentence";
import type { Order } from "../../order/order";
import { isPaymentBeingChecked, splitUnpaidOrders } from "../../order/payable-orders";
import { isCodOrder } from "../../order/payment-methods";
import { ENDED_ORDER_STATUSES, isAt } from "../../order/status";

/** The next step for the orders of a checkout. */
export type NextStep =
  /** All orders were cancelled or refunded. */
  | "ended"
  /** Zemora calls to confirm Cash on Delivery. */
  | "call"
  /** Paid, or confirmed by phone. */
  | "confirmed"
  /** Staff find out the customs charge before the buyer can pay. */
  | "customs"
  /** The reported payment is being checked. */
  | "checking"
  | "pay";

export function nextStepOf(orders: readonly Order[]): NextStep {
  // Ended orders must not influence the step: one confirmed and one cancelled order leave only the
  // confirmed one, which gives "confirmed". An empty list also gives "ended".
  const live = orders.filter((order) => !isAt(ENDED_ORDER_STATUSES, order));
  if (live.length === 0) return "ended";
  const { held, payable, cod } = splitUnpaidOrders(live);
  // Payable orders outrank held and cash ones, so one held and one payable order give "pay", not
  // "customs". A single payable order whose payment isn't being checked is enough for "pay".
  if (payable.length > 0) return payable.every(isPaymentBeingChecked) ? "checking" : "pay";
  if (held.length > 0) return "customs";
  return cod.length > 0 ? "call" : "confirmed";
}

/** The buyer's text for the next step. */
export function nextStepText(
  step: Exclude<NextStep, "ended">,
  orders: readonly Order[],
): Bilingual {
  // The first order speaks for the whole checkout; an empty list gets the shop wording.
  const isProxy = orders[0]?.kind === "proxy";
  switch (step) {
    case "call":
      return {
        en: "Zemora will call you to confirm, then the seller ships it. Pay the courier in cash when it arrives.",
        bn: "Zemora ফোন করে কনফার্ম করবে, তারপর বিক্রেতা পাঠাবেন। পণ্য হাতে পেয়ে কুরিয়ারকে নগদ টাকা দিন।",
      };
    case "customs":
      return {
        en: "Zemora is confirming the Bangladesh customs. We’ll message you the final total — then you pay and we buy it in Japan.",
        bn: "কাস্টমসে কত লাগবে, আমরা দেখছি। মোট কত দিতে হবে জানাব — তারপর আপনি পেমেন্ট করবেন, আর আমরা জাপানে কিনব।",
      };
    case "checking":
      return isProxy
        ? {
            en: "We are checking your payment, then we buy it in Japan.",
            bn: "আপনার পেমেন্ট যাচাই হচ্ছে, তারপর আমরা জাপানে কিনব।",
          }
        : {
            en: "We are checking your payment, then the seller ships it.",
            bn: "আপনার পেমেন্ট যাচাই হচ্ছে, তারপর বিক্রেতা পাঠাবেন।",
          };
    case "confirmed":
      if (isProxy) {
        return {
          en: "Payment confirmed — Zemora is buying it in Japan now.",
          bn: "পেমেন্ট কনফার্ম হয়েছে — Zemora এখন জাপানে কিনছে।",
        };
      }
      // One order that isn't cash on delivery is enough to switch the whole checkout to the text
      // about a confirmed payment.
      return orders.every(isCodOrder)
        ? {
            en: "Order confirmed — the seller is preparing it. Pay the courier in cash when it arrives.",
            bn: "অর্ডার কনফার্ম হয়েছে — বিক্রেতা প্যাক করছেন। পণ্য হাতে পেয়ে কুরিয়ারকে নগদ টাকা দিন।",
          }
        : {
            en: "Payment confirmed — the seller is preparing your order.",
            bn: "পেমেন্ট কনফার্ম হয়েছে — বিক্রেতা আপনার অর্ডার প্যাক করছেন।",
          };
    case "pay":
      return isProxy
        ? {
            en: "One step left: pay below. A Zemora team member checks the payment, then we buy it in Japan.",
            bn: "আর একটি ধাপ বাকি: নিচে পেমেন্ট করুন। Zemora টিম পেমেন্ট মিলিয়ে দেখবে, তারপর আমরা জাপানে কিনব।",
          }
        : {
            en: "One step left: pay below so the seller can ship it.",
            bn: "আর একটি ধাপ বাকি: নিচে পেমেন্ট করুন, তাহলেই বিক্রেতা পাঠাতে পারবেন।",
          };
  }
}
