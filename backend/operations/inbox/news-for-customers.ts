import {
  INBOX_THREADS,
  type InboxThread,
  inboxPhoneKey,
  isWithCustomer,
  toInboxThread,
} from "../../../src/chat/inbox/inbox-thread";
import { asNumber, asRecord, asText } from "../../../src/lib/records";
import { DAY_MS, HOUR_MS } from "../../../src/lib/time";
import { MAIN_SITE_ORIGIN } from "../../../src/platform/settings";
import type { Outbox } from "../../outbox";
import type { Plain } from "../../platform/values";
import { siteOrigin } from "../../site-origin";
import type { Store, StoredChange } from "../../store";
import { pendingReply } from "../../worker/inbox/answer-customer";
import { deliver, isChatGone } from "../../worker/inbox/deliver";
import { storedSettings } from "../../worker/inbox/settings";
import {
  findThread,
  NO_ATTENTION,
  NOTHING_PENDING,
  threadPath,
} from "../../worker/inbox/thread-store";
import { isNight } from "./night";

/** What goes into a conversation by itself, `agentNews/{id}`; no browser reads it. */
const NEWS = "agentNews";

/** Later it is no news any more. */
const LATEST_MS = 3 * DAY_MS;

type Customer = {
  uid: string;
  phone: string;
  /** Of which they are told. */
  orderId?: string;
};

/** Where a customer has written last; null for somebody who never did. */
function findConversation(
  store: Store,
  { uid, phone, orderId = "" }: Customer,
): InboxThread | null {
  const phoneKey = inboxPhoneKey(phone);
  const by = (field: string, value: string | null) =>
    value ? store.find({ collection: INBOX_THREADS, where: [{ field, op: "==", value }] }) : [];
  const [latest] = [...by("uid", uid), ...by("phoneKey", phoneKey)]
    .map(({ id, data }) => toInboxThread({ id, data: () => data }))
    .filter((thread) => isWithCustomer(thread, { uid, orderId }) && !isChatGone(store, thread))
    .sort((a, b) => b.lastInboundAt - a.lastInboundAt);
  return latest ?? null;
}

export type CustomerNews = {
  /** Names it, so that nobody hears the same twice. */
  id: string;
  customer: Customer;
  text: string;
  /** What it is, for whoever sends it. */
  about: string;
  /** Asks for something: whoever has written "STOP" gets none of it. */
  isFollowUp?: boolean;
  /** Somebody sends it, also where the assistant speaks by itself. */
  byHand?: boolean;
};

/** Nobody is asked for more than one thing in that time. */
const BETWEEN_ASKING_MS = 20 * HOUR_MS;

/** When a customer was told something, in ms; 0 for never. */
export const notifiedAt = ({ get }: Pick<Store, "get">, id: string): number =>
  asNumber(get(`${NEWS}/${id}`)?.createdAt);

/** Keeps something for the conversation in which the customer writes; answers whether they hear it. */
export function notifyInChat(store: Store, news: CustomerNews, now: number): boolean {
  const { id, customer, text, about, isFollowUp = false, byHand = false } = news;
  const path = `${NEWS}/${id}`;
  const thread = store.get(path) ? null : findConversation(store, customer);
  if (!thread) return false;
  const conversation = threadPath(thread.id);
  const isAsked = now - asNumber(store.get(conversation)?.askedAt) < BETWEEN_ASKING_MS;
  if (isFollowUp && (thread.optOut || isAsked)) return false;
  const fields = { threadId: thread.id, about, isFollowUp, byHand, createdAt: now };
  const said = text.replaceAll(MAIN_SITE_ORIGIN, siteOrigin());
  store.write((batch) => {
    batch.set(path, { ...fields, text: said, status: "waiting" });
    if (isFollowUp) batch.update(conversation, { askedAt: now });
  });
  return true;
}

const newsIdOf = (thread: Plain | null | undefined): string =>
  asText(asRecord(thread?.pending).newsId);

/** Nobody needs to hear it any more: it goes, unless it has been said. */
export function takeBackNews(store: Store, id: string): void {
  const path = `${NEWS}/${id}`;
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

/** An answer has taken the place of news that nobody had sent: they wait again, behind it. */
export function keepUnsentNews({ before, data }: StoredChange, store: Store): void {
  const id = newsIdOf(before);
  if (!id || !data.pending || newsIdOf(data) === id) return;
  const path = `${NEWS}/${id}`;
  // Who writes need not be asked for anything by itself.
  if (store.get(path)?.isFollowUp) return;
  store.write((batch) => batch.update(path, { status: "waiting" }));
}

/** Says to the team that a customer needs a person. */
export function flagConversation(store: Store, customer: Customer, attentionReason: string): void {
  const thread = findConversation(store, customer);
  if (!thread) return;
  store.write((batch) => batch.update(threadPath(thread.id), { attention: true, attentionReason }));
}

/** The website's assistant speaks by itself; elsewhere somebody always sends by hand. */
export const speaksItself = (store: Store, { channel, aiOff }: InboxThread): boolean => {
  const { channels, paused } = storedSettings(store);
  return channels[channel] === "auto" && !paused && !aiOff;
};

/** What a conversation was flagged for has settled itself; another reason stays. */
export function unflagConversation(store: Store, customer: Customer, reason: string): void {
  const thread = findConversation(store, customer);
  if (thread?.attentionReason !== reason) return;
  store.write((batch) => batch.update(threadPath(thread.id), NO_ATTENTION));
}

/**
 * Brings what is kept into its conversations: said at once where the assistant speaks by itself, and
 * otherwise laid ready, one after the other.
 */
export function deliverNews(store: Store, outbox: Outbox, now = Date.now()): void {
  const waiting = store.find({
    collection: NEWS,
    where: [{ field: "status", op: "==", value: "waiting" }],
    orderBy: [{ field: "createdAt" }],
  });
  const isQuiet = isNight(now) && storedSettings(store).quietHours;
  for (const { id, path, data } of waiting) {
    const thread = findThread(store, asText(data.threadId));
    const settle = (status: string) => store.write((batch) => batch.update(path, { status }));
    const isLate = now - Number(data.createdAt) > LATEST_MS;
    if (!thread || isLate || isChatGone(store, thread)) {
      settle("dropped");
      continue;
    }
    if (data.isFollowUp && isQuiet) continue;
    if (speaksItself(store, thread) && !data.byHand) {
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
