import { flag, oneOf, type ReadBy, record, text, time } from "../../lib/record-table";
import { asNumber, type UnknownRecord } from "../../lib/records";
import { MINUTE_MS } from "../../lib/time";

export type ChatCustomer = { name: string; phone: string; email: string; uid?: string };

/** What a chat is about: anything, or one order. */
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
  /** The start of the latest message. */
  lastMessage: string;
  createdAt: unknown;
  lastMessageAt: unknown;
  unreadForAdmin: number;
  unreadForCustomer: number;
  /** Milliseconds by the sender's clock. */
  lastAdminEmailAt: number | null;
  status: string;
  /** The assistant composes a reply until then, in milliseconds; only the worker writes it. */
  agentTypingUntil?: number;
};

export type ChatSide = "customer" | "admin";

export const MAX_MESSAGE_LENGTH = 4_000;

/** What people write, `chats/{id}/messages/{id}`. */
const CHAT_MESSAGE = record({
  sender: oneOf("customer", "admin"),
  senderName: text(200),
  text: text(MAX_MESSAGE_LENGTH),
  createdAt: time,
  read: flag,
});

/** A message as it is sent; no page shows the rest. */
export const SENT_MESSAGE = record({
  ...CHAT_MESSAGE.fields,
  /** In which the writer reads the site: a link alone doesn't tell. */
  lang: text(10),
});

export type SupportChatMessage = ReadBy<typeof CHAT_MESSAGE> & {
  id: string;
  /** Marks what the assistant wrote. */
  via?: "agent";
};

export const toChatMessage = (id: string, stored: UnknownRecord): SupportChatMessage => ({
  ...CHAT_MESSAGE(stored),
  id,
  ...(stored.via === "agent" && { via: "agent" }),
});

export const CHAT_REPLY_NOTE = "Zemora typically replies within a few hours.";

/** The worker's reason when it has no such guest chat, or the token doesn't open it. */
export const CHAT_UNKNOWN = "chat-unknown";

/** The sender's name when a customer gave none. */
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

/** A chat as it begins; `now` is the server's time in the form that the writer stores. */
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

/** Where a chat counts what a side has not read yet. */
export const unreadField = (side: ChatSide) =>
  side === "admin" ? "unreadForAdmin" : "unreadForCustomer";

export const otherSide = (side: ChatSide): ChatSide => (side === "admin" ? "customer" : "admin");

/** What a chat says of its latest message. */
export const chatSummary = (text: string, now: unknown) => ({
  lastMessage: text.slice(0, 140),
  lastMessageAt: now,
});

/** While a customer keeps writing, the team gets one e-mail in ten minutes. */
export const isStaffEmailDue = (lastAdminEmailAt: number | null, now: number): boolean =>
  lastAdminEmailAt === null || now - lastAdminEmailAt > 10 * MINUTE_MS;
