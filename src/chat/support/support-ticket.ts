import { documentOf, oneOf, type ReadBy, record, text, time } from "../../lib/record-table";

export const SUPPORT_TICKETS = "supportTickets";

/** What a customer needs help with until it is settled, `supportTickets/{id}`. */
export const SUPPORT_TICKET = record({
  customerName: text(),
  customerEmail: text(),
  subject: text(),
  /** Of the order that it is about; empty for none. */
  orderNumber: text(),
  status: oneOf("open", "in_progress", "resolved", "closed"),
  createdAt: time,
  updatedAt: time,
  /** Where it came from. */
  source: text(),
});

export const toSupportTicket = documentOf(SUPPORT_TICKET);

export type SupportTicket = ReturnType<typeof toSupportTicket>;

/** One message of it, `supportTickets/{id}/messages/{id}`. */
export const TICKET_MESSAGE = record({
  from: oneOf("customer", "admin"),
  text: text(),
  sentAt: time,
  /** Who of the team has written it. */
  adminName: text(),
});

export type TicketMessage = ReadBy<typeof TICKET_MESSAGE> & { id: string };
