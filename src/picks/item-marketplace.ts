import { hostOf } from "../lib/links";
import { YAHOO_AUCTIONS_HOST } from "../platform/japanese-sites";
import type { DailyItem } from "./daily-item";

const MARKETPLACES: readonly (readonly [label: string, domain: string])[] = [
  ["Mercari", "mercari.com"],
  ["Yahoo Auctions", YAHOO_AUCTIONS_HOST],
  ["Amazon JP", "amazon.co.jp"],
  ["Rakuten", "rakuten.co.jp"],
];

/** The displayed name of an item's shop. */
export function marketplaceFromUrl(link: string): string {
  const host = hostOf(link);
  const known = MARKETPLACES.find(([, domain]) => `.${host}`.endsWith(`.${domain}`));
  return known?.[0] ?? "Other";
}

/** Parts of host names of second-hand shops. */
const SECOND_HAND = [
  "mercari.com",
  "paypayfleamarket",
  "fril.jp",
  "rakuma",
  YAHOO_AUCTIONS_HOST,
  "2ndstreet.jp",
  "bookoff.co.jp",
  "suruga-ya.jp",
  "komehyo.jp",
  "trefac.jp",
];

export function isUsedMarketplaceUrl(link: string): boolean {
  const host = hostOf(link);
  return SECOND_HAND.some((part) => host.includes(part));
}

/** True for used items, and for shops where every item is unique. */
export const isUsedPick = ({ link, condition }: Pick<DailyItem, "link" | "condition">): boolean =>
  isUsedMarketplaceUrl(link) || condition !== "new";

export const isYahooAuctionUrl = (link: string): boolean =>
  link.toLowerCase().includes(YAHOO_AUCTIONS_HOST);
