/*
 * Registers the work on purchases in Japan, both on writes to orders and every minute. The look at
 * a shop is registered both ways, so it can run again without another write to the order.
 */
import type { Schedule, Trigger } from "../triggers";
import { checkPaidOrder, checkWaitingOrders } from "./check-shop-page";
import { checkWatchedPrices } from "./check-watched-prices";
import { followParcels } from "./follow-parcels";
import { sellOnlyOnce } from "./only-one";

/**
 * New orders reach only the look at the shop; changed ones reach both functions.
 */
export const japanTriggers: Trigger[] = [
  {
    created: "v4Orders",
    changed: "v4Orders",
    name: "the look at the shop before buying",
    run: checkPaidOrder,
  },
  { changed: "v4Orders", name: "selling the only one of its kind once", run: sellOnlyOnce },
];

export const japanSchedules: Schedule[] = [
  {
    every: "minute",
    name: "looking at shops before buying",
    run: (store) => checkWaitingOrders(store),
  },
  { every: "minute", name: "following parcels in Japan", run: (store) => followParcels(store) },
  {
    every: "minute",
    name: "asking for the team's prices",
    run: (store) => checkWatchedPrices(store),
  },
];
