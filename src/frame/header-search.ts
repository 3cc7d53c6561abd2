import { auctionPaths, proxyPaths, shopPaths, sitePaths } from "../base/paths";
import type { ServiceKind } from "../base/services";
import { extractFirstUrl } from "../lib/extract-first-url";
import { encodeTyped } from "../lib/words";
import { YAHOO_AUCTIONS_HOST } from "../platform/japanese-sites";
import { PRODUCT_DOMAIN } from "../platform/settings";

export type SearchScope = "all" | ServiceKind;

type QuickLink = {
  label: string;
  /** The Bengali texts. */
  bn: { label?: string; hint: string };
  /** "seller:" at the beginning stands for the seller centre's host. */
  path: string;
  hint: string;
  /** Search texts that lead to this page. */
  keys: string[];
};

export const QUICK_LINKS: readonly QuickLink[] = [
  {
    label: "Zem Auction",
    path: auctionPaths.home,
    hint: "Bid on real lots",
    bn: { hint: "আসল লটে বিড করুন" },
    keys: [
      "rudezizuze",
      "zem auction",
      "zem-auction",
      "auction",
      "auctions",
      "live auction",
      "bid",
      "bidding",
      "nilam",
      "নিলাম",
      "জেম অকশন",
      "অকশন",
    ],
  },
  {
    label: "Zem Shop",
    path: shopPaths.home,
    hint: "Ready stock in Bangladesh",
    bn: { hint: "বাংলাদেশে রেডি স্টক" },
    keys: ["devivor", "zem shop", "zem-shop", "shop", "ready stock", "জেম শপ", "শপ"],
  },
  {
    label: "Zem Proxy",
    path: proxyPaths.home,
    hint: "Buy anything from Japan",
    bn: { hint: "জাপান থেকে যা চান কিনুন" },
    keys: [
      "zavovado",
      "zem proxy",
      "zem-proxy",
      "proxy",
      "buy from japan",
      "japan shopping",
      "জেম প্রক্সি",
      "প্রক্সি",
    ],
  },
  {
    label: "All categories",
    path: shopPaths.categories,
    hint: "Every Zem Shop department",
    bn: { label: "সব ক্যাটাগরি", hint: "Zem Shop-এ যা যা আছে" },
    keys: ["categories", "all categories", "category", "ক্যাটাগরি"],
  },
  {
    label: "Seller Center",
    path: "seller:/",
    hint: "Sell on Zemora — 0% commission for 6 months",
    bn: { hint: "Zemora-এ বিক্রি করুন — ৬ মাস কোনো কমিশন নেই" },
    keys: [
      "seller",
      "seller center",
      "sellercenter",
      "sell",
      "sell on zemora",
      "become a seller",
      "বিক্রি",
      "সেলার",
    ],
  },
  {
    label: "Track an order",
    path: sitePaths.trackOrder,
    hint: "Where is my parcel?",
    bn: { label: "অর্ডার ট্র্যাক করুন", hint: "আমার পার্সেল কোথায়?" },
    keys: ["track", "track order", "tracking", "order tracking", "ট্র্যাক"],
  },
  {
    label: "Help Center",
    path: sitePaths.help,
    hint: "Answers and support",
    bn: { label: "হেল্প সেন্টার", hint: "প্রশ্নের উত্তর ও সাহায্য" },
    keys: ["help", "support", "faq", "contact", "সাহায্য"],
  },
  {
    label: "Zemora home",
    path: sitePaths.home,
    hint: "Home page",
    bn: { label: "Zemora হোম", hint: "হোম পেজ" },
    keys: ["zemora", PRODUCT_DOMAIN, "home", "জেমোরা"],
  },
];

export const normalizeQuickKey = (text: string): string =>
  text
    .toLowerCase()
    .normalize("NFKC")
    .replace(/[\s\-_.।]+/g, "");

/** Finds the page whose name was typed, if nothing else was. */
function matchQuickLink(text: string): QuickLink | null {
  const typed = normalizeQuickKey(text);
  if (!typed) return null;
  return (
    QUICK_LINKS.find(({ keys }) => keys.some((key) => normalizeQuickKey(key) === typed)) ?? null
  );
}

const hasScheme = (text: string): boolean => /^https?:/i.test(text);

/** True for the address of a page, with or without "https://". */
const looksLikeLink = (text: string): boolean =>
  /^https?:\/\//i.test(text) ||
  /^((www|jp|item|page|auctions)\.)?[a-z0-9-]+\.(co\.jp|jp|com)\//i.test(text);

/** Finds the link in a text: phones share links together with the item's name. */
export const linkIn = (text: string): string | null =>
  looksLikeLink(text) ? text.replace(/\s.*/s, "") : extractFirstUrl(text);

/**
 * Lots of the Japanese auction site open the bid request form, all other items the purchase
 * request form.
 */
function linkPath(link: string): string {
  const address = hasScheme(link) ? link : `https://${link}`;
  const isLot = [`//${YAHOO_AUCTIONS_HOST}/`, `//page.${YAHOO_AUCTIONS_HOST}/`].some((start) =>
    address.toLowerCase().includes(start),
  );
  const page = isLot ? auctionPaths.japan : proxyPaths.request;
  return `${page}?url=${encodeTyped(address)}`;
}

const SCOPE_HOMES: Record<SearchScope, string> = {
  all: sitePaths.search,
  shop: shopPaths.home,
  proxy: proxyPaths.home,
  auction: auctionPaths.home,
};

/** The search pages, by scope. */
export const searchPaths: Record<SearchScope, (text: string) => string> = {
  all: (text) => `${sitePaths.search}?q=${encodeTyped(text)}`,
  shop: (text) => `${sitePaths.search}?q=${encodeTyped(text)}&in=shop`,
  proxy: (text) => `${proxyPaths.request}?title=${encodeTyped(text)}`,
  auction: (text) => `${auctionPaths.home}?q=${encodeTyped(text)}`,
};

/**
 * Returns the page for a search text: a request form for a pasted link, a page with that name, or
 * the search results.
 */
export function searchTarget(typed: string, scope: SearchScope): string {
  const text = typed.trim();
  if (!text) return SCOPE_HOMES[scope];
  const link = linkIn(text);
  if (link) return linkPath(link);
  return matchQuickLink(text)?.path ?? searchPaths[scope](text);
}
