import { documentOf, oneOf, record, text, time } from "../../lib/record-table";
import { ownValue } from "../../lib/records";

export const SUPPORT_TICKETS = "supportTickets";

/** A customer's request for help, `supportTickets/{id}`. */
export const SUPPORT_TICKET = record({
  customerName: text(),
  customerEmail: text(),
  subject: text(),
  /** The order's number; empty when the ticket isn't about an order. */
  orderNumber: text(),
  status: oneOf("open", "in_progress", "resolved", "closed"),
  createdAt: time,
  updatedAt: time,
  /** The channel on which the request arrived. */
  source: text(),
});

/** Keeps an unknown status, so that the ticket doesn't count under a wrong one. */
export const toSupportTicket = documentOf(record({ ...SUPPORT_TICKET.fields, status: text() }));

export type SupportTicket = ReturnType<typeof toSupportTicket>;

/** A message of a ticket, `supportTickets/{id}/messages/{id}`. */
export const TICKET_MESSAGE = record({
  from: oneOf("customer", "admin"),
  text: text(),
  sentAt: time,
  /** The team member who wrote it. */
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

/** Empty for an unknown status. */
export const ticketStatusLabel = (status: string): string =>
  ownValue<string>(TICKET_STATUS_LABELS, status) ?? "";
