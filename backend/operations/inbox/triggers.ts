/*
 * Ties the inbox's handlers to what sets them off. Triggers name a collection and pass the stored
 * change with the store, and sendTicketAnswer takes the outbox too; schedules run every minute and
 * start from the store alone or with the outbox. An order's new status, for example, reaches
 * notifyOfOrderInChat through a trigger, while payment reminders come from a schedule because they
 * depend on time passing.
 */
import type { Schedule, Trigger } from "../triggers";
import { updateChatMoney, updateChatMoneyOfBuyer } from "./chat-money";
import { deliverChatNotices, requeueChatNotice } from "./chat-notices";
import { endDraftedFollowup, endSnoozes, sendDueFollowups } from "./due-follow-ups";
import { sendMessengerReminders } from "./messenger-reminders";
import {
  cancelPaymentReminders,
  notifyOfOrderInChat,
  notifyOfPriceInChat,
  sendReminders,
} from "./order-chat-notices";
import { indexSearchWords } from "./search-words";
import { sendTicketAnswer, updateOpenTicket } from "./tickets";
import { alertOfWaitingCustomer, repeatWaitingAlerts } from "./waiting-alerts";

/**
 * Spread into an entry, this covers new conversations as well as changed ones, so those handlers
 * must cope with a missing `before`.
 */
const THREADS = { created: "inboxThreads", changed: "inboxThreads" };
const ORDERS = { created: "v4Orders", changed: "v4Orders" };

export const inboxTriggers: Trigger[] = [
  { ...THREADS, name: "alert about a waiting customer", run: alertOfWaitingCustomer },
  { ...THREADS, name: "search index of a conversation", run: indexSearchWords },
  { ...THREADS, name: "order totals of a conversation", run: updateChatMoney },
  { ...ORDERS, name: "order totals of a buyer's conversations", run: updateChatMoneyOfBuyer },
  { changed: "inboxThreads", name: "end of a replaced follow-up", run: endDraftedFollowup },
  { changed: "inboxThreads", name: "queue of replaced chat notices", run: requeueChatNotice },
  { changed: "v4Orders", name: "end of payment reminders", run: cancelPaymentReminders },
  { changed: "v4Orders", name: "order status in the chat", run: notifyOfOrderInChat },
  { changed: "v4ProxyRequests", name: "price in the chat", run: notifyOfPriceInChat },
  {
    created: "supportTickets/*/messages",
    name: "answer to a ticket",
    run: sendTicketAnswer,
  },
  { changed: "supportTickets", name: "open ticket of a conversation", run: updateOpenTicket },
];

/**
 * The arrow functions pass on only what is named. Handing over sendReminders itself would put the
 * outbox, as second argument, in the place of its `now`.
 */
export const inboxSchedules: Schedule[] = [
  {
    every: "minute",
    name: "repeating alerts about waiting customers",
    run: (store) => repeatWaitingAlerts(store),
  },
  { every: "minute", name: "ending snoozes", run: (store) => endSnoozes(store) },
  {
    every: "minute",
    name: "sending Messenger reminders",
    run: (store) => sendMessengerReminders(store),
  },
  { every: "minute", name: "reminding customers", run: (store) => sendReminders(store) },
  {
    every: "minute",
    name: "sending follow-ups",
    // This one gets the outbox as well as the store.
    run: (store, outbox) => sendDueFollowups(store, outbox),
  },
  {
    every: "minute",
    name: "delivering chat notices",
    run: (store, outbox) => deliverChatNotices(store, outbox),
  },
];
