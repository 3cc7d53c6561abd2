import { auctionPaths, withQuery } from "../base/paths";
import { documentOf, number, record, text, texts, timestamp } from "../lib/record-table";
import type { DealSearch, DealSource } from "./operations";

/** A customer's search alert for offers in Japan, `v4DealAlerts/{id}`. */
const DEAL_ALERT = record({
  uid: text(),
  keyword: text(),
  maxPriceJpy: number(),
  sources: (stored) => texts(stored) as DealSource[],
  active: (stored) => stored !== false,
  /** The number of offers that the customer was notified of. */
  hitsSent: number(),
  lastRunAt: timestamp,
  lastHitAt: timestamp,
  createdAt: timestamp,
});

export const toDealAlert = documentOf(DEAL_ALERT);

export type DealAlert = ReturnType<typeof toDealAlert>;

export const MAX_DEAL_ALERTS = 5;

/** How often the sites in Japan are searched for each alert. */
export const DEAL_ALERT_HOURS = 2;

export const DEAL_SOURCES: readonly DealSource[] = ["yahoo", "mercari"];

/** The page with all current results of a search. */
export const dealMatchesPath = ({ keyword, maxPriceJpy, sources }: DealSearch): string =>
  withQuery(auctionPaths.dealAlerts, { keyword, max: maxPriceJpy, on: sources.join(" ") });

/**
 * Reads the search from such a URL. Without one, the text is empty and all sites are selected.
 */
export function readDealMatchesPath(query: URLSearchParams) {
  const on = (query.get("on") ?? "").split(" ");
  const sources = DEAL_SOURCES.filter((source) => on.includes(source));
  return {
    keyword: query.get("keyword") ?? "",
    budget: query.get("max") ?? "",
    sources: sources.length > 0 ? sources : DEAL_SOURCES,
  };
}
