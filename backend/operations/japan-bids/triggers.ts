/*
 * Ties bids for lots in Japan to what sets off their work: writes to orders and bid requests, and
 * a timer that fires each minute. Orders matter here because a bid's deposit is an order of its
 * own.
 */
import type { Schedule, Trigger } from "../triggers";
import { notifyOfBid } from "./bid-notices";
import { runDealAlerts } from "./deal-alerts";
import { refundDepositOfWin, updateDepositOfBid } from "./deposit";
import { updateLotOfBid } from "./live-lots";
import { updateAuctions } from "./update-auctions";

export const bidTriggers: Trigger[] = [
  { changed: "v4Orders", name: "deposit of a bid", run: updateDepositOfBid },
  {
    changed: "v4Orders",
    name: "refund of an unused deposit",
    run: refundDepositOfWin,
  },
  { changed: "v4BidRequests", name: "leader and price of a live lot", run: updateLotOfBid },
  { changed: "v4BidRequests", name: "notice of a bid's status", run: notifyOfBid },
];

export const bidSchedules: Schedule[] = [
  {
    every: "minute",
    name: "updating auctions in Japan",
    // Gets the store alone, so that updateAuctions falls back to the current time as its `now`.
    run: (store) => updateAuctions(store),
  },
  {
    every: "minute",
    name: "searching for deal alerts",
    run: (store) => runDealAlerts(store),
  },
];
