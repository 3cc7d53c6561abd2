import type { InboxThread } from "../../../src/chat/inbox/inbox-thread";
import { SUPPORT_TICKETS } from "../../../src/chat/support/support-ticket";
import { asRecord, asText } from "../../../src/lib/records";
import { clipText, cutText } from "../../../src/lib/words";
import { type Plain, Time } from "../../platform/values";
import type { Store } from "../../store";
import type { Reply } from "./compose";
import { countToday } from "./day-figures";
import type { OpenQuestions } from "./open-questions";
import { addEvent, threadPath } from "./thread-store";
import { countUnanswered } from "./unanswered";

/** Opens a support ticket for a complaint, unless the customer already has an open one. */
function openTicket(
  store: Store,
  { id, name, channel, chatId, orderDraft, openTicketId }: InboxThread,
  text: string,
  now: number,
): void {
  if (openTicketId) return;
  const { email } = asRecord(store.get(`chats/${chatId}`)?.customer);
  const time = new Time(now);
  store.write((batch) => {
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
    batch.update(threadPath(id), { openTicketId: ticketId });
    addEvent(batch, id, "ticket_opened", { by: "Zemu", now, ticketId });
  });
}

/**
 * Hands questions to the team that the assistant can't settle. Returns the changes to the
 * conversation.
 */
export function handOver(
  store: Store,
  thread: InboxThread,
  { asked }: OpenQuestions,
  { forTeam, unanswered, complaints }: Reply,
  now: number,
): Plain {
  // While a reply waits for approval, earlier questions are still open. Hand over only the new
  // ones.
  const handedOverTo = store.get(threadPath(thread.id))?.handedOverTo;
  const fresh = asked.slice(asked.findIndex(({ id }) => id === handedOverTo) + 1);
  // A text may be several messages together, or one of the questions of a message.
  const isFresh = (text: string) =>
    fresh.some((message) => text.includes(message.text) || message.text.includes(text));

  const questions = unanswered.filter(isFresh);
  const [first] = forTeam.filter(({ text }) => isFresh(text));
  if (complaints.some(isFresh)) openTicket(store, thread, complaints.join("\n"), now);
  for (const question of questions) countUnanswered(store, question, thread.id, now);
  if (!first && questions.length === 0) return {};
  countToday(store, thread.id, now, { flags: { handoff: true } });
  const unknown = `They ask something that the AI doesn’t know: “${cutText(questions.join(" "), 140)}”`;
  return {
    handedOverTo: asked.at(-1)?.id ?? "",
    attention: true,
    attentionReason: first?.reason ?? unknown,
    ...(first && { teamAskedAt: now }),
  };
}
