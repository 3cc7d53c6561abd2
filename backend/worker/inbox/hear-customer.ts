import type { InboxMessage } from "../../../src/chat/inbox/inbox-message";
import { toInboxMessage } from "../../../src/chat/inbox/inbox-message";
import type { InboxThread } from "../../../src/chat/inbox/inbox-thread";
import type { Batch, Store, StoredChange } from "../../store";
import { isBengali } from "../zemu/language";
import { anyPhrase, plainText } from "../zemu/phrases";
import { endWaiting } from "./follow-ups";
import { addEvent, findThread, isNew, threadPath } from "./thread-store";

type Heard = {
  store: Store;
  batch: Batch;
  thread: InboxThread;
  message: InboxMessage;
  /** Who did what follows from it. */
  by: string;
  now: number;
};

/** The language that a message is in; null for one that doesn't tell. */
function languageOf(text: string): InboxThread["lang"] | null {
  if (/[\u0980-\u09ff]/.test(text)) return "bn";
  const bengali = isBengali(text);
  if (bengali === null) return null;
  return bengali ? "banglish" : "en";
}

/** Whoever writes again has a question again. */
function openAgain({ batch, thread, by, now }: Heard): void {
  const { id, status, channel, unread } = thread;
  const isAside = status !== "open";
  batch.update(threadPath(id), {
    ...(isAside && { status: "open", snoozeUntil: null }),
    // What the team has not read on the website is counted there.
    ...(channel !== "web" && { unread: unread + 1 }),
  });
  if (isAside) addEvent(batch, id, status === "snoozed" ? "unsnoozed" : "reopened", { by, now });
}

function noteLanguage({ batch, thread, message }: Heard): void {
  const lang = languageOf(message.text);
  if (lang) batch.update(threadPath(thread.id), { lang });
}

const STOP = anyPhrase(["^stop|unsubscribe$", "^স্টপ$", "^আর মেসেজ দিবেন|দেবেন|পাঠাবেন না$"]);

/** "STOP" ends what the assistant would ask by itself; their own questions are still answered. */
function noteStop({ store, batch, thread, message, now }: Heard): void {
  if (thread.optOut || !STOP.test(plainText(message.text))) return;
  batch.update(threadPath(thread.id), { optOut: true });
  endWaiting(store, batch, thread.id, "cancelled");
  addEvent(batch, thread.id, "opted_out", { by: thread.name || "Customer", now });
}

/** What the assistant would have asked need not be asked any more. */
function skipFollowups({ store, batch, thread }: Heard): void {
  endWaiting(store, batch, thread.id, "skipped");
}

const FOLLOWS: readonly ((heard: Heard) => void)[] = [
  openAgain,
  noteLanguage,
  skipFollowups,
  noteStop,
];

/** What follows from a customer's message by itself, beside its answer. */
export function hearCustomer({ path, id, data }: StoredChange, store: Store): void {
  const threadId = path.split("/")[1] ?? "";
  if (data.dir !== "in" || !isNew(data) || !findThread(store, threadId)) return;
  const message = toInboxMessage({ id, data: () => data });
  store.write((batch) => {
    for (const follow of FOLLOWS) {
      // Each sees what the one before has changed.
      const thread = findThread(batch, threadId);
      if (thread) follow({ store, batch, thread, message, by: "Zemu", now: Date.now() });
    }
  });
}
