import { latinDigits } from "../lib/numbers";
import { asList, asNumber, asText, isRecord } from "../lib/records";
import type { Sentence } from "../lib/sentence";
import { cutText } from "../lib/words";
import { isPricingCategory } from "../pricing/categories";
import { detectCategory } from "../pricing/detect-category";
import type { MasterPricingConfig } from "../pricing/master-pricing";
import { MAX_LINE_QUANTITY } from "../pricing/proxy-pricing";
import { guessDraftCategory } from "./guess-category";
import {
  OTHER_SHOP_LABEL,
  requestMarketplaceFromName,
  requestMarketplaceFromUrl,
} from "./marketplaces";
import type { ProductFromLink } from "./product-from-link";
import { MAX_REQUEST_ITEMS } from "./request";

/** An item on the customer's list, before it is sent. */
export type RequestDraftItem = {
  /** Identifies the item within the list. */
  key: string;
  /**
   * "reading" while its page is being read; "manual" for an item typed by hand, or with an
   * unreadable page.
   */
  state: "reading" | "manual" | "ready";
  url: string;
  title: string;
  marketplace: string;
  /** The shop's price, or the customer's budget. */
  priceJpy: number | null;
  /** The customer typed the price and can change it. */
  isPriceTyped?: boolean;
  imageUrl: string;
  /** In the shop's own words. */
  condition: string;
  category: string;
  quantity: number;
  notes: string;
  readError: Sentence;
  soldOut?: boolean;
  /** The item has sizes or colours; the note must name one. */
  hasChoices?: boolean;
  /** The item can't be imported into Bangladesh; `readError` has the reason. */
  isForbidden?: boolean;
  /** The immediate price of an auction. */
  buyNowJpy?: number | null;
};

const MAX_NOTES = 1_000;
const MAX_TITLE = 300;
const MAX_YEN = 100_000_000;

let keys = 0;
const newKey = (): string => `i${Date.now().toString(36)}${++keys}`;

export const newManualItem = (fields: Partial<RequestDraftItem> = {}): RequestDraftItem => ({
  key: newKey(),
  state: "manual",
  url: "",
  title: "",
  marketplace: OTHER_SHOP_LABEL,
  priceJpy: null,
  imageUrl: "",
  condition: "",
  category: "default",
  quantity: 1,
  notes: "",
  readError: "",
  ...fields,
});

export const newReadingItem = (url: string): RequestDraftItem =>
  newManualItem({ state: "reading", url, marketplace: requestMarketplaceFromUrl(url) });

/** Fills an item with the details from its page, and keeps the customer's quantity and notes. */
export function applyReadProduct(
  pricing: MasterPricingConfig,
  item: RequestDraftItem,
  product: ProductFromLink,
): RequestDraftItem {
  const url = product.url || item.url;
  const isNamed = product.sourceLabel && product.sourceLabel !== "Online shop";
  return {
    ...item,
    state: "ready",
    url,
    title: product.title,
    marketplace: isNamed ? product.sourceLabel : requestMarketplaceFromUrl(url),
    priceJpy: product.priceJpy || null,
    imageUrl: product.images[0] ?? "",
    condition: product.conditionText || (product.condition === "New" ? "New" : ""),
    category: guessDraftCategory(pricing, product),
    readError: "",
    soldOut: product.available === false,
    ...(product.hasChoices && { hasChoices: true }),
    buyNowJpy: product.buyNowJpy ?? null,
  };
}

export const markReadFailed = (item: RequestDraftItem, readError: Sentence): RequestDraftItem => ({
  ...item,
  state: "manual",
  readError,
});

export function clampQuantity(value: unknown): number {
  const quantity = Math.round(Number(value));
  return Number.isFinite(quantity) ? Math.min(Math.max(quantity, 1), MAX_LINE_QUANTITY) : 1;
}

/** Reads a typed yen price, such as "¥12,800" or "12800円"; null for anything else. */
export function parseYen(value: unknown): number | null {
  const digits = latinDigits(String(value ?? "")).replace(/[,，\s¥￥円]/g, "");
  const yen = Number(digits);
  return /^\d+$/.test(digits) && yen > 0 && yen < MAX_YEN ? yen : null;
}

/** What is missing before an item can be sent; null when it is complete. */
export function draftItemProblem(item: RequestDraftItem): Sentence | null {
  if (item.state === "reading") {
    return { en: "Still reading this link…", bn: "লিংকটি এখনো পড়া হচ্ছে…" };
  }
  if (item.isForbidden) {
    return {
      en: "Zemora can’t buy this — remove it, or send another link.",
      bn: "এটি Zemora কিনতে পারবে না — সরিয়ে দিন, বা অন্য লিংক দিন।",
    };
  }
  if (item.soldOut) {
    return {
      en: "Sold out on the shop — remove it, or send another link.",
      bn: "শপে বিক্রি হয়ে গেছে — এটি সরিয়ে দিন, বা অন্য লিংক দিন।",
    };
  }
  if (item.title.trim().length < 2) {
    return { en: "Add the item name.", bn: "পণ্যের নাম লিখুন।" };
  }
  if (item.hasChoices && !item.notes.trim()) {
    return {
      en: "Write the size or colour you want.",
      bn: "কোন সাইজ বা রং চান লিখুন।",
    };
  }
  if (item.priceJpy) return null;
  return item.url
    ? {
        en: "Add the price in yen shown on the shop.",
        bn: "শপে ইয়েনে যে দাম দেখাচ্ছে তা লিখুন।",
      }
    : { en: "Add the price, or your budget, in yen.", bn: "ইয়েনে দাম বা আপনার বাজেট লিখুন।" };
}

export const canAddDraftItem = (items: readonly RequestDraftItem[]): boolean =>
  items.length < MAX_REQUEST_ITEMS;

/** The list as stored in the tab. */
export const serializeRequestDraft = (items: readonly RequestDraftItem[]): string =>
  JSON.stringify(
    items.map((item) => (item.state === "reading" ? { ...item, state: "manual" } : item)),
  );

const toSentence = (stored: unknown): Sentence =>
  isRecord(stored) ? { en: asText(stored.en), bn: asText(stored.bn) } : asText(stored);

const restoreItem = (entry: Record<string, unknown>): RequestDraftItem => {
  const category = asText(entry.category);
  return {
    key: asText(entry.key) || newKey(),
    state: entry.state === "ready" ? "ready" : "manual",
    url: asText(entry.url),
    title: asText(entry.title),
    marketplace: asText(entry.marketplace) || OTHER_SHOP_LABEL,
    priceJpy: Math.max(0, asNumber(entry.priceJpy)) || null,
    ...(entry.isPriceTyped === true && { isPriceTyped: true }),
    ...(entry.hasChoices === true && { hasChoices: true }),
    imageUrl: asText(entry.imageUrl),
    condition: asText(entry.condition),
    category: isPricingCategory(category) ? category : "default",
    quantity: clampQuantity(entry.quantity),
    notes: cutText(asText(entry.notes), MAX_NOTES),
    readError: toSentence(entry.readError),
    ...(entry.soldOut === true && { soldOut: true }),
    ...(entry.isForbidden === true && { isForbidden: true }),
    ...(asNumber(entry.buyNowJpy) > 0 && { buyNowJpy: asNumber(entry.buyNowJpy) }),
  };
};

function parseJson(text: string | null | undefined): unknown {
  try {
    return JSON.parse(text ?? "");
  } catch {
    return null;
  }
}

/** Reads the list from the tab; empty when it is invalid. */
export const parseRequestDraft = (stored: string | null | undefined): RequestDraftItem[] =>
  asList(parseJson(stored)).slice(0, MAX_REQUEST_ITEMS).filter(isRecord).map(restoreItem);

/**
 * Reads the data that another page passes in the URL: links to read, or an item's name and price.
 */
export function prefillFromParams(
  pricing: MasterPricingConfig,
  params: URLSearchParams,
): { links: string[]; manual: RequestDraftItem | null } {
  const read = (name: string) => params.get(name)?.trim() ?? "";
  const [url = ""] = /^https?:\/\/\S+/i.exec(read("url")) ?? [];
  const title = cutText(read("title"), MAX_TITLE);
  if (url && !title) return { links: [url], manual: null };
  const priceJpy = parseYen(read("jpy")) ?? parseYen(read("price"));
  if (!title && !priceJpy) return { links: [], manual: null };
  const marketplace = url
    ? requestMarketplaceFromUrl(url)
    : requestMarketplaceFromName(read("marketplace"));
  const category = detectCategory(pricing, title);
  return { links: [], manual: newManualItem({ url, title, priceJpy, marketplace, category }) };
}
