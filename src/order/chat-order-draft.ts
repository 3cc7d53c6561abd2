import {
  anyNumber,
  documentOf,
  type FieldReader,
  list,
  type ReadBy,
  record,
  text,
  texts,
  time,
} from "../lib/record-table";

export const CHAT_ORDER_DRAFTS = "chatOrderDrafts";
export const PAYMENT_PROOFS = "paymentProofs";

const positiveOrNull: FieldReader<number | null> = (stored) => {
  const amount = anyNumber(stored);
  return amount > 0 ? amount : null;
};

const DRAFT_ITEM = record({
  url: text(),
  title: text(),
  priceJpy: positiveOrNull,
  imageUrl: text(),
  marketplace: text(),
  /** A key of the pricing categories. */
  category: (stored: unknown) => text()(stored) || "default",
  /** False only when the shop says that it is gone. */
  available: (stored: unknown) => stored !== false,
  /** Why the shop's page could not be read. */
  error: text(),
});

export type ChatOrderDraftItem = ReadBy<typeof DRAFT_ITEM>;

/** An order that the assistant has found in a conversation, `chatOrderDrafts/{id}`. */
export const toChatOrderDraft = documentOf(
  record({
    threadId: text(),
    channel: text(),
    /** A channel of the inbox. */
    threadChannel: text(),
    customer: record({ name: text(), phoneKey: text(), address: text() }),
    items: list(DRAFT_ITEM),
    /** Taka for a yen at which it was priced. */
    rate: anyNumber,
    totalBdt: positiveOrNull,
    /** Why nobody can approve it as it is, a sentence each. */
    problems: texts,
    /** "waiting" until somebody has decided. */
    status: text(),
    createdAt: time,
  }),
);

export type ChatOrderDraft = ReturnType<typeof toChatOrderDraft>;

/** A screenshot of a payment from a conversation, `paymentProofs/{id}`, and what was read in it. */
export const toPaymentProof = documentOf(
  record({
    threadId: text(),
    method: text(),
    trxId: text(),
    amountBdt: (stored: unknown) => (typeof stored === "number" ? stored : null),
    /** The last digits of the number that has paid. */
    sender4: text(),
    /** When it was paid, as the picture says it. */
    timeText: text(),
    status: text(),
    reason: text(),
    /** Where the picture lies among the files. */
    imagePath: text(),
    orderIds: texts,
    createdAt: time,
  }),
);

export type PaymentProof = ReturnType<typeof toPaymentProof>;
