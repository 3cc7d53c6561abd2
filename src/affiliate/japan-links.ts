import { proxyPaths } from "../base/paths";
import { webAddress } from "../lib/links";
import { OTHER_JAPANESE_HOSTS } from "../platform/japanese-sites";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import { MAX_PATH_LENGTH, parseSiteLinkTarget } from "./links";
import { isOnSite, siteAddress } from "./site-hosts";

const isUnder = ({ hostname }: URL, ...domains: string[]): boolean =>
  domains.some((domain) => `.${hostname}`.endsWith(`.${domain}`));

const isJapaneseShop = (address: URL): boolean =>
  !isOnSite(address) && isUnder(address, "jp", ...OTHER_JAPANESE_HOSTS);

/** Shops whose items are identified by the path alone. */
const WITHOUT_QUERY = [
  "rakuten.co.jp",
  "mercari.com",
  "auctions.yahoo.co.jp",
  "paypayfleamarket.yahoo.co.jp",
  "shopping.yahoo.co.jp",
];

/** URL parameters that only track where visitors come from. */
const COUNTING =
  /^((utm_|sc_|creative|pf_rd_|pd_rd_).*|gclid|fbclid|yclid|ref_?|tag|_encoding|psc|th|linkcode|camp|qid|sr|keywords|crid|sprefix|scid|rafcid|iasid|s-id)$/i;

/** The shortest URL that still opens the item. */
function itemAddress(address: URL): string {
  const [, asin] =
    /\/(?:dp|gp\/product|gp\/aw\/d)\/([a-z0-9]{10})\//i.exec(`${address.pathname}/`) ?? [];
  if (asin && isUnder(address, "amazon.co.jp")) {
    return `https://www.amazon.co.jp/dp/${asin.toUpperCase()}`;
  }
  const item = new URL(address);
  item.hash = "";
  if (isUnder(item, ...WITHOUT_QUERY)) item.search = "";
  for (const key of [...item.searchParams.keys()]) {
    if (COUNTING.test(key)) item.searchParams.delete(key);
  }
  return item.href;
}

/** The Zem Proxy page that prices an item from a Japanese shop; null for any other text. */
export function proxyRequestLinkFor(text: string): string | null {
  const [link] = /https?:\/\/\S+/i.exec(text) ?? [];
  const address = webAddress(link);
  if (!address || !isJapaneseShop(address)) return null;
  const item = itemAddress(address);
  const path = [item, item.replace(/\?.*$/s, "")]
    .map((url) => `${proxyPaths.request}?url=${encodeURIComponent(url)}`)
    .find(({ length }) => length <= MAX_PATH_LENGTH);
  return path ? MAIN_SITE_ORIGIN + path : null;
}

/** The page on this site that an affiliate link can use for a pasted URL. */
export const resolveAffiliateLinkInput = (text: string): string | null =>
  parseSiteLinkTarget(text) ? (siteAddress(text)?.href ?? null) : proxyRequestLinkFor(text);
