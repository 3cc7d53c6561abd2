import type { Schedule, Trigger } from "../triggers";
import { mailStaffPrice } from "./price-letter";
import { quoteForgottenRequests, quoteNewRequest } from "./quote-requests";

export const proxyTriggers: Trigger[] = [
  { created: "v4ProxyRequests", name: "the price of a request", run: quoteNewRequest },
  { changed: "v4ProxyRequests", name: "the letter with a price", run: mailStaffPrice },
];

export const proxySchedules: Schedule[] = [
  {
    every: "minute",
    name: "pricing requests",
    run: (store, outbox) => quoteForgottenRequests(store, outbox),
  },
];
