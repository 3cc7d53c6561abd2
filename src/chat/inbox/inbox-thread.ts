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
import { DAY_MS } from "../../lib/time";
import { INBOX_CHANNELS } from "./channels";

export const INBOX_THREADS = "inboxThreads";

/** So long after a customer's last message the outside channels take an answer. */
const REPLY_WINDOW_MS = DAY_MS;

const positiveOrNull: FieldReader<number | null> = (stored) => {
  const amount = anyNumber(stored);
  return amount > 0 ? amount : null;
};

const filledTexts =
  (most: number): FieldReader<string[]> =>
  (stored) =>
    asList(stored).map(String).filter(Boolean).slice(0, most);

const PENDING_REPLY = record({
  /** One for each message that the assistant wants to send. */
  parts: texts,
  /** Ids of the products whose cards would go with them. */
  cards: texts,
  /** Why it waits. */
  reason: text(),
  intent: text(),
  createdAt: anyNumber,
});

/** A reply of the assistant that waits for somebody's approval. */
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
  /** Links that the customer or the team has sent. */
  items: (stored: unknown) =>
    asList(stored)
      .map(DRAFT_LINK)
      .filter(({ url }) => /^https?:\/\//.test(url)),
  /** What was named without a link. */
  products: (stored: unknown) =>
    asList(stored)
      .filter((entry) => asText(asRecord(entry).title).trim())
      .slice(0, 10)
      .map(DRAFT_PRODUCT),
  /** What the team has already told the customer. */
  agreedTotalBdt: positiveOrNull,
  email: text(),
  name: text(),
  phone: textOrNull,
  address: text(),
  /** What is still needed. */
  missing: (stored: unknown) => NEEDED.filter((part) => asList(stored).includes(part)),
  /** The customer has said that they want to order. */
  wants: flag,
  ready: flag,
  updatedAt: anyNumber,
});

/** The order that the assistant gathers in a conversation. */
export type OrderDraft = ReadBy<typeof ORDER_DRAFT>;

const orderDraft: FieldReader<OrderDraft | null> = (stored) =>
  stored && typeof stored === "object" && !Array.isArray(stored) ? ORDER_DRAFT(stored) : null;

const PREPARED_DRAFT = record({ id: text(), totalBdt: positiveOrNull, problems: anyNumber });

/** The priced draft made of it, which waits among the chat orders. */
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
  /** To be collected on delivery. */
  codBdt: anyNumber,
});

/** What a customer has ordered, paid and still owes, in whole Taka. */
export type ChatMoneySummary = ReadBy<typeof CHAT_MONEY>;

const chatMoney: FieldReader<ChatMoneySummary | null> = (stored) => {
  const money = CHAT_MONEY(stored);
  return money.orders > 0 ? money : null;
};

const STATUS = oneOf("open", "snoozed", "resolved");

/**
 * One customer's conversation on one channel, `inboxThreads/{id}`. Only the back end writes it. Times
 * are plain milliseconds, 0 for none.
 */
export const toInboxThread = documentOf(
  record({
    channel: (stored) => INBOX_CHANNELS.find((channel) => channel === stored) ?? "messenger",
    /** The channel's own id of the customer. */
    externalId: text(),
    name: text(),
    avatar: textOrNull,
    /** As `inboxPhoneKey` gives it. */
    phoneKey: textOrNull,
    /** The customer's account. */
    uid: textOrNull,
    /** Names the record with what the assistant remembers of the customer. */
    customerKey: text(),
    /** "banglish" is Bengali in Latin letters. */
    lang: oneOf("bn", "banglish", "en"),
    lastMessage: text(),
    lastMessageAt: anyNumber,
    lastInboundAt: anyNumber,
    lastOutboundAt: anyNumber,
    /** "staff", "bot", "system"; anything else is the assistant. */
    lastOutboundBy: text(),
    unread: anyNumber,
    status: (stored: unknown) => (stored === "done" ? "resolved" : STATUS(stored)),
    snoozeUntil: positiveOrNull,
    assignedTo: textOrNull,
    assignedName: textOrNull,
    /** A number that the customer has typed and that is another customer's. */
    suggestedPhone: textOrNull,
    /** The customer wants no follow-ups. */
    optOut: flag,
    /** While it is open, the assistant doesn't take the conversation back. */
    openTicketId: textOrNull,
    selectedProductId: textOrNull,
    aiOff: flag,
    /** Until then the assistant leaves the conversation to a person. */
    humanUntil: anyNumber,
    attention: flag,
    attentionReason: text(),
    pending: pendingReply,
    followupAt: positiveOrNull,
    followupNote: text(),
    /** The chat on the website that this conversation is. */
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
 * Whether a conversation with somebody's phone number is theirs: visitors of the website may type
 * anybody's. There an account tells it, or an order that was made in the chat itself.
 */
export const isWithCustomer = (
  { channel, uid, orderIds }: Pick<InboxThread, "channel" | "uid" | "orderIds">,
  customer: Customer,
): boolean =>
  channel !== "web" ||
  (customer.uid !== "" && uid === customer.uid) ||
  orderIds.includes(customer.orderId);

export const needsAttention = ({ pending, attention }: InboxThread): boolean =>
  pending !== null || attention;

/** How long the channel still takes an answer, in ms; Infinity on the website, 0 when it is too late. */
export function replyWindowLeft(
  { channel, lastInboundAt }: Pick<InboxThread, "channel" | "lastInboundAt">,
  now: number,
): number {
  if (channel === "web") return Number.POSITIVE_INFINITY;
  return lastInboundAt > 0 ? Math.max(0, lastInboundAt + REPLY_WINDOW_MS - now) : 0;
}

/** The form in which conversations hold a customer's phone; null for what is no number. */
export function inboxPhoneKey(phone: string): string | null {
  const digits = digitsOf(phone);
  if (/^01\d{9}$/.test(digits)) return `88${digits}`;
  if (/^1\d{9}$/.test(digits)) return `880${digits}`;
  return /^\d{8,15}$/.test(digits) ? digits : null;
}
