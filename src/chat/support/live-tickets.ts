/*
 * Gives components live lists of support tickets and of one ticket's messages, by handing a
 * Firestore query and a row converter to a shared hook.
 */
import { collection, limit, orderBy, query } from "firebase/firestore";
import { db } from "../../platform/handles";
import { type LiveList, useLiveQuery } from "../../platform/live";
import {
  SUPPORT_TICKETS,
  type SupportTicket,
  type TicketMessage,
  toSupportTicket,
  toTicketMessage,
} from "./support-ticket";

/**
 * Both queries start here: the messages are in a subcollection under the ticket's own document, so
 * they need its id.
 */
const tickets = collection(db, SUPPORT_TICKETS);

/** The last changed tickets, newest first. */
export const useSupportTickets = (): LiveList<SupportTicket> =>
  useLiveQuery(query(tickets, orderBy("updatedAt", "desc"), limit(200)), toSupportTicket, {
    tag: "[support] useSupportTickets failed:",
  });

/** A ticket's messages, oldest first. */
export const useTicketMessages = (ticketId: string): LiveList<TicketMessage> =>
  useLiveQuery(
    query(collection(tickets, ticketId, "messages"), orderBy("sentAt")),
    toTicketMessage,
    { tag: "[support] useTicketMessages failed:" },
  );
