/*
 * Holds longer texts for proxy quotes and words the reason why a request is closed.
 */
import { type Sentence, storedSentence } from "../../lib/sentence";
import type { ProxyRequest } from "../request";

export const QUESTION_SENT: Sentence = {
  en: "Your question has been sent to Zemora. Check back here once they reply — this page will update automatically.",
  bn: "আপনার প্রশ্ন Zemora-কে পাঠানো হয়েছে। উত্তর এলে এই পেজেই দেখতে পাবেন।",
};

export const ACCEPTING_MEANS: Sentence = {
  en: "Accepting this quote creates a real Zemora order for this sourcing request at the price shown here. It does not process payment by itself — Zemora will follow up on payment through the usual channel.",
  bn: "কোটেশনটি মেনে নিলে এই দামেই আপনার অর্ডার তৈরি হবে। টাকা এখনই কাটা হবে না, পেমেন্ট পরে করবেন।",
};

/** Why a request is closed; empty while it is open. */
export function closedText({
  status,
  declineReason,
  declineReasonBn,
  unavailableNote,
  unavailableNoteBn,
}: Pick<
  ProxyRequest,
  "status" | "declineReason" | "declineReasonBn" | "unavailableNote" | "unavailableNoteBn"
>): Sentence {
  // Without a note a fixed sentence stands in, because an empty result would read as an open
  // request.
  if (status === "unavailable") {
    return unavailableNote
      ? storedSentence(unavailableNote, unavailableNoteBn)
      : { en: "This item can’t be bought.", bn: "এই পণ্যটি কেনা যাচ্ছে না।" };
  }
  // Callers test the result for truth, so the empty string is what keeps their notice away.
  if (status !== "declined") return "";
  // Trimmed so that a reason of spaces adds no "Reason:" part. With "Sold out" the English text
  // ends in " Reason: Sold out"; the Bengali one uses declineReasonBn, or the same reason if that
  // is empty.
  const reason = declineReason.trim();
  return {
    en: `This request is closed, and no order was created.${reason && ` Reason: ${reason}`}`,
    bn: `রিকোয়েস্টটি বন্ধ হয়েছে, কোনো অর্ডার হয়নি।${reason && ` কারণ: ${declineReasonBn || reason}`}`,
  };
}
