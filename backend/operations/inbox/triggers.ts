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

const THREADS = { created: "inboxThreads", changed: "inboxThreads" };
const ORDERS = { created: "v4Orders", changed: "v4Orders" };

export const inboxTriggers: Trigger[] = [
  { ...THREADS, name: "the team's alert of a customer", run: alertOfWaitingCustomer },
  { ...THREADS, name: "the words that find a conversation", run: indexSearchWords },
  { ...THREADS, name: "the money of a conversation's customer", run: updateChatMoney },
  { ...ORDERS, name: "the money of a customer's conversations", run: updateChatMoneyOfBuyer },
  { changed: "inboxThreads", name: "follow-ups that stood ready", run: endDraftedFollowup },
  { changed: "inboxThreads", name: "news that an answer has pushed aside", run: requeueChatNotice },
  { changed: "v4Orders", name: "the end of payment reminders", run: cancelPaymentReminders },
  { changed: "v4Orders", name: "a buyer's news in the chat", run: notifyOfOrderInChat },
  { changed: "v4ProxyRequests", name: "a price in the chat", run: notifyOfPriceInChat },
  {
    created: "supportTickets/*/messages",
    name: "the team's answer to a ticket",
    run: sendTicketAnswer,
  },
  { changed: "supportTickets", name: "whether a chat has an open ticket", run: updateOpenTicket },
];

export const inboxSchedules: Schedule[] = [
  {
    every: "minute",
    name: "telling the team of who waits",
    run: (store) => repeatWaitingAlerts(store),
  },
  { every: "minute", name: "ending snoozes", run: (store) => endSnoozes(store) },
  {
    every: "minute",
    name: "reminders of the Messenger desk",
    run: (store) => sendMessengerReminders(store),
  },
  { every: "minute", name: "reminding customers", run: (store) => sendReminders(store) },
  { every: "minute", name: "follow-ups", run: (store, outbox) => sendDueFollowups(store, outbox) },
  {
    every: "minute",
    name: "news in customers' chats",
    run: (store, outbox) => deliverChatNotices(store, outbox),
  },
];
