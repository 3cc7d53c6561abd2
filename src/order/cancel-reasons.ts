import type { Sentence } from "../lib/sentence";

/** Why an order was cancelled, as shown to its buyer. */
export const CANCEL_REASON_TEXTS = {
  payment_overdue: {
    en: "Payment was not received in time.",
    bn: "সময়মতো পেমেন্ট পাইনি।",
  },
  payment_not_received_48h: {
    en: "Payment was not received within 48 hours.",
    bn: "৪৮ ঘণ্টার মধ্যে পেমেন্ট পাইনি।",
  },
  japan_sold_out: {
    en: "It is sold out in Japan, and we could not find it anywhere else.",
    bn: "জাপানে বিক্রি হয়ে গেছে, অন্য কোথাও পাইনি।",
  },
  cod_no_answer: {
    en: "We called three times to confirm this Cash on Delivery order but could not reach you.",
    bn: "ক্যাশ অন ডেলিভারি কনফার্ম করতে তিনবার ফোন করেছি, কিন্তু আপনাকে পাইনি।",
  },
  cod_declined: {
    en: "You told us on the phone that you no longer want this order.",
    bn: "আপনি ফোনে জানিয়েছেন, অর্ডারটি আর লাগবে না।",
  },
  cod_wrong_number: {
    en: "We could not reach you on the phone number given at checkout.",
    bn: "চেকআউটে দেওয়া ফোন নম্বরে আপনাকে পাইনি।",
  },
} satisfies Record<string, Sentence>;

/** Empty when no reason was given. */
export type CancelReason = keyof typeof CANCEL_REASON_TEXTS | "";
