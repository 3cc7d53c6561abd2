import type { InboxEventType } from "../../../src/chat/inbox/inbox-message";
import {
  INBOX_THREADS,
  type InboxThread,
  toInboxThread,
} from "../../../src/chat/inbox/inbox-thread";
import { asNumber } from "../../../src/lib/records";
import { HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import { reject } from "../../errors";
import type { Plain } from "../../platform/values";
import { type Batch, newId, type Store } from "../../store";

export const threadPath = (id: string): string => `${INBOX_THREADS}/${id}`;

/** A conversation as it stands; null when there is none. */
export function findThread({ get }: Pick<Store, "get">, id: string): InboxThread | null {
  const stored = /^[\w.-]+$/.test(id) ? get(threadPath(id)) : null;
  return stored && toInboxThread({ id, data: () => stored });
}

export const storedThread = (store: Pick<Store, "get">, id: string): InboxThread =>
  findThread(store, id) ?? reject("not-found", "This conversation is no longer there.");

/** Writes down what has happened in a conversation, beside its messages. */
export const addEvent = (
  batch: Pick<Batch, "add">,
  threadId: string,
  type: InboxEventType,
  { by, now, ...more }: { by: string; now: number } & Plain,
): string => batch.add(`${threadPath(threadId)}/events`, { type, by, at: now, ...more });

/** So long the assistant leaves a conversation to the person who has written in it. */
export const STAFF_HOLD_MS = 4 * HOUR_MS;

export const NOTHING_PENDING: Plain = { pending: null, pendingAt: 0 };

export const NO_ATTENTION: Plain = { attention: false, attentionReason: "" };

export type NewMessage = {
  by: "customer" | "ai" | "staff" | "bot" | "system";
  byName?: string;
  text: string;
  at: number;
  /** When it came, where that may have been long after it was written. */
  receivedAt?: number;
  /** "sent" and the like for what goes out. */
  status?: string;
  error?: string;
  attachments?: { type: string; url: string }[];
  cards?: Plain[];
  mid?: string;
  replyToMid?: string;
  /** In which the customer reads the site. */
  lang?: string;
};

/** What the list shows of a message. */
const summaryOf = ({ text, attachments = [] }: NewMessage): string =>
  text.slice(0, 300) || (attachments.length > 0 ? "📷 Photo" : "");

/** Old chats that a phone shares need no answer. */
export const isNew = ({ at, receivedAt = at }: { at?: unknown; receivedAt?: unknown }): boolean =>
  Date.now() - asNumber(receivedAt) < MINUTE_MS;

/**
 * Stores a message with what its conversation says of it; answers false when it is there already.
 * How much the team has not read is counted by whoever brings the message.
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
    // Stored with the message, so that it is answered even if the server ends before that.
    ...(isIn && isNew(message) && { answerDueAt: message.receivedAt ?? at }),
    ...(!isIn && { lastOutboundAt: latest("lastOutboundAt"), lastOutboundBy: by }),
    // Whoever of the team writes has the conversation, and has answered in the assistant's place.
    ...(by === "staff" && { humanUntil: at + STAFF_HOLD_MS, resumedAt: 0, ...NOTHING_PENDING }),
  });
  return true;
}

/** A conversation as it begins. */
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
