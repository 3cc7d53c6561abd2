import type { Schedule, Trigger } from "../triggers";
import {
  alertOfBid,
  alertOfExtra,
  alertOfPayment,
  alertOfRequest,
  alertOfWithdrawal,
} from "./alerts";
import { alertOfChat, alertOfThread, remindOfWaiting } from "./waiting-customers";

export const staffTriggers: Trigger[] = [
  {
    created: "v4BidRequests",
    changed: "v4BidRequests",
    name: "the team's alert of a bid",
    run: alertOfBid,
  },
  {
    created: "v4WalletWithdrawals",
    name: "the team's alert of a withdrawal",
    run: alertOfWithdrawal,
  },
  {
    created: "inboxThreads",
    changed: "inboxThreads",
    name: "the team's alert of a customer",
    run: alertOfThread,
  },
  { changed: "v4Orders", name: "the team's alert of a payment", run: alertOfPayment },
  { changed: "v4Orders", name: "the team's alert of an extra", run: alertOfExtra },
  { changed: "v4ProxyRequests", name: "the team's alert of a request", run: alertOfRequest },
  { changed: "chats", name: "the team's alert of a customer", run: alertOfChat },
];

export const staffSchedules: Schedule[] = [
  {
    every: "minute",
    name: "reminding the team of who waits",
    run: (store) => remindOfWaiting(store),
  },
];
