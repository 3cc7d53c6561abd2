import type { Schedule, Trigger } from "../triggers";
import { noteCustomerOfChat, noteOrderInChats } from "./chat-money";
import { endDraftedFollowup, endSnoozes, sendDueFollowups } from "./due-follow-ups";
import { sendMessengerReminders } from "./messenger-reminders";
import { deliverNews, keepUnsentNews } from "./news-for-customers";
import { endPaymentReminders, notifyOfStep, sendPriceMessage, sendReminders } from "./order-news";
import { remindOfThread, remindOfWaiting } from "./remind";
import { keepSearchWords } from "./search-words";
import { bringAnswer, followTicket } from "./tickets";

const THREADS = { created: "inboxThreads", changed: "inboxThreads" };
const ORDERS = { created: "v4Orders", changed: "v4Orders" };

export const inboxTriggers: Trigger[] = [
  { ...THREADS, name: "the team's alert of a customer", run: remindOfThread },
  { ...THREADS, name: "the words that find a conversation", run: keepSearchWords },
  { ...THREADS, name: "the money of a conversation's customer", run: noteCustomerOfChat },
  { ...ORDERS, name: "the money of a customer's conversations", run: noteOrderInChats },
  { changed: "inboxThreads", name: "follow-ups that stood ready", run: endDraftedFollowup },
  { changed: "inboxThreads", name: "news that an answer has pushed aside", run: keepUnsentNews },
  { changed: "v4Orders", name: "the end of payment reminders", run: endPaymentReminders },
  { changed: "v4Orders", name: "a buyer's news in the chat", run: notifyOfStep },
  { changed: "v4ProxyRequests", name: "a price in the chat", run: sendPriceMessage },
  { created: "supportTickets/*/messages", name: "the team's answer to a ticket", run: bringAnswer },
  { changed: "supportTickets", name: "whether a chat has an open ticket", run: followTicket },
];

export const inboxSchedules: Schedule[] = [
  {
    every: "minute",
    name: "telling the team of who waits",
    run: (store) => remindOfWaiting(store),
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
    run: (store, outbox) => deliverNews(store, outbox),
  },
];
