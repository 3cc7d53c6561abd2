/*
 * Builds the bilingual texts for return reasons, return statuses and their help lines. The English
 * comes from the return request module, the Bengali is written here, and one helper joins them key
 * by key as the module loads. Both sides share a key type, so a new reason or status doesn't
 * compile until it has Bengali too.
 */
import type { Sentence } from "../../lib/sentence";
import {
  RETURN_REASON_LABELS,
  RETURN_STATUS_HELP,
  RETURN_STATUS_LABELS,
  type ReturnReason,
  type ReturnStatus,
} from "../return-request";

type Words<Key extends string> = Record<Key, Sentence>;

/**
 * The English table decides the keys and their order: { a: "x" } and { a: "y" } become { a: { en:
 * "x", bn: "y" } }.
 */
const withBengali = <Key extends string>(
  english: Record<Key, string>,
  bengali: Record<Key, string>,
): Words<Key> => {
  // TypeScript types the result of Object.keys as string[], so the cast brings the key type back.
  const keys = Object.keys(english) as Key[];
  return Object.fromEntries(
    keys.map((key) => [key, { en: english[key], bn: bengali[key] }]),
  ) as Words<Key>;
};

/** What buyers read of a return; staff and sellers read the English alone. */
export const RETURN_REASONS = withBengali<ReturnReason>(RETURN_REASON_LABELS, {
  damaged: "ভাঙা বা নষ্ট অবস্থায় এসেছে",
  wrong_item: "ভুল পণ্য এসেছে",
  not_as_described: "বর্ণনার সাথে মেলে না",
  missing_parts: "কিছু অংশ বা অ্যাকসেসরিজ নেই",
  fake: "আসল নয়, নকল পণ্য",
  not_working: "কাজ করে না",
  other: "অন্য সমস্যা",
});

export const RETURN_STATUSES = withBengali<ReturnStatus>(RETURN_STATUS_LABELS, {
  requested: "বিক্রেতার উত্তরের অপেক্ষায়",
  zemora_review: "Zemora যাচাই করছে",
  approved: "কনফার্ম হয়েছে, রিফান্ড আসছে",
  denied: "নেওয়া যায়নি",
  refunded: "টাকা ফেরত দেওয়া হয়েছে",
  cancelled: "তুলে নিয়েছেন",
});

export const RETURN_HELP = withBengali<ReturnStatus>(RETURN_STATUS_HELP, {
  requested: "উত্তর দিতে বিক্রেতার হাতে ৩ দিন আছে। তিনি রাজি না হলে Zemora দেখবে।",
  zemora_review: "বিক্রেতা রাজি হননি। Zemora আপনার ছবি দেখছে, শিগগির জানাবে।",
  approved: "পণ্যটি নিতে Zemora যোগাযোগ করবে, তারপর বিকাশে রিফান্ড পাঠাবে।",
  denied: "দুঃখিত, রিটার্নটি নেওয়া যায়নি। ভুল মনে হলে Zemora সাপোর্টে জানান।",
  refunded: "আপনার রিফান্ড পাঠানো হয়েছে।",
  cancelled: "আপনি রিটার্নের রিকোয়েস্ট তুলে নিয়েছেন।",
});
