import { hostOf } from "../lib/links";
import { YAHOO_AUCTIONS_HOST } from "../platform/settings";

const MARKETPLACES: readonly (readonly [label: string, domain: string])[] = [
  ["Mercari", "mercari.com"],
  ["Yahoo Auctions", YAHOO_AUCTIONS_HOST],
  ["Amazon JP", "amazon.co.jp"],
  ["Rakuten", "rakuten.co.jp"],
];

/** The name under which an item's shop is shown. */
export function marketplaceFromUrl(link: string): string {
  const host = hostOf(link);
  const known = MARKETPLACES.find(([, domain]) => `.${host}`.endsWith(`.${domain}`));
  return known?.[0] ?? "Other";
}
