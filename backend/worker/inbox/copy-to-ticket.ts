import { SUPPORT_TICKETS } from "../../../src/chat/support/support-ticket";
import { Time } from "../../platform/values";
import type { ReceivedMessage } from "./received-message";

/** Prefix for the ids of messages that the support desk has written. */
export const TICKET_MESSAGE_PREFIX = "ticket-";

/**
 * Copies new messages into the conversation's open ticket, because the support desk can't see
 * conversations.
 */
export function copyToTicket({ batch, thread, message }: ReceivedMessage): void {
  const { id, by, byName, text, at, status, attachments } = message;
  const ticket = `${SUPPORT_TICKETS}/${thread.openTicketId}`;
  const isForBoth = by !== "system" && status !== "note" && status !== "failed";
  if (!isForBoth || id.startsWith(TICKET_MESSAGE_PREFIX) || !batch.get(ticket)) return;
  const isTeam = by !== "customer";
  const sentAt = new Time(at);
  batch.set(`${ticket}/messages/${id}`, {
    from: isTeam ? "admin" : "customer",
    sentAt,
    text: [text, ...attachments.map(({ url }) => url)].filter(Boolean).join("\n"),
    ...(isTeam && { adminName: byName || "Zemu" }),
  });
  batch.update(ticket, { updatedAt: sentAt });
}
