/*
 * Times the staff's search over 10,000 generated proxy requests. The search is prepared once,
 * outside the clock, and then each text is timed three times. Only the slowest of the best times
 * is returned.
 */
import { PROXY_REQUEST_STATUSES, toProxyRequest } from "../src/proxy/request";
import { findProxyRequests, requestSearch, sortRequests } from "../src/proxy/request-desk";
import type { Measure } from "./measure";

const REQUESTS = 10_000;

const SEARCHES = ["c", "camera", "camera 99", "01710", "nobody has this", ""];

/** Measures the search in the request queue, for each typed key. */
export function benchRequests(): Measure[] {
  const now = Date.now();
  const requests = Array.from({ length: REQUESTS }, (_, at) => {
    const createdAt = now - at * 60_000;
    // Names and email addresses repeat after 900 requests, so 0 and 900 share theirs. Phone
    // numbers all differ: request 1 ends in 10000037.
    const data = {
      status: PROXY_REQUEST_STATUSES[at % PROXY_REQUEST_STATUSES.length],
      buyerName: `Customer ${at % 900}`,
      buyerPhone: `+880 17${10_000_000 + at * 37}`,
      buyerEmail: `customer${at % 900}@example.com`,
      productTitle: `Film Camera 中古 美品 ${at}`,
      productUrl: `https://shop.example/items/${at}`,
      marketplace: "Mercari",
      createdAt,
      updatedAt: createdAt,
    };
    return toProxyRequest({ id: String(at), data: () => data });
  });
  requestSearch.prepare(requests);
  const held = new Set<string>();
  const timeOf = (search: string): number => {
    const start = performance.now();
    // Sorting is inside the clock, so each time covers the whole list, even when few requests
    // match.
    findProxyRequests(sortRequests(requests, "waiting"), { filter: "all", search, now, held });
    return performance.now() - start;
  };
  // Take the best of three: other programs may slow one down.
  const times = SEARCHES.map((text) => Math.min(timeOf(text), timeOf(text), timeOf(text)));
  return [
    {
      name: `slowest of ${SEARCHES.length} searches over 10,000 requests from Japan`,
      value: Math.max(...times),
      limit: 50,
      unit: "ms",
    },
  ];
}
