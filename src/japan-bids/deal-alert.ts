import { auctionPaths, withQuery } from "../base/paths";
import { documentOf, type FieldReader, number, record, text, texts } from "../lib/record-table";
import { toMillis } from "../lib/time";
import type { DealSearch, DealSource } from "./operations";

/** Only the database's own times count. */
const timestamp: FieldReader<number> = (stored) =>
  typeof stored === "object" ? toMillis(stored) : 0;

/** What a customer wants to hear of as soon as it is offered in Japan, `v4DealAlerts/{id}`. */
const DEAL_ALERT = record({
  uid: text(),
  keyword: text(),
  maxPriceJpy: number(),
  sources: (stored) => texts(stored) as DealSource[],
  active: (stored) => stored !== false,
  /** How many offers the customer was told of. */
  hitsSent: number(),
  lastRunAt: timestamp,
  lastHitAt: timestamp,
  createdAt: timestamp,
});

export const toDealAlert = documentOf(DEAL_ALERT);

export type DealAlert = ReturnType<typeof toDealAlert>;

export const MAX_DEAL_ALERTS = 5;

/** So often Japan is searched for each of them. */
export const DEAL_ALERT_HOURS = 2;

export const DEAL_SOURCES: readonly DealSource[] = ["yahoo", "mercari"];

/** Where somebody sees all that a search finds now. */
export const dealMatchesPath = ({ keyword, maxPriceJpy, sources }: DealSearch): string =>
  withQuery(auctionPaths.dealAlerts, { keyword, max: maxPriceJpy, on: sources.join(" ") });

/** What such an address looks for; nothing, in all places, if it is the page's own. */
export function readDealMatchesPath(query: URLSearchParams) {
  const on = (query.get("on") ?? "").split(" ");
  const sources = DEAL_SOURCES.filter((source) => on.includes(source));
  return {
    keyword: query.get("keyword") ?? "",
    budget: query.get("max") ?? "",
    sources: sources.length > 0 ? sources : DEAL_SOURCES,
  };
}
