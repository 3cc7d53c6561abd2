import { INBOX_THREADS } from "../../../src/chat/inbox/inbox-thread";
import { SUPPORT_TICKETS } from "../../../src/chat/support/support-ticket";
import { asText } from "../../../src/lib/records";
import { HOUR_MS, toMillis } from "../../../src/lib/time";
import type { Outbox } from "../../outbox";
import type { Store, StoredChange } from "../../store";
import { TICKET_MESSAGE_PREFIX } from "../../worker/inbox/copy-to-ticket";
import { deliver, deliveryObstacle } from "../../worker/inbox/deliver";
import { findThread, threadPath } from "../../worker/inbox/thread-store";
import { readerLanguage } from "../documents/reader-language";
import { sendLetter } from "../documents/send-letter";

const OPEN: readonly unknown[] = ["open", "in_progress"];

/**
 * Links an open ticket to its conversation, which keeps the assistant out, and removes the link
 * when the ticket is closed.
 */
export function updateOpenTicket({ id, before, data }: StoredChange, store: Store): void {
  if (OPEN.includes(data.status)) {
    const thread = findThread(store, asText(data.threadId));
    if (OPEN.includes(before?.status) || !thread || thread.openTicketId) return;
    store.write((batch) => batch.update(threadPath(thread.id), { openTicketId: id }));
    return;
  }
  const threads = store.find({
    collection: INBOX_THREADS,
    where: [{ field: "openTicketId", op: "==", value: id }],
  });
  store.write((batch) => {
    for (const { path } of threads) batch.update(path, { openTicketId: null });
  });
}

/** Without the ticket's own subject, which a stranger may have typed. */
const ANSWERED = {
  en: {
    subject: "Zemora replied to your message | Zemora",
    badge: "ZEMORA REPLIED",
    headline: "Zemora replied to\nyour message",
    button: "OPEN ZEMORA",
  },
  bn: {
    subject: "Zemora আপনার মেসেজের উত্তর দিয়েছে | Zemora",
    badge: "ZEMORA-র উত্তর",
    headline: "Zemora আপনার\nমেসেজের উত্তর দিয়েছে",
    button: "Zemora খুলুন",
  },
};

/**
 * Sends the support desk's answer to the customer's conversation, or by email if that isn't
 * possible.
 */
export function sendTicketAnswer(
  { path, id, data }: StoredChange,
  store: Store,
  outbox: Outbox,
): void {
  // Skips old tickets that are only stored now.
  if (data.from !== "admin" || Date.now() - toMillis(data.sentAt) > HOUR_MS) return;
  const ticket = store.get(`${SUPPORT_TICKETS}/${path.split("/")[1]}`) ?? {};
  const thread = findThread(store, asText(ticket.threadId));
  // The message was written in the conversation, not at the desk.
  if (thread && store.get(`${threadPath(thread.id)}/messages/${id}`)) return;
  const text = asText(data.text);
  const now = Date.now();
  if (thread && !deliveryObstacle(store, thread, now)) {
    const byName = asText(data.adminName);
    deliver(
      store,
      outbox,
      thread,
      [{ by: "staff", byName, text, id: TICKET_MESSAGE_PREFIX + id }],
      now,
    );
  } else if (ticket.customerEmail) {
    const email = asText(ticket.customerEmail);
    const lang = readerLanguage(store, { name: asText(ticket.customerName), email });
    sendLetter(outbox, { to: email, lang, ...ANSWERED[lang], text, path: "/" });
  } else if (thread) {
    const attentionReason = "The answer to their support ticket could not be sent. Call them.";
    store.write((batch) =>
      batch.update(threadPath(thread.id), { attention: true, attentionReason }),
    );
  }
}
