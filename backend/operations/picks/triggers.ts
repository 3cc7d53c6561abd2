import type { Schedule, Trigger } from "../triggers";
import { updateNewLink, updatePickAuctions } from "./live-auction-pick";
import { checkWatchedPicks, notifyOfLowerPrice } from "./price-watch";

export const pickTriggers: Trigger[] = [
  {
    created: "dailyItems",
    changed: "dailyItems",
    name: "the first look at an auction in Japan",
    run: updateNewLink,
  },
  { changed: "dailyItems", name: "the letter of a lower price", run: notifyOfLowerPrice },
];

export const pickSchedules: Schedule[] = [
  { every: "minute", name: "reading auctions in Japan", run: (store) => updatePickAuctions(store) },
  { every: "minute", name: "asking for watched prices", run: (store) => checkWatchedPicks(store) },
];
