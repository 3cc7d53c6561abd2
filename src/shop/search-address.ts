import { proxyPaths, sitePaths, withQuery } from "../base/paths";
import { SERVICE_KINDS, type ServiceKind } from "../base/services";
import type { Bilingual } from "../lib/sentence";

/** Where the search page looks; null for everywhere. */
export const SEARCH_SCOPES: readonly { key: ServiceKind | null; label: Bilingual }[] = [
  { key: null, label: { en: "All of Zemora", bn: "সব জায়গায়" } },
  { key: "shop", label: { en: "Zem Shop", bn: "Zem Shop" } },
  { key: "proxy", label: { en: "Zem Proxy shop", bn: "Zem Proxy" } },
  { key: "auction", label: { en: "Zem Auction", bn: "Zem Auction" } },
];

export const readScope = (text: string | null): ServiceKind | null =>
  SERVICE_KINDS.find((kind) => kind === text) ?? null;

/** The search page's address; without words it is the empty page. */
export const searchAddress = (words: {
  q: string;
  in?: string | null;
  from?: string | null;
}): string => withQuery(sitePaths.search, words);

/** Whether a text is one web address and nothing else. */
export const isWebLink = (text: string): boolean => /^https?:\/\/\S+$/i.test(text.trim());

const SHOP_NAME = /\b(mercari|rakuten|amazon\.co\.jp|amzn|yahoo|zozo|uniqlo)\b.*\//i;

/** As `isWebLink`, also for the address of a Japanese shop as people copy it, without "https://". */
export const looksLikeShopLink = (text: string): boolean => isWebLink(text) || SHOP_NAME.test(text);

/** Where Zemora prices something that was found in Japan. */
export const requestFromLink = (link: string): string =>
  withQuery(proxyPaths.request, { url: link.trim() });
