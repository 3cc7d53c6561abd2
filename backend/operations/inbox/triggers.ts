import type { Schedule, Trigger } from "../triggers";
import { noteCustomerOfChat, noteOrderInChats } from "./chat-money";
import { remindOfThread, remindOfWaiting } from "./remind";

export const inboxTriggers: Trigger[] = [
  {
    created: "inboxThreads",
    changed: "inboxThreads",
    name: "the team's alert of a customer",
    run: remindOfThread,
  },
  {
    created: "inboxThreads",
    changed: "inboxThreads",
    name: "the money of a conversation's customer",
    run: noteCustomerOfChat,
  },
  {
    created: "v4Orders",
    changed: "v4Orders",
    name: "the money of a customer's conversations",
    run: noteOrderInChats,
  },
];

export const inboxSchedules: Schedule[] = [
  {
    every: "minute",
    name: "reminding the team of who waits",
    run: (store) => remindOfWaiting(store),
  },
];
