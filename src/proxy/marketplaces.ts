import { hostOf } from "../lib/links";
import { YAHOO_AUCTIONS_HOST } from "../platform/japanese-sites";

export const OTHER_SHOP_LABEL = "Other Japanese shop";

/** Also matches subdomains, such as "www.". */
const SHOP_HOSTS: readonly (readonly [label: string, ...hosts: string[]])[] = [
  ["Mercari", "mercari.com", "merc.li"],
  ["Amazon Japan", "amazon.co.jp", "amzn.asia", "amzn.to"],
  ["Rakuten", "rakuten.co.jp", "r10.to"],
  ["Yahoo! Auctions", YAHOO_AUCTIONS_HOST],
  ["Yahoo! Shopping", "shopping.yahoo.co.jp"],
  ["ZOZOTOWN", "zozo.jp"],
  ["Yahoo! Flea Market", "paypayfleamarket.yahoo.co.jp", "fleamarket.yahoo.co.jp"],
];

/** The best-known shops, as examples of supported links. */
export const LINK_SOURCE_NAMES = SHOP_HOSTS.slice(0, 5).map(([label]) => label);

/** The displayed shop name for a link. */
export function requestMarketplaceFromUrl(link: string): string {
  const host = `.${hostOf(link)}`;
  const known = SHOP_HOSTS.find(([, ...hosts]) => hosts.some((its) => host.endsWith(`.${its}`)));
  return known?.[0] ?? OTHER_SHOP_LABEL;
}

/** The first line whose words all occur in a name determines the shop. */
const SHOP_WORDS: readonly (readonly [label: string, ...words: string[]])[] = [
  ["Mercari", "mercari"],
  ["Amazon Japan", "amazon"],
  ["Rakuten", "rakuten"],
  ["Yahoo! Flea Market", "flea"],
  ["Yahoo! Shopping", "yahoo", "shopping"],
  ["Yahoo! Auctions", "yahoo"],
  ["ZOZOTOWN", "zozo"],
];

/** The displayed shop name for a name that was typed or came from another page. */
export function requestMarketplaceFromName(text: string): string {
  const name = text.trim();
  const small = name.toLowerCase();
  if (small.startsWith("other")) return OTHER_SHOP_LABEL;
  const known = SHOP_WORDS.find(([, ...words]) => words.every((word) => small.includes(word)));
  return known?.[0] ?? (/^[\p{L}\p{M}\d .!&'-]{2,30}$/u.test(name) ? name : OTHER_SHOP_LABEL);
}
