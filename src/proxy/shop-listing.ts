import { clipText } from "../lib/words";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import { PROXY_CATALOG, type ProxyCatalogItem } from "../shop/proxy-catalog";
import type { ProxyRequest } from "./request";

const isTrusted = (url: string): boolean =>
  url.startsWith("https://") || url.startsWith(`${MAIN_SITE_ORIGIN}/`);

/** The shop listing made from a request; null unless it is on sale. */
export function liveListing({
  listing,
}: Pick<ProxyRequest, "listing">): { url: string; priceBdt: number } | null {
  if (listing?.status !== "live" || !isTrusted(listing.url) || listing.priceBdt <= 0) return null;
  return { url: listing.url, priceBdt: listing.priceBdt };
}

/** The sample item of an older request. */
export const sampleOf = ({ productId }: Pick<ProxyRequest, "productId">) =>
  PROXY_CATALOG.find(({ id }) => id === productId) as ProxyCatalogItem | undefined;

export const requestTitle = (request: Pick<ProxyRequest, "productId" | "productTitle">): string =>
  sampleOf(request)?.title ?? request.productTitle;

export const requestPhoto = (request: Pick<ProxyRequest, "productId" | "imageUrl">): string =>
  request.imageUrl || (sampleOf(request)?.image ?? "");

/** Shortens a title for messages. */
export const shortTitle = (title: string): string => clipText(title, 60);
