import { digitsOf } from "../../lib/phone";
import {
  anyNumber,
  documentOf,
  type FieldReader,
  flag,
  list,
  oneOf,
  type ReadBy,
  record,
  text,
  textOrNull,
  texts,
} from "../../lib/record-table";
import { asList, asRecord, asText } from "../../lib/records";
import { CHANNEL_META, INBOX_CHANNELS } from "./channels";

export const INBOX_THREADS = "inboxThreads";

const positiveOrNull: FieldReader<number | null> = (stored) => {
  const amount = anyNumber(stored);
  return amount > 0 ? amount : null;
};

const filledTexts =
  (most: number): FieldReader<string[]> =>
  (stored) =>
    asList(stored).map(String).filter(Boolean).slice(0, most);

const PENDING_REPLY = record({
  /** One text per message that the assistant wants to send. */
  parts: texts,
  /** The ids of products to send as cards. */
  cards: texts,
  /** The reason why it needs approval. */
  reason: text(),
  intent: text(),
  createdAt: anyNumber,
});

/** A reply by the assistant that waits for approval. */
type PendingReply = ReadBy<typeof PENDING_REPLY>;

const pendingReply: FieldReader<PendingReply | null> = (stored) => {
  const reply = PENDING_REPLY(stored);
  return reply.parts.length > 0 ? reply : null;
};

const DRAFT_LINK = record({
  url: text(),
  source: text(),
  at: anyNumber,
  by: oneOf("customer", "team"),
});

const quantity: FieldReader<number> = (stored) => Math.min(99, Math.max(1, anyNumber(stored) || 1));

const DRAFT_PRODUCT = record({
  title: text(200),
  qty: quantity,
  priceJpy: positiveOrNull,
  from: oneOf("customer", "photo", "team"),
});

const NEEDED = ["items", "name", "phone", "address"] as const;

const ORDER_DRAFT = record({
  /** Links sent by the customer or the team. */
  items: (stored: unknown) =>
    asList(stored)
      .map(DRAFT_LINK)
      .filter(({ url }) => /^https?:\/\//.test(url)),
  /** Products mentioned without a link. */
  products: (stored: unknown) =>
    asList(stored)
      .filter((entry) => asText(asRecord(entry).title).trim())
      .slice(0, 10)
      .map(DRAFT_PRODUCT),
  /** The total that the team has already promised. */
  agreedTotalBdt: positiveOrNull,
  email: text(),
  name: text(),
  phone: textOrNull,
  address: text(),
  /** The details that are still missing. */
  missing: (stored: unknown) => NEEDED.filter((part) => asList(stored).includes(part)),
  /** True when the customer has said that they want to order. */
  wants: flag,
  ready: flag,
  updatedAt: anyNumber,
});

/** The order details that the assistant collects in a conversation. */
export type OrderDraft = ReadBy<typeof ORDER_DRAFT>;

const orderDraft: FieldReader<OrderDraft | null> = (stored) =>
  stored && typeof stored === "object" && !Array.isArray(stored) ? ORDER_DRAFT(stored) : null;

const PREPARED_DRAFT = record({ id: text(), totalBdt: positiveOrNull, problems: anyNumber });

/** The draft order with prices, which appears among the chat orders. */
export type PreparedOrderDraft = ReadBy<typeof PREPARED_DRAFT>;

const preparedDraft: FieldReader<PreparedOrderDraft | null> = (stored) => {
  const draft = PREPARED_DRAFT(stored);
  return draft.id ? draft : null;
};

const CHAT_MONEY = record({
  orders: anyNumber,
  orderedBdt: anyNumber,
  paidBdt: anyNumber,
  dueBdt: anyNumber,
  /** The amount to pay on delivery. */
  codBdt: anyNumber,
});

/** The total that a customer has ordered, paid and still owes, in whole Taka. */
export type ChatMoneySummary = ReadBy<typeof CHAT_MONEY>;

const chatMoney: FieldReader<ChatMoneySummary | null> = (stored) => {
  const money = CHAT_MONEY(stored);
  return money.orders > 0 ? money : null;
};

const STATUS = oneOf("open", "snoozed", "resolved");

/**
 * A customer's conversation on one channel, `inboxThreads/{id}`. Only the back end writes it.
 * Times are in milliseconds, 0 for none.
 */
export const toInboxThread = documentOf(
  record({
    channel: (stored) => INBOX_CHANNELS.find((channel) => channel === stored) ?? "messenger",
    /** The channel's id of the customer. */
    externalId: text(),
    name: text(),
    avatar: textOrNull,
    /** In the format of `inboxPhoneKey`. */
    phoneKey: textOrNull,
    /** The user id of the customer's account. */
    uid: textOrNull,
    /** The id of the assistant's memory of this customer. */
    customerKey: text(),
    /** "banglish" is Bengali written in Latin letters. */
    lang: oneOf("bn", "banglish", "en"),
    lastMessage: text(),
    lastMessageAt: anyNumber,
    lastInboundAt: anyNumber,
    lastOutboundAt: anyNumber,
    /** "staff", "bot" or "system"; any other value means the assistant. */
    lastOutboundBy: text(),
    unread: anyNumber,
    status: (stored: unknown) => (stored === "done" ? "resolved" : STATUS(stored)),
    snoozeUntil: positiveOrNull,
    assignedTo: textOrNull,
    assignedName: textOrNull,
    /** A phone number that the customer has typed. The team decides whether it is theirs. */
    suggestedPhone: textOrNull,
    /** True when the customer doesn't want follow-ups. */
    optOut: flag,
    /** While this ticket is open, the assistant doesn't answer in the conversation. */
    openTicketId: textOrNull,
    selectedProductId: textOrNull,
    aiOff: flag,
    /** Until this time, only people answer in the conversation. */
    humanUntil: anyNumber,
    attention: flag,
    attentionReason: text(),
    pending: pendingReply,
    followupAt: positiveOrNull,
    followupNote: text(),
    /** The id of the website chat behind this conversation. */
    chatId: textOrNull,
    createdAt: anyNumber,
    orderDraft,
    orderDraftPrepared: preparedDraft,
    orderIds: list(String, 20),
    labels: filledTexts(8),
    money: chatMoney,
  }),
);

export type InboxThread = ReturnType<typeof toInboxThread>;

type Customer = { uid: string; orderId: string };

/**
 * True when the owner of a phone number really takes part in the conversation. On the website
 * anyone can type any number, so it must have an account or an order made in this chat.
 */
export const isWithCustomer = (
  { channel, uid, orderIds }: Pick<InboxThread, "channel" | "uid" | "orderIds">,
  customer: Customer,
): boolean =>
  channel !== "web" ||
  (customer.uid !== "" && uid === customer.uid) ||
  orderIds.includes(customer.orderId);

/** True when a visitor of the website has typed the number, so that it can be anybody's. */
export const isPhoneUnconfirmed = ({
  channel,
  uid,
  phoneKey,
  orderIds,
}: Pick<InboxThread, "channel" | "uid" | "phoneKey" | "orderIds">): boolean =>
  channel === "web" && uid === null && phoneKey !== null && orderIds.length === 0;

export const needsAttention = ({ pending, attention }: InboxThread): boolean =>
  pending !== null || attention;

/**
 * Returns the time left to reply on the channel, in ms; Infinity on the website, 0 when it is
 * over.
 */
export function replyWindowLeft(
  { channel, lastInboundAt }: Pick<InboxThread, "channel" | "lastInboundAt">,
  now: number,
): number {
  return Math.max(0, lastInboundAt + CHANNEL_META[channel].answerWindowMs - now);
}

/** Converts a phone number to the format stored in conversations; null when it isn't valid. */
export function inboxPhoneKey(phone: string): string | null {
  const digits = digitsOf(phone);
  if (/^01\d{9}$/.test(digits)) return `88${digits}`;
  if (/^1\d{9}$/.test(digits)) return `880${digits}`;
  return /^\d{8,15}$/.test(digits) ? digits : null;
}
