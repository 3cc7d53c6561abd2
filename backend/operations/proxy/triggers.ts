/*
 * Declares which work follows a change to a proxy request or an order, and which work repeats
 * every minute. A trigger names the collection to watch and whether new documents, changed ones or
 * both start it, so one write can start several entries. The work itself lives in the imported
 * functions.
 */
import type { Schedule, Trigger } from "../triggers";
import { checkPaidOrder, checkWaitingOrders } from "./check-shop-page";
import { checkWatchedPrices } from "./check-watched-prices";
import { closeOrderedLeads } from "./ordered-leads";
import { mailStaffPrice } from "./price-letter";
import { publishPricedItem } from "./publish-priced";
import { quoteForgottenRequests, quoteNewRequest } from "./quote-requests";
import { updateSecondHandItem } from "./second-hand-item";
import { updateParcels } from "./update-parcels";

export const proxyTriggers: Trigger[] = [
  { created: "v4ProxyRequests", name: "price of a request", run: quoteNewRequest },
  { changed: "v4ProxyRequests", name: "letter with a price", run: mailStaffPrice },
  {
    changed: "v4ProxyRequests",
    name: "listing of a priced item",
    run: publishPricedItem,
  },
  {
    created: "v4ProxyRequests",
    changed: "v4ProxyRequests",
    name: "end of an ordered quotation's lead",
    run: closeOrderedLeads,
  },
  {
    created: "v4Orders",
    changed: "v4Orders",
    name: "check of the shop's page",
    run: checkPaidOrder,
  },
  { changed: "v4Orders", name: "stock of a second-hand item", run: updateSecondHandItem },
];

/**
 * The small wrappers pass on only what a job takes. Given directly, updateParcels would receive
 * the outbox as its second argument, which is the current time.
 */
export const proxySchedules: Schedule[] = [
  {
    every: "minute",
    name: "pricing requests",
    run: (store, outbox) => quoteForgottenRequests(store, outbox),
  },
  {
    every: "minute",
    name: "checking shops' pages",
    run: (store) => checkWaitingOrders(store),
  },
  { every: "minute", name: "tracking parcels in Japan", run: (store) => updateParcels(store) },
  {
    every: "minute",
    name: "checking the team's watched prices",
    run: (store) => checkWatchedPrices(store),
  },
];
