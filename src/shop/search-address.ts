import { proxyPaths, sitePaths, withQuery } from "../base/paths";
import { SERVICE_KINDS, type ServiceKind } from "../base/services";
import type { Bilingual } from "../lib/sentence";

/** The services that a search can be limited to; null for all. */
export const SEARCH_SCOPES: readonly { key: ServiceKind | null; label: Bilingual }[] = [
  { key: null, label: { en: "All of Zemora", bn: "সব জায়গায়" } },
  { key: "shop", label: { en: "Zem Shop", bn: "Zem Shop" } },
  { key: "proxy", label: { en: "Zem Proxy shop", bn: "Zem Proxy" } },
  { key: "auction", label: { en: "Zem Auction", bn: "Zem Auction" } },
];

export const readScope = (text: string | null): ServiceKind | null =>
  SERVICE_KINDS.find((kind) => kind === text) ?? null;

/** The URL of a search; without words, the URL of the empty search page. */
export const searchAddress = (words: {
  q: string;
  in?: string | null;
  from?: string | null;
}): string => withQuery(sitePaths.search, words);

/** Whether a text consists of exactly one URL. */
export const isWebLink = (text: string): boolean => /^https?:\/\/\S+$/i.test(text.trim());

const SHOP_NAME = /\b(mercari|rakuten|amazon\.co\.jp|amzn|yahoo|zozo|uniqlo)\b.*\//i;

/**
 * Like `isWebLink`, but also accepts the URL of a Japanese shop without "https://", as people
 * often copy it.
 */
export const looksLikeShopLink = (text: string): boolean => isWebLink(text) || SHOP_NAME.test(text);

/** The page that prices an item found in Japan. */
export const requestFromLink = (link: string): string =>
  withQuery(proxyPaths.request, { url: link.trim() });
