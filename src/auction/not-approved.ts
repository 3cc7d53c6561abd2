import type { Bilingual } from "../lib/sentence";

/** Shown to members who try to sell before Zemora has approved them. */
export const NOT_APPROVED_TO_SELL: Bilingual = {
  en: "Your account isn't approved to sell yet — request seller access first.",
  bn: "আপনার অ্যাকাউন্ট এখনো বিক্রির অনুমোদন পায়নি। আগে বিক্রেতা হওয়ার আবেদন করুন।",
};
