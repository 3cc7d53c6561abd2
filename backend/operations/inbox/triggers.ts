import type { Schedule, Trigger } from "../triggers";
import { remindOfThread, remindOfWaiting } from "./remind";

export const inboxTriggers: Trigger[] = [
  {
    created: "inboxThreads",
    changed: "inboxThreads",
    name: "the team's alert of a customer",
    run: remindOfThread,
  },
];

export const inboxSchedules: Schedule[] = [
  {
    every: "minute",
    name: "reminding the team of who waits",
    run: (store) => remindOfWaiting(store),
  },
];
