import type { Lang } from "../base/lang";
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
import type { Bilingual, Sentence } from "../lib/sentence";
import type { AffiliateShortLink, LinkTargetKind } from "./operations";
import { productKeyOfPath } from "./product-key";
import { normalizeLinkId, normalizeTag } from "./referral-click";
import { isOnMainHost, isOnSite, siteAddress } from "./site-hosts";

export const LINK_TARGET_KIND_LABELS: Record<LinkTargetKind, Bilingual> = {
  product: { en: "Product", bn: "পণ্য" },
  category: { en: "Category", bn: "ক্যাটাগরি" },
  page: { en: "Page", bn: "পেজ" },
};

/** The pages offered as targets of a link. The link stores their English names. */
export const LINKABLE_SITE_PAGES: readonly { path: string; label: Bilingual }[] = [
  { path: sitePaths.home, label: { en: "Zemora home", bn: "Zemora-র প্রথম পেজ" } },
  {
    path: shopPaths.home,
    label: { en: "Zem Shop — ready stock in Bangladesh", bn: "Zem Shop: বাংলাদেশে রেডি স্টক" },
  },
  {
    path: proxyPaths.home,
    label: {
      en: "Zem Proxy — buy from any Japanese shop",
      bn: "Zem Proxy: যেকোনো জাপানি শপ থেকে কিনুন",
    },
  },
  { path: auctionPaths.home, label: { en: "Zem Auction", bn: "Zem Auction" } },
  {
    path: auctionPaths.japan,
    label: {
      en: "Yahoo! Auctions & Mercari bids (Zem Bid)",
      bn: "Yahoo! Auctions ও Mercari-তে বিড (Zem Bid)",
    },
  },
  {
    path: proxyPaths.picks,
    label: { en: "Rudar'u Rovad from Japan", bn: "জাপান থেকে Rudar'u Rovad" },
  },
  { path: auctionPaths.dealAlerts, label: { en: "Japan deal alerts", bn: "জাপানি ডিল অ্যালার্ট" } },
  { path: sitePaths.howItWorks, label: { en: "How Zemora works", bn: "Zemora কীভাবে কাজ করে" } },
  { path: sitePaths.pricing, label: { en: "Pricing", bn: "দামের হিসাব" } },
  { path: sitePaths.download, label: { en: "Zemora app", bn: "Zemora অ্যাপ" } },
];

const IN_THE_SHOP = " — Zem Shop";

/** The title of a link to a department. */
export const categoryLinkTitle = (department: string): string => department + IN_THE_SHOP;

/** The title of a link's target in the reader's language. Products keep their own name. */
export function linkTitle(
  { kind, title }: Pick<AffiliateShortLink, "kind" | "title">,
  { say, named }: Pick<Lang, "say" | "named">,
): string {
  if (kind === "category" && title.endsWith(IN_THE_SHOP))
    return categoryLinkTitle(named(title.slice(0, -IN_THE_SHOP.length)));
  const page = kind === "page" && LINKABLE_SITE_PAGES.find(({ label }) => label.en === title);
  return page ? say(page.label) : title;
}

export const WRONG_TAG: Sentence = {
  en: "A tag can have letters, numbers, - and _ only.",
  bn: "ট্যাগে শুধু ইংরেজি অক্ষর, সংখ্যা, - আর _ দেওয়া যায়।",
};

/** Pages with personal content, which can't be shared. */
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

/** The URL parameters for the affiliate's code, the tag and the short link. */
const REFERRAL_KEYS = ["aff", "tag", "al"];

export type LinkTarget = {
  kind: LinkTargetKind;
  /** Includes the query, without the affiliate parameters. */
  path: string;
  productKey: string | null;
  /** The slug of a department. */
  category: string | null;
};

/** The target of a link to the main site; null for private pages and other sites. */
export function parseSiteLinkTarget(text: string): LinkTarget | null {
  const address = siteAddress(text);
  if (!address || !isOnMainHost(address)) return null;
  const page = address.pathname.replace(/\/+$/, "") || "/";
  // A path such as "//elsewhere.example" would lead to another site.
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

/** Adds an affiliate's code to a URL of the site; empty for other sites. */
export function buildAffiliateUrl(
  address: string,
  code: string,
  labels: { tag?: string; link?: string } = {},
): string {
  const url = siteAddress(address);
  if (!url || !isOnSite(url)) return "";
  // Local development has no HTTPS.
  if (!url.hostname.endsWith("localhost")) url.protocol = "https:";
  const tag = normalizeTag(labels.tag ?? "");
  const link = normalizeLinkId(labels.link ?? "");
  url.searchParams.set("aff", code);
  if (tag) url.searchParams.set("tag", tag);
  if (link) url.searchParams.set("al", link);
  return url.href;
}

/** The URL without "https://", for display. */
export const withoutScheme = (address: string): string => address.replace(/^https?:\/\//, "");
