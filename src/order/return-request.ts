import { list, number, type ReadBy, record, text, texts, time, word } from "../lib/record-table";
import { asNumber } from "../lib/records";

export const RETURN_REASON_LABELS = {
  damaged: "Arrived damaged",
  wrong_item: "Wrong item sent",
  not_as_described: "Not as described",
  missing_parts: "Missing parts or accessories",
  fake: "Not genuine / counterfeit",
  not_working: "Doesn’t work",
  other: "Other problem",
} as const;

export type ReturnReason = keyof typeof RETURN_REASON_LABELS;

export const RETURN_STATUS_LABELS = {
  requested: "Waiting for seller",
  zemora_review: "Zemora is reviewing",
  approved: "Approved — refund in progress",
  denied: "Not accepted",
  refunded: "Refunded",
  cancelled: "Withdrawn",
} as const;

export type ReturnStatus = keyof typeof RETURN_STATUS_LABELS;

/** Somebody still has to do something about it. */
export const isReturnOpen = (status: ReturnStatus | null): boolean =>
  status !== null && ["requested", "zemora_review", "approved"].includes(status);

export const RETURN_STATUS_HELP: Record<ReturnStatus, string> = {
  requested: "The seller has 3 days to answer. If they don’t accept, Zemora decides.",
  zemora_review: "The seller didn’t accept. Zemora is checking your photos and will decide soon.",
  approved: "Zemora will contact you to collect the item, then send your refund by bKash.",
  denied: "This return was not accepted. Contact Zemora support if you think this is wrong.",
  refunded: "Your refund has been sent.",
  cancelled: "You withdrew this return request.",
};

const RETURN_STEP = record({
  by: word<"buyer" | "seller" | "admin">(),
  /** The status that the step has reached. */
  status: word<ReturnStatus>(),
  at: time,
  note: text(),
});

export type ReturnStep = ReadBy<typeof RETURN_STEP>;

/** A buyer's wish to send an order back, `v4Returns/{orderId}`. The back end alone writes it. */
const RETURN_REQUEST = record({
  buyerId: text(),
  sellerId: text(),
  kind: text(),
  itemId: text(),
  itemTitle: text(),
  quantity: (stored) => asNumber(stored) || 1,
  /** To be sent back by staff. */
  amountBdt: number(),
  /** Goes back into the buyer's wallet by itself. */
  walletBdt: number(),
  reason: word<ReturnReason>(),
  details: text(),
  photos: texts,
  status: word<ReturnStatus>(),
  sellerNote: text(),
  adminNote: text(),
  /** Each step that was taken, the request first. */
  history: list(RETURN_STEP),
  createdAt: time,
  updatedAt: time,
});

export type ReturnRequest = ReadBy<typeof RETURN_REQUEST> & { orderId: string };

export const toReturnRequest = (orderId: string, data: Record<string, unknown>): ReturnRequest => ({
  ...RETURN_REQUEST(data),
  orderId,
});
