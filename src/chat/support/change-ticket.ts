/*
 * Writes the team's replies and status changes to support tickets in Firestore. Both functions run
 * inside `attempt`, which gets a log tag and a text for the user in case of failure, and both
 * renew the ticket's `updatedAt` with the server's time.
 */
import { doc, serverTimestamp } from "firebase/firestore";
import { attempt, type Result } from "../../lib/result";
import { db } from "../../platform/handles";
import { updateNow, writeNow } from "../../platform/write-now";
import { SUPPORT_TICKETS, type TicketStatus } from "./support-ticket";

type Reply = { ticketId: string; messageId: string; text: string; adminName: string };

/** Sends a reply to a customer; ignores an empty text. */
export const sendTicketReply = ({ ticketId, messageId, text, adminName }: Reply): Promise<Result> =>
  attempt(
    async () => {
      const trimmed = text.trim();
      // A text of nothing but spaces ends here, so the ticket's `updatedAt` stays as it was.
      if (!trimmed) return;
      const ticket = doc(db, SUPPORT_TICKETS, ticketId);
      await writeNow((write) => {
        const sentAt = serverTimestamp();
        // Without a name the field is left out instead of being stored empty.
        const name = adminName ? { adminName } : {};
        const message = { from: "admin", text: trimmed, sentAt, ...name };
        // The caller chooses the id, so repeating a reply with the same id addresses the same
        // document instead of adding another.
        write.set(doc(ticket, "messages", messageId), message);
        write.update(ticket, { updatedAt: sentAt });
      });
    },
    {
      tag: "[support] sendTicketReply failed:",
      fallback: "Could not send the reply. Check your connection and try again.",
    },
  );

export const setTicketStatus = (ticketId: string, status: TicketStatus): Promise<Result> =>
  attempt(
    () => updateNow(doc(db, SUPPORT_TICKETS, ticketId), { status, updatedAt: serverTimestamp() }),
    {
      tag: "[support] setTicketStatus failed:",
      fallback: "Could not change the status. Check your connection and try again.",
    },
  );
