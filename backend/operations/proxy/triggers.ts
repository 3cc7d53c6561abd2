import type { Schedule, Trigger } from "../triggers";
import { quoteForgottenRequests, quoteNewRequest } from "./quote-requests";

export const proxyTriggers: Trigger[] = [
  { created: "v4ProxyRequests", name: "the price of a request", run: quoteNewRequest },
];

export const proxySchedules: Schedule[] = [
  {
    every: "minute",
    name: "pricing requests",
    run: (store, outbox) => quoteForgottenRequests(store, outbox),
  },
];
