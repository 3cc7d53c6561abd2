import {
  INBOX_THREADS,
  type InboxThread,
  inboxPhoneKey,
  isWithCustomer,
  toInboxThread,
} from "../../../src/chat/inbox/inbox-thread";
import { asNumber, asRecord, asText } from "../../../src/lib/records";
import { inBengali, inEnglish, type Sentence } from "../../../src/lib/sentence";
import { DAY_MS, HOUR_MS } from "../../../src/lib/time";
import { MAIN_SITE_ORIGIN } from "../../../src/platform/settings";
import type { Outbox } from "../../outbox";
import type { Plain } from "../../platform/values";
import { siteOrigin } from "../../site-origin";
import type { Store, StoredChange } from "../../store";
import { pendingReply } from "../../worker/inbox/answer-customer";
import { deliver, isChatDeleted } from "../../worker/inbox/deliver";
import { storedAgentSettings } from "../../worker/inbox/settings";
import {
  findThread,
  NO_ATTENTION,
  NOTHING_PENDING,
  threadPath,
} from "../../worker/inbox/thread-store";
import { isNight } from "./night";

/** Automatic messages for conversations, `agentNews/{id}`. Browsers can't read them. */
const CHAT_NOTICES = "agentNews";

/** Older messages are out of date and are dropped. */
const LATEST_MS = 3 * DAY_MS;

type Customer = {
  uid: string;
  phone: string;
  /** The order that the message is about. */
  orderId?: string;
};

/** The conversation with the customer's latest message, or null if there is none. */
function findConversation(
  store: Store,
  { uid, phone, orderId = "" }: Customer,
): InboxThread | null {
  const phoneKey = inboxPhoneKey(phone);
  const by = (field: string, value: string | null) =>
    value ? store.find({ collection: INBOX_THREADS, where: [{ field, op: "==", value }] }) : [];
  const [latest] = [...by("uid", uid), ...by("phoneKey", phoneKey)]
    .map(({ id, data }) => toInboxThread({ id, data: () => data }))
    .filter((thread) => isWithCustomer(thread, { uid, orderId }) && !isChatDeleted(store, thread))
    .sort((a, b) => b.lastInboundAt - a.lastInboundAt);
  return latest ?? null;
}

export type ChatNotice = {
  /** Prevents sending the same message twice. */
  id: string;
  customer: Customer;
  /** A pair is sent in the language in which the customer writes. */
  text: Sentence;
  /** Describes the message for the staff member who sends it. */
  about: string;
  /** True if it asks the customer for something. Customers who wrote "STOP" don't get these. */
  isFollowUp?: boolean;
  /** A staff member must send it, even where the assistant may write on its own. */
  byHand?: boolean;
};

/** Customers get at most one such question within this time. */
const BETWEEN_ASKING_MS = 20 * HOUR_MS;

/** When this message was created, in ms; 0 if it wasn't. */
export const notifiedAt = ({ get }: Pick<Store, "get">, id: string): number =>
  asNumber(get(`${CHAT_NOTICES}/${id}`)?.createdAt);

/** Queues a message for the customer's conversation. Returns false if it won't be sent. */
export function notifyInChat(store: Store, news: ChatNotice, now: number): boolean {
  const { id, customer, text, about, isFollowUp = false, byHand = false } = news;
  const path = `${CHAT_NOTICES}/${id}`;
  const thread = store.get(path) ? null : findConversation(store, customer);
  if (!thread) return false;
  const conversation = threadPath(thread.id);
  const isAsked = now - asNumber(store.get(conversation)?.askedAt) < BETWEEN_ASKING_MS;
  if (isFollowUp && (thread.optOut || isAsked)) return false;
  const fields = { threadId: thread.id, about, isFollowUp, byHand, createdAt: now };
  const own = thread.lang === "en" ? inEnglish(text) : inBengali(text);
  const said = own.replaceAll(MAIN_SITE_ORIGIN, siteOrigin());
  store.write((batch) => {
    batch.set(path, { ...fields, text: said, status: "waiting" });
    if (isFollowUp) batch.update(conversation, { askedAt: now });
  });
  return true;
}

const newsIdOf = (thread: Plain | null | undefined): string =>
  asText(asRecord(thread?.pending).newsId);

/** Cancels a message that is no longer needed, unless it has been sent. */
export function cancelChatNotice(store: Store, id: string): void {
  const path = `${CHAT_NOTICES}/${id}`;
  const news = store.get(path);
  if (!news) return;
  const conversation = threadPath(asText(news.threadId));
  const isReady = newsIdOf(store.get(conversation)) === id;
  if (!isReady && news.status !== "waiting") return;
  store.write((batch) => {
    batch.update(path, { status: "dropped" });
    if (isReady) batch.update(conversation, NOTHING_PENDING);
  });
}

/** Queues a prepared message again when another reply has replaced it before it was sent. */
export function requeueChatNotice({ before, data }: StoredChange, store: Store): void {
  const id = newsIdOf(before);
  if (!id || !data.pending || newsIdOf(data) === id) return;
  const path = `${CHAT_NOTICES}/${id}`;
  // The customer is writing anyway, so a question isn't needed.
  if (store.get(path)?.isFollowUp) return;
  store.write((batch) => batch.update(path, { status: "waiting" }));
}

/** Marks a customer's conversation for the team's attention. */
export function flagConversation(store: Store, customer: Customer, attentionReason: string): void {
  const thread = findConversation(store, customer);
  if (!thread) return;
  store.write((batch) => batch.update(threadPath(thread.id), { attention: true, attentionReason }));
}

/** Whether the assistant may send messages in this conversation without approval. */
export const sendsWithoutApproval = (store: Store, { channel, aiOff }: InboxThread): boolean => {
  const { channels, paused } = storedAgentSettings(store);
  return channels[channel] === "auto" && !paused && !aiOff;
};

/** Removes the mark if it has this reason. */
export function unflagConversation(store: Store, customer: Customer, reason: string): void {
  const thread = findConversation(store, customer);
  if (thread?.attentionReason !== reason) return;
  store.write((batch) => batch.update(threadPath(thread.id), NO_ATTENTION));
}

/**
 * Delivers queued messages. Where the assistant may write on its own, they are sent; otherwise
 * each becomes a prepared reply, one at a time.
 */
export function deliverChatNotices(store: Store, outbox: Outbox, now = Date.now()): void {
  const waiting = store.find({
    collection: CHAT_NOTICES,
    where: [{ field: "status", op: "==", value: "waiting" }],
    orderBy: [{ field: "createdAt" }],
  });
  const isQuiet = isNight(now) && storedAgentSettings(store).quietHours;
  for (const { id, path, data } of waiting) {
    const thread = findThread(store, asText(data.threadId));
    const settle = (status: string) => store.write((batch) => batch.update(path, { status }));
    const isLate = now - Number(data.createdAt) > LATEST_MS;
    if (!thread || isLate || isChatDeleted(store, thread)) {
      settle("dropped");
      continue;
    }
    if (data.isFollowUp && isQuiet) continue;
    if (sendsWithoutApproval(store, thread) && !data.byHand) {
      settle("sent");
      const message = { by: "system", byName: "Zemora", text: asText(data.text) } as const;
      deliver(store, outbox, thread, [message], now);
    } else if (!thread.pending) {
      settle("drafted");
      const reply = { parts: [asText(data.text)], goods: [] };
      const reason = { reason: asText(data.about), intent: "update", newsId: id, now };
      store.write((batch) => batch.update(threadPath(thread.id), pendingReply(reply, reason)));
    }
  }
}
