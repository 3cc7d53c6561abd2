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
  /** False only when the shop's page says that the item is gone. */
  available: (stored: unknown) => stored !== false,
  /** Why the shop's page couldn't be read. */
  error: text(),
});

export type ChatOrderDraftItem = ReadBy<typeof DRAFT_ITEM>;

/** An order that the assistant found in a conversation, `chatOrderDrafts/{id}`. */
export const toChatOrderDraft = documentOf(
  record({
    threadId: text(),
    channel: text(),
    /** A channel of the inbox. */
    threadChannel: text(),
    customer: record({ name: text(), phoneKey: text(), address: text() }),
    items: list(DRAFT_ITEM),
    /** The exchange rate used for its prices: Taka per yen. */
    rate: anyNumber,
    totalBdt: positiveOrNull,
    /** Why the draft can't be approved yet, one sentence each. */
    problems: texts,
    /** "waiting" until staff decide. */
    status: text(),
    createdAt: time,
  }),
);

export type ChatOrderDraft = ReturnType<typeof toChatOrderDraft>;

/**
 * A screenshot of a payment from a conversation, `paymentProofs/{id}`, with the details read from
 * it.
 */
export const toPaymentProof = documentOf(
  record({
    threadId: text(),
    method: text(),
    trxId: text(),
    amountBdt: (stored: unknown) => (typeof stored === "number" ? stored : null),
    /** The last digits of the number that paid. */
    sender4: text(),
    /** The time of payment, as written in the picture. */
    timeText: text(),
    status: text(),
    reason: text(),
    /** The path of the picture in file storage. */
    imagePath: text(),
    orderIds: texts,
    createdAt: time,
  }),
);

export type PaymentProof = ReturnType<typeof toPaymentProof>;
