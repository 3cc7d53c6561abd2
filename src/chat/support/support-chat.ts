import { flag, oneOf, type ReadBy, record, text, time } from "../../lib/record-table";
import { asNumber, type UnknownRecord } from "../../lib/records";
import { MINUTE_MS } from "../../lib/time";
import { cutText } from "../../lib/words";

export type ChatCustomer = { name: string; phone: string; email: string; uid?: string };

/** The topic of a chat: general, or one order. */
export type ChatSubject =
  | { type: "general"; orderId: null; orderNumber: null }
  | { type: "order"; orderId: string; orderNumber: string };

export const GENERAL_SUBJECT: ChatSubject = { type: "general", orderId: null, orderNumber: null };

/** A conversation between a customer and the team, `chats/{id}`. */
export type SupportChat = {
  id: string;
  type: "general" | "order";
  orderId: string | null;
  orderNumber: string | null;
  customer: ChatCustomer;
  /** The beginning of the latest message. */
  lastMessage: string;
  createdAt: unknown;
  lastMessageAt: unknown;
  unreadForAdmin: number;
  unreadForCustomer: number;
  /** Milliseconds, by the sender's clock. */
  lastAdminEmailAt: number | null;
  status: string;
  /**
   * The assistant is writing a reply until this time, in milliseconds. Only the worker sets it.
   */
  agentTypingUntil?: number;
};

export type ChatSide = "customer" | "admin";

export const MAX_MESSAGE_LENGTH = 4_000;

/** A message, `chats/{id}/messages/{id}`. */
const CHAT_MESSAGE = record({
  sender: oneOf("customer", "admin"),
  senderName: text(200),
  text: text(MAX_MESSAGE_LENGTH),
  createdAt: time,
  read: flag,
});

/** A message when it is sent, with fields that no page shows. */
export const SENT_MESSAGE = record({
  ...CHAT_MESSAGE.fields,
  /**
   * The language in which the author uses the site. The text alone may not show it, for example
   * when it is only a link.
   */
  lang: text(10),
});

export type SupportChatMessage = ReadBy<typeof CHAT_MESSAGE> & {
  id: string;
  /** Marks messages of the assistant. */
  via?: "agent";
};

export const toChatMessage = (id: string, stored: UnknownRecord): SupportChatMessage => ({
  ...CHAT_MESSAGE(stored),
  id,
  ...(stored.via === "agent" && { via: "agent" }),
});

export const CHAT_REPLY_NOTE = "Zemora typically replies within a few hours.";

/** The worker's error code when the chat doesn't exist or the token is wrong. */
export const CHAT_UNKNOWN = "chat-unknown";

/** The author's name when the customer gave none. */
export const CUSTOMER_NAME = "Customer";

export const normaliseChat = (id: string, stored: Record<string, unknown>): SupportChat => ({
  ...(stored as Omit<SupportChat, "id">),
  id,
  orderId: (stored.orderId as string) ?? null,
  orderNumber: (stored.orderNumber as string) ?? null,
  unreadForAdmin: asNumber(stored.unreadForAdmin),
  unreadForCustomer: asNumber(stored.unreadForCustomer),
  lastAdminEmailAt: (stored.lastAdminEmailAt as number) ?? null,
  status: (stored.status as string) || "open",
});

/** Returns a new chat. `now` is the server's time, in the format of the database that is used. */
export const newChat = (subject: ChatSubject, customer: ChatCustomer, now: unknown) => ({
  ...subject,
  customer,
  createdAt: now,
  lastMessageAt: now,
  lastMessage: "",
  unreadForAdmin: 0,
  unreadForCustomer: 0,
  lastAdminEmailAt: null,
  status: "open",
});

export const newMessage = (sender: ChatSide, senderName: string, text: string, now: unknown) => ({
  sender,
  senderName,
  text,
  createdAt: now,
  read: false,
});

/** Returns the field with a side's number of unread messages. */
export const unreadField = (side: ChatSide) =>
  side === "admin" ? "unreadForAdmin" : "unreadForCustomer";

export const otherSide = (side: ChatSide): ChatSide => (side === "admin" ? "customer" : "admin");

/** Returns the fields that describe the latest message. */
export const chatSummary = (text: string, now: unknown) => ({
  lastMessage: cutText(text, 140),
  lastMessageAt: now,
});

/** While a customer keeps writing, the team gets at most one e-mail every ten minutes. */
export const isStaffEmailDue = (lastAdminEmailAt: number | null, now: number): boolean =>
  lastAdminEmailAt === null || now - lastAdminEmailAt > 10 * MINUTE_MS;
