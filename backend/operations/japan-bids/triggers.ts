import type { Schedule, Trigger } from "../triggers";
import { notifyOfBid } from "./bid-notices";
import { runDealAlerts } from "./deal-alerts";
import { refundDepositOfWin, updateDepositOfBid } from "./deposit";
import { updateLotOfBid } from "./live-lots";
import { updateAuctions } from "./update-auctions";

export const bidTriggers: Trigger[] = [
  { changed: "v4Orders", name: "the deposit of a bid", run: updateDepositOfBid },
  {
    changed: "v4Orders",
    name: "the deposit of a win that came to nothing",
    run: refundDepositOfWin,
  },
  { changed: "v4BidRequests", name: "the standing of a lot in Japan", run: updateLotOfBid },
  { changed: "v4BidRequests", name: "the notice of a bid's step", run: notifyOfBid },
];

export const bidSchedules: Schedule[] = [
  {
    every: "minute",
    name: "following what customers bid on",
    run: (store) => updateAuctions(store),
  },
  {
    every: "minute",
    name: "searching for deal alerts",
    run: (store, outbox) => runDealAlerts(store, outbox),
  },
];
