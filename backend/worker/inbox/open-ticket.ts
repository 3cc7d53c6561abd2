/*
 * Files a customer's problem with the support desk. One store write adds the ticket, puts the
 * customer's text under it as the first message, and records the ticket on the inbox thread
 * together with an event.
 */
import type { InboxThread } from "../../../src/chat/inbox/inbox-thread";
import { SUPPORT_TICKETS } from "../../../src/chat/support/support-ticket";
import { asRecord, asText } from "../../../src/lib/records";
import { clipText } from "../../../src/lib/words";
import { Time } from "../../platform/values";
import type { Store } from "../../store";
import { addEvent, threadPath } from "./thread-store";

/** Keeps what went wrong for the support desk, once for each customer until it is settled. */
export function openTicket(
  store: Store,
  { id, name, channel, chatId, orderDraft, openTicketId }: InboxThread,
  text: string,
  now: number,
): void {
  // Relies on the thread as the caller read it, so pass a current one.
  if (openTicketId) return;
  const { email } = asRecord(store.get(`chats/${chatId}`)?.customer);
  const time = new Time(now);
  store.write((batch) => {
    // The subject is one line of limited length, with runs of spaces and line breaks collapsed;
    // the first message below keeps the text as written.
    const ticketId = batch.add(SUPPORT_TICKETS, {
      customerName: name || "Customer",
      customerEmail: asText(email) || orderDraft?.email || "",
      subject: clipText(text.replace(/\s+/g, " "), 80),
      status: "open",
      source: channel,
      threadId: id,
      createdAt: time,
      updatedAt: time,
    });
    const message = { from: "customer", text, sentAt: time };
    batch.add(`${SUPPORT_TICKETS}/${ticketId}/messages`, message);
    // This id makes the check at the top return early for the next problem.
    batch.update(threadPath(id), { openTicketId: ticketId });
    addEvent(batch, id, "ticket_opened", { by: "Zemu", now, ticketId });
  });
}
