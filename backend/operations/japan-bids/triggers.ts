import type { Schedule, Trigger } from "../triggers";
import { notifyOfBid } from "./bid-notices";
import { runDealAlerts } from "./deal-alerts";
import { followDeposit, freeDepositOfWin } from "./deposit";
import { followAuctions } from "./follow-auctions";
import { followBid } from "./live-lots";

export const bidTriggers: Trigger[] = [
  { changed: "v4Orders", name: "the deposit of a bid", run: followDeposit },
  { changed: "v4Orders", name: "the deposit of a win that came to nothing", run: freeDepositOfWin },
  { changed: "v4BidRequests", name: "the standing of a lot in Japan", run: followBid },
  { changed: "v4BidRequests", name: "the notice of a bid's step", run: notifyOfBid },
];

export const bidSchedules: Schedule[] = [
  {
    every: "minute",
    name: "following what customers bid on",
    run: (store) => followAuctions(store),
  },
  {
    every: "minute",
    name: "searching for deal alerts",
    run: (store, outbox) => runDealAlerts(store, outbox),
  },
];
