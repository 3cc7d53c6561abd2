import { toInboxMessage } from "../../../src/chat/inbox/inbox-message";
import type { InboxThread } from "../../../src/chat/inbox/inbox-thread";
import { BD_DISTRICTS } from "../../../src/lib/districts";
import { HOUR_MS } from "../../../src/lib/time";
import type { Store, StoredChange } from "../../store";
import { wantsNoReminders } from "../zemu/farewell";
import { isBengali } from "../zemu/language";
import { anyPhrase, plainText } from "../zemu/phrases";
import { copyToTicket } from "./copy-to-ticket";
import { bookFollowup, endPendingFollowups } from "./follow-ups";
import { gatherOrder } from "./gather-order";
import { storedMemory, updateMemory } from "./memory";
import type { ReceivedMessage } from "./received-message";
import { addEvent, findThread, isRecentMessage, threadPath } from "./thread-store";
import { suggestTypedPhone } from "./typed-phone";

/** The language of a message, or null if it is unclear. */
function languageOf(text: string): InboxThread["lang"] | null {
  if (/[\u0980-\u09ff]/.test(text)) return "bn";
  const bengali = isBengali(text);
  if (bengali === null) return null;
  return bengali ? "banglish" : "en";
}

/** Reopens a conversation when its customer writes again. */
function reopenThread({ batch, thread, by, now }: ReceivedMessage): void {
  const { id, status, channel, unread } = thread;
  const isAside = status !== "open";
  batch.update(threadPath(id), {
    ...(isAside && { status: "open", snoozeUntil: null }),
    // For the website, the chat itself counts unread messages.
    ...(channel !== "web" && { unread: unread + 1 }),
  });
  if (isAside) addEvent(batch, id, status === "snoozed" ? "unsnoozed" : "reopened", { by, now });
}

function updateLanguage({ batch, thread, message }: ReceivedMessage): void {
  const lang = languageOf(message.text);
  if (lang) batch.update(threadPath(thread.id), { lang });
}

/** "STOP" ends automatic follow-ups. The assistant still answers the customer's own questions. */
function updateOptOut({ store, batch, thread, message, now }: ReceivedMessage): void {
  if (thread.optOut || !wantsNoReminders(message.text)) return;
  batch.update(threadPath(thread.id), { optOut: true });
  endPendingFollowups(store, batch, thread.id, "cancelled");
  addEvent(batch, thread.id, "opted_out", { by: thread.name || "Customer", now });
}

/** Cancels planned follow-ups, because the customer has written. */
function skipFollowups({ store, batch, thread }: ReceivedMessage): void {
  endPendingFollowups(store, batch, thread.id, "skipped");
}

/** Remembers the customer's city for later replies. */
function updateCity({ batch, thread, message }: ReceivedMessage): void {
  const words = plainText(message.text);
  const city = BD_DISTRICTS.find((name) => anyPhrase([`${name}*`]).test(words));
  if (city && !storedMemory(batch, thread).city) updateMemory(batch, thread, { city });
}

const LATER = anyPhrase([
  "let you know|tell you later",
  "think about it",
  "pore janabo|bolbo|nibo",
  "পরে জানাব|জানাবো|বলব|নেব",
]);

/** Plans a follow-up a day later for customers who want to think about it. */
function bookQuestion({ store, batch, thread, message, now }: ReceivedMessage): void {
  if (thread.optOut || !LATER.test(plainText(message.text))) return;
  const note = "Ask if they have decided";
  const dueAt = now + 20 * HOUR_MS;
  bookFollowup(store, batch, thread.id, { dueAt, note, kind: "message", createdBy: "ai" });
}

const OF_CUSTOMERS = [
  reopenThread,
  updateLanguage,
  skipFollowups,
  updateOptOut,
  suggestTypedPhone,
  updateCity,
  bookQuestion,
  gatherOrder,
  copyToTicket,
] as const;

const OF_TEAM = [gatherOrder, copyToTicket] as const;

/** Does everything that follows from a new message, except answering it. */
export function handleMessage({ path, id, data }: StoredChange, store: Store): void {
  const threadId = path.split("/")[1] ?? "";
  if (!isRecentMessage(data) || !findThread(store, threadId)) return;
  const message = toInboxMessage({ id, data: () => data });
  store.write((batch) => {
    for (const follow of data.dir === "in" ? OF_CUSTOMERS : OF_TEAM) {
      // Read the conversation again: the step before may have changed it.
      const thread = findThread(batch, threadId);
      if (thread) follow({ store, batch, thread, message, by: "Zemu", now: Date.now() });
    }
  });
}
