/*
 * Describes a buyer's request to return an order: the possible reasons, the statuses with their
 * texts, and the reader that turns a stored document into a typed request. The reason and status
 * types are the keys of the label tables, so those tables decide which values exist. The record
 * tables further down use these types for the stored fields and for each step of the history.
 */
import { list, number, type ReadBy, record, text, texts, time, word } from "../lib/record-table";
import { asNumber } from "../lib/records";
import type { Bilingual } from "../lib/sentence";

/**
 * Left without a type annotation, because `ReturnReason` is taken from the keys; annotating it as
 * a record of strings would widen that type to any string.
 */
export const RETURN_REASON_LABELS = {
  damaged: { en: "Arrived damaged", bn: "ভাঙা বা নষ্ট অবস্থায় এসেছে" },
  wrong_item: { en: "Wrong item sent", bn: "ভুল পণ্য এসেছে" },
  not_as_described: { en: "Not as described", bn: "বর্ণনার সাথে মেলে না" },
  missing_parts: { en: "Missing parts or accessories", bn: "কিছু অংশ বা অ্যাকসেসরিজ নেই" },
  fake: { en: "Not genuine / counterfeit", bn: "আসল নয়, নকল পণ্য" },
  not_working: { en: "Doesn’t work", bn: "কাজ করে না" },
  other: { en: "Other problem", bn: "অন্য সমস্যা" },
};

export type ReturnReason = keyof typeof RETURN_REASON_LABELS;

/**
 * A key added here joins `ReturnStatus` and then needs a help text below before the code compiles.
 * Nothing forces a decision on whether it is open, so check `OPEN_RETURN_STATUSES` by hand.
 */
export const RETURN_STATUS_LABELS = {
  requested: { en: "Waiting for seller", bn: "বিক্রেতার উত্তরের অপেক্ষায়" },
  zemora_review: { en: "Zemora is reviewing", bn: "Zemora যাচাই করছে" },
  approved: { en: "Approved — refund in progress", bn: "কনফার্ম হয়েছে, রিফান্ড আসছে" },
  denied: { en: "Not accepted", bn: "নেওয়া যায়নি" },
  refunded: { en: "Refunded", bn: "টাকা ফেরত দেওয়া হয়েছে" },
  cancelled: { en: "Withdrawn", bn: "রিকোয়েস্ট তুলে নিয়েছেন" },
};

export type ReturnStatus = keyof typeof RETURN_STATUS_LABELS;

/**
 * An approved return still counts as open, since its refund has yet to be sent. While a return has
 * one of these statuses, `refundDueBdt` gives 0 for its order, so moving a status in or out of
 * this list also changes which orders appear among the refunds due.
 */
export const OPEN_RETURN_STATUSES: readonly ReturnStatus[] = [
  "requested",
  "zemora_review",
  "approved",
];

/** True while somebody still has to act on the return. */
export const isReturnOpen = (status: ReturnStatus | null): boolean =>
  status !== null && OPEN_RETURN_STATUSES.includes(status);

/**
 * The 3 days are plain wording in both languages and have to be edited by hand if the period
 * changes.
 */
export const RETURN_STATUS_HELP: Record<ReturnStatus, Bilingual> = {
  requested: {
    en: "The seller has 3 days to answer. If they don’t accept, Zemora decides.",
    bn: "উত্তর দিতে বিক্রেতার হাতে ৩ দিন আছে। তিনি রাজি না হলে Zemora দেখবে।",
  },
  zemora_review: {
    en: "The seller didn’t accept. Zemora is checking your photos and will decide soon.",
    bn: "বিক্রেতা রাজি হননি। Zemora আপনার ছবি দেখছে, শিগগির জানাবে।",
  },
  approved: {
    en: "Zemora will contact you to collect the item, then send your refund by bKash.",
    bn: "পণ্যটি নিতে Zemora যোগাযোগ করবে, তারপর বিকাশে রিফান্ড পাঠাবে।",
  },
  denied: {
    en: "This return was not accepted. Contact Zemora support if you think this is wrong.",
    bn: "দুঃখিত, রিটার্নটি নেওয়া যায়নি। ভুল মনে হলে Zemora সাপোর্টে জানান।",
  },
  refunded: { en: "Your refund has been sent.", bn: "আপনার রিফান্ড পাঠানো হয়েছে।" },
  cancelled: {
    en: "You withdrew this return request.",
    bn: "আপনি রিটার্নের রিকোয়েস্ট তুলে নিয়েছেন।",
  },
};

const RETURN_STEP = record({
  by: word<"buyer" | "seller" | "admin">(),
  /** The status after the step. */
  status: word<ReturnStatus>(),
  at: time,
  note: text(),
});

/**
 * Derived from the reader, so a field added to the table appears in the type without a second
 * edit.
 */
export type ReturnStep = ReadBy<typeof RETURN_STEP>;

/** A buyer's request to return an order, `v4Returns/{orderId}`. Only the back end writes it. */
const RETURN_REQUEST = record({
  buyerId: text(),
  sellerId: text(),
  kind: text(),
  itemId: text(),
  itemTitle: text(),
  // A quantity that reads as 0 becomes 1, so a request covers at least one piece when no number
  // was stored.
  quantity: (stored) => asNumber(stored) || 1,
  /** The part that staff refund by transfer. */
  amountBdt: number(),
  /** The part that goes back to the buyer's wallet automatically. */
  walletBdt: number(),
  reason: word<ReturnReason>(),
  details: text(),
  photos: texts,
  status: word<ReturnStatus>(),
  sellerNote: text(),
  adminNote: text(),
  /** Every step, starting with the request. */
  history: list(RETURN_STEP),
  createdAt: time,
  updatedAt: time,
});

export type ReturnRequest = ReadBy<typeof RETURN_REQUEST> & { orderId: string };

/**
 * The order's id comes from the caller, not from a stored field, and is set last so that nothing
 * read from the data can replace it.
 */
export const toReturnRequest = (orderId: string, data: Record<string, unknown>): ReturnRequest => ({
  ...RETURN_REQUEST(data),
  orderId,
});
