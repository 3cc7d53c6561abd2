import { documentOf, oneOf, record, text, time } from "../../lib/record-table";
import { ownValue } from "../../lib/records";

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

/** One whose status nobody knows keeps it, and so counts as none of them. */
export const toSupportTicket = documentOf(record({ ...SUPPORT_TICKET.fields, status: text() }));

export type SupportTicket = ReturnType<typeof toSupportTicket>;

/** One message of it, `supportTickets/{id}/messages/{id}`. */
export const TICKET_MESSAGE = record({
  from: oneOf("customer", "admin"),
  text: text(),
  sentAt: time,
  /** Who of the team has written it. */
  adminName: text(),
});

export const toTicketMessage = documentOf(TICKET_MESSAGE);

export type TicketMessage = ReturnType<typeof toTicketMessage>;

export const TICKET_STATUS_LABELS = {
  open: "Open",
  in_progress: "In Progress",
  resolved: "Resolved",
  closed: "Closed",
};

export type TicketStatus = keyof typeof TICKET_STATUS_LABELS;

export const TICKET_STATUSES = Object.keys(TICKET_STATUS_LABELS) as TicketStatus[];

/** Empty for a status that nobody knows. */
export const ticketStatusLabel = (status: string): string =>
  ownValue<string>(TICKET_STATUS_LABELS, status) ?? "";
