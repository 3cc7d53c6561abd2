import type { InboxEventType } from "../../../src/chat/inbox/inbox-message";
import {
  INBOX_THREADS,
  type InboxThread,
  toInboxThread,
} from "../../../src/chat/inbox/inbox-thread";
import { asNumber } from "../../../src/lib/records";
import { HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import { cutText } from "../../../src/lib/words";
import { reject } from "../../errors";
import type { Plain } from "../../platform/values";
import { type Batch, newId, type Store } from "../../store";

export const threadPath = (id: string): string => `${INBOX_THREADS}/${id}`;

/** The stored conversation, or null if there is none. */
export function findThread({ get }: Pick<Store, "get">, id: string): InboxThread | null {
  const stored = /^[\w.-]+$/.test(id) ? get(threadPath(id)) : null;
  return stored && toInboxThread({ id, data: () => stored });
}

export const storedThread = (store: Pick<Store, "get">, id: string): InboxThread =>
  findThread(store, id) ?? reject("not-found", "This conversation is no longer there.");

/** Adds an entry to a conversation's history. */
export const addEvent = (
  batch: Pick<Batch, "add">,
  threadId: string,
  type: InboxEventType,
  { by, now, ...more }: { by: string; now: number } & Plain,
): string => batch.add(`${threadPath(threadId)}/events`, { type, by, at: now, ...more });

/** How long the assistant stays silent after a team member has written. */
export const STAFF_HOLD_MS = 4 * HOUR_MS;

export const NOTHING_PENDING: Plain = { pending: null, pendingAt: 0 };

export const NO_ATTENTION: Plain = { attention: false, attentionReason: "" };

export type NewMessage = {
  by: "customer" | "ai" | "staff" | "bot" | "system";
  byName?: string;
  text: string;
  at: number;
  /** Time of arrival, if the message may have been written much earlier. */
  receivedAt?: number;
  /** Delivery status of outgoing messages, such as "sent". */
  status?: string;
  error?: string;
  attachments?: { type: string; url: string }[];
  cards?: Plain[];
  mid?: string;
  replyToMid?: string;
  /** Language in which the customer uses the site. */
  lang?: string;
};

/** The message's preview in the list of conversations. */
const summaryOf = ({ text, attachments = [] }: NewMessage): string =>
  cutText(text, 300) || (attachments.length > 0 ? "📷 Photo" : "");

/** False for old chats imported from a phone, which need no answer. */
export const isRecentMessage = ({
  at,
  receivedAt = at,
}: {
  at?: unknown;
  receivedAt?: unknown;
}): boolean => Date.now() - asNumber(receivedAt) < MINUTE_MS;

/**
 * Stores a message and updates its conversation. Returns false if the message already exists. The
 * caller must update the unread count.
 */
export function addThreadMessage(
  batch: Pick<Batch, "get" | "set" | "update">,
  threadId: string,
  message: NewMessage,
  id = newId(),
): boolean {
  const thread = threadPath(threadId);
  const path = `${thread}/messages/${id}`;
  if (batch.get(path)) return false;
  const { by, at } = message;
  const isIn = by === "customer";
  const before = batch.get(thread);
  const latest = (field: string) => Math.max(at, asNumber(before?.[field]));
  batch.set(path, {
    dir: isIn ? "in" : "out",
    byName: "",
    status: isIn ? "" : "sent",
    ...message,
  });
  batch.update(thread, {
    ...(at >= asNumber(before?.lastMessageAt) && {
      lastMessage: summaryOf(message),
      lastMessageAt: at,
    }),
    ...(isIn && { lastInboundAt: latest("lastInboundAt") }),
    // Stored with the message, so that a restart can't lose the answer.
    ...(isIn && isRecentMessage(message) && { answerDueAt: message.receivedAt ?? at }),
    ...(!isIn && { lastOutboundAt: latest("lastOutboundAt"), lastOutboundBy: by }),
    // A team member who writes takes over the conversation, which replaces the assistant's
    // prepared reply.
    ...(by === "staff" && { humanUntil: at + STAFF_HOLD_MS, resumedAt: 0, ...NOTHING_PENDING }),
  });
  return true;
}

/** The initial fields of a conversation. */
export const newThread = (fields: Plain, now: number): Plain => ({
  name: "",
  avatar: null,
  phoneKey: null,
  uid: null,
  lang: "bn",
  unread: 0,
  lastMessage: "",
  lastMessageAt: now,
  lastInboundAt: 0,
  lastOutboundAt: 0,
  lastOutboundBy: "",
  status: "open",
  snoozeUntil: null,
  aiOff: false,
  humanUntil: 0,
  attention: false,
  attentionReason: "",
  orderIds: [],
  labels: [],
  createdAt: now,
  ...fields,
});
