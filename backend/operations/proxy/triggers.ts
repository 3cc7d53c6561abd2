import type { Schedule, Trigger } from "../triggers";
import { endOrderedLeads } from "./ordered-leads";
import { mailStaffPrice } from "./price-letter";
import { publishPricedItem } from "./publish-priced";
import { quoteForgottenRequests, quoteNewRequest } from "./quote-requests";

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
    run: endOrderedLeads,
  },
];

export const proxySchedules: Schedule[] = [
  {
    every: "minute",
    name: "pricing requests",
    run: (store, outbox) => quoteForgottenRequests(store, outbox),
  },
];
