import {
  accountPaths,
  auctionPaths,
  consolePaths,
  olderPaths,
  proxyPaths,
  sellerPaths,
  shopPaths,
  sitePaths,
} from "../base/paths";
import { isOwnPath } from "../lib/links";
import type { Sentence } from "../lib/sentence";
import type { LinkTargetKind } from "./operations";
import { productKeyOfPath } from "./product-key";
import { normalizeLinkId, normalizeTag } from "./referral-click";
import { isOnMainHost, isOnSite, siteAddress } from "./site-hosts";

export const LINK_TARGET_KIND_LABELS: Record<LinkTargetKind, string> = {
  product: "Product",
  category: "Category",
  page: "Page",
};

/** Pages that a link may lead to, as the link maker offers them. */
export const LINKABLE_SITE_PAGES = [
  { path: sitePaths.home, label: "Zemora home" },
  { path: shopPaths.home, label: "Zem Shop — ready stock in Bangladesh" },
  { path: proxyPaths.home, label: "Zem Proxy — buy from any Japanese shop" },
  { path: auctionPaths.home, label: "Zem Auction" },
  { path: auctionPaths.japan, label: "Yahoo! Auctions & Mercari bids (Zem Bid)" },
  { path: proxyPaths.picks, label: "Rudar'u Rovad from Japan" },
  { path: auctionPaths.dealAlerts, label: "Japan deal alerts" },
  { path: sitePaths.howItWorks, label: "How Zemora works" },
  { path: sitePaths.pricing, label: "Pricing" },
  { path: sitePaths.download, label: "Zemora app" },
] as const;

export const WRONG_TAG: Sentence = {
  en: "A tag can have letters, numbers, - and _ only.",
  bn: "ট্যাগে শুধু ইংরেজি অক্ষর, সংখ্যা, - আর _ দেওয়া যায়।",
};

/** Below these, every visitor finds something of their own. */
const PRIVATE_PATHS = [
  consolePaths.home,
  accountPaths.home,
  sellerPaths.home,
  accountPaths.signIn,
  accountPaths.register,
  "/r",
  "/aff-api",
  shopPaths.checkout,
  olderPaths.checkout,
  "/cart",
];

export const MAX_PATH_LENGTH = 300;

/** The parts of a link that name an affiliate, the label they gave it, and their short link. */
const REFERRAL_KEYS = ["aff", "tag", "al"];

export type LinkTarget = {
  kind: LinkTargetKind;
  /** With its query, without the parts that name an affiliate. */
  path: string;
  productKey: string | null;
  /** The slug of a shop department. */
  category: string | null;
};

/** Where a link to the main site leads; null for private pages and for other sites. */
export function parseSiteLinkTarget(text: string): LinkTarget | null {
  const address = siteAddress(text);
  if (!address || !isOnMainHost(address)) return null;
  const page = address.pathname.replace(/\/+$/, "") || "/";
  // Such as "//elsewhere.example": alone it would lead to another host.
  if (!isOwnPath(page)) return null;
  if (PRIVATE_PATHS.some((path) => `${page}/`.startsWith(`${path}/`))) return null;
  const query = address.searchParams;
  for (const key of REFERRAL_KEYS) query.delete(key);
  const path = query.size > 0 ? `${page}?${query}` : page;
  if (path.length > MAX_PATH_LENGTH) return null;
  const productKey = productKeyOfPath(page);
  const [, category = null] = /^\/devivor\/category\/([a-z0-9-]{1,80})$/.exec(page) ?? [];
  return {
    kind: productKey ? "product" : category ? "category" : "page",
    path,
    productKey,
    category,
  };
}

/** An address of the site that names an affiliate; empty for other sites. */
export function buildAffiliateUrl(
  address: string,
  code: string,
  labels: { tag?: string; link?: string } = {},
): string {
  const url = siteAddress(address);
  if (!url || !isOnSite(url)) return "";
  // A developer's machine has no certificate.
  if (!url.hostname.endsWith("localhost")) url.protocol = "https:";
  const tag = normalizeTag(labels.tag ?? "");
  const link = normalizeLinkId(labels.link ?? "");
  url.searchParams.set("aff", code);
  if (tag) url.searchParams.set("tag", tag);
  if (link) url.searchParams.set("al", link);
  return url.href;
}
