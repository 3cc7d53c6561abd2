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
  { created: "v4ProxyRequests", name: "the price of a request", run: quoteNewRequest },
  { changed: "v4ProxyRequests", name: "the letter with a price", run: mailStaffPrice },
  {
    changed: "v4ProxyRequests",
    name: "the listing of what staff have priced",
    run: publishPricedItem,
  },
  {
    created: "v4ProxyRequests",
    changed: "v4ProxyRequests",
    name: "the end of an ordered quotation's follow-up",
    run: closeOrderedLeads,
  },
  {
    created: "v4Orders",
    changed: "v4Orders",
    name: "the look at the shop before buying",
    run: checkPaidOrder,
  },
  { changed: "v4Orders", name: "selling the only one of its kind once", run: updateSecondHandItem },
];

export const proxySchedules: Schedule[] = [
  {
    every: "minute",
    name: "pricing requests",
    run: (store, outbox) => quoteForgottenRequests(store, outbox),
  },
  {
    every: "minute",
    name: "looking at shops before buying",
    run: (store) => checkWaitingOrders(store),
  },
  { every: "minute", name: "following parcels in Japan", run: (store) => updateParcels(store) },
  {
    every: "minute",
    name: "asking for the team's prices",
    run: (store) => checkWatchedPrices(store),
  },
];
