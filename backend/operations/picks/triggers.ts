/*
 * Connects the work on picks to its occasions: a change to a daily item runs the auction link and
 * the letter about a lower price, and each minute the listed auctions and the watched prices are
 * gone through.
 */
import type { Schedule, Trigger } from "../triggers";
import { updateLinkedAuction, updatePickAuctions } from "./live-auction-pick";
import { checkWatchedPicks, notifyOfLowerPrice } from "./price-watch";

export const pickTriggers: Trigger[] = [
  {
    created: "dailyItems",
    changed: "dailyItems",
    name: "auction behind a new link",
    run: updateLinkedAuction,
  },
  { changed: "dailyItems", name: "letter about a lower price", run: notifyOfLowerPrice },
];

export const pickSchedules: Schedule[] = [
  { every: "minute", name: "updating listed auctions", run: (store) => updatePickAuctions(store) },
  {
    every: "minute",
    name: "checking prices with alerts",
    // Passes no time, so that each run takes the current one.
    run: (store) => checkWatchedPicks(store),
  },
];
