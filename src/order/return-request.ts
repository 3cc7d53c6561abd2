import { asList, asNumber, asRecord, asText, asTexts } from "../lib/records";
import { toMillis } from "../lib/time";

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

export const RETURN_STATUS_HELP: Record<ReturnStatus, string> = {
  requested: "The seller has 3 days to answer. If they don’t accept, Zemora decides.",
  zemora_review: "The seller didn’t accept. Zemora is checking your photos and will decide soon.",
  approved: "Zemora will contact you to collect the item, then send your refund by bKash.",
  denied: "This return was not accepted. Contact Zemora support if you think this is wrong.",
  refunded: "Your refund has been sent.",
  cancelled: "You withdrew this return request.",
};

export type ReturnStep = {
  by: "buyer" | "seller" | "admin";
  /** The status that the step has reached. */
  status: ReturnStatus;
  at: number;
  note: string;
};

/** A buyer's wish to send an order back, `v4Returns/{orderId}`. The back end alone writes it. */
export type ReturnRequest = {
  orderId: string;
  buyerId: string;
  sellerId: string;
  kind: string;
  itemId: string;
  itemTitle: string;
  quantity: number;
  /** To be refunded. */
  amountBdt: number;
  reason: ReturnReason;
  details: string;
  photos: string[];
  status: ReturnStatus;
  sellerNote: string;
  adminNote: string;
  /** Each step that was taken, the request first. */
  history: ReturnStep[];
  createdAt: number;
  updatedAt: number;
};

const readStep = (stored: unknown): ReturnStep => {
  const { by, status, at, note } = asRecord(stored);
  return {
    by: by as ReturnStep["by"],
    status: status as ReturnStatus,
    at: toMillis(at),
    note: asText(note),
  };
};

export const toReturnRequest = (orderId: string, data: Record<string, unknown>): ReturnRequest => ({
  orderId,
  buyerId: asText(data.buyerId),
  sellerId: asText(data.sellerId),
  kind: asText(data.kind),
  itemId: asText(data.itemId),
  itemTitle: asText(data.itemTitle),
  quantity: asNumber(data.quantity) || 1,
  amountBdt: asNumber(data.amountBdt),
  reason: data.reason as ReturnReason,
  details: asText(data.details),
  photos: asTexts(data.photos),
  status: data.status as ReturnStatus,
  sellerNote: asText(data.sellerNote),
  adminNote: asText(data.adminNote),
  history: asList(data.history).map(readStep),
  createdAt: toMillis(data.createdAt),
  updatedAt: toMillis(data.updatedAt),
});
