import { SUPPORT_TICKETS } from "../../../src/chat/support/support-ticket";
import { Time } from "../../platform/values";
import type { ReceivedMessage } from "./received-message";

/** So begin the ids of messages that the support desk has written. */
export const OF_TICKET = "ticket-";

/** The support desk sees no conversations: what is said in one stands in its open ticket as well. */
export function keepInTicket({ batch, thread, message }: ReceivedMessage): void {
  const { id, by, byName, text, at, status, attachments } = message;
  const ticket = `${SUPPORT_TICKETS}/${thread.openTicketId}`;
  const isForBoth = by !== "system" && status !== "note" && status !== "failed";
  if (!isForBoth || id.startsWith(OF_TICKET) || !batch.get(ticket)) return;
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
