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

/** Their items are named by the path alone. */
const WITHOUT_QUERY = [
  "rakuten.co.jp",
  "mercari.com",
  "auctions.yahoo.co.jp",
  "paypayfleamarket.yahoo.co.jp",
  "shopping.yahoo.co.jp",
];

/** What shops and letters add to an address to count who follows it. */
const COUNTING =
  /^((utm_|sc_|creative|pf_rd_|pd_rd_).*|gclid|fbclid|yclid|ref_?|tag|_encoding|psc|th|linkcode|camp|qid|sr|keywords|crid|sprefix|scid|rafcid|iasid|s-id)$/i;

/** The shortest address of an item that still opens it. */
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

/** Lets Zem Proxy price what somebody has found in a Japanese shop; null for any other text. */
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

/** The page of the site to which a pasted link can lead others. */
export const resolveAffiliateLinkInput = (text: string): string | null =>
  parseSiteLinkTarget(text) ? (siteAddress(text)?.href ?? null) : proxyRequestLinkFor(text);
