import {
  MAIN_SITE_ORIGIN,
  PRODUCT_DOMAIN,
  SELLER_SITE_ORIGIN,
  SERVICE_HOSTS,
} from "../platform/settings";
import { auctionPaths, olderPaths, proxyPaths, sellerPaths, shopPaths, sitePaths } from "./paths";
import { SERVICE_KINDS, type ServiceKind } from "./services";

/**
 * The site has five hosts: the main domain, the seller centre ("seller.") and the three services
 * ("shop.", "proxy.", "auction."). Any other host, such as a developer's machine, serves all
 * pages itself.
 */

export const SERVICE_HOME_PATHS: Record<ServiceKind, string> = {
  shop: shopPaths.home,
  proxy: proxyPaths.home,
  auction: auctionPaths.home,
};

const currentHost = (): string => globalThis.location?.hostname ?? "";

export const isSellerHost = (host = currentHost()): boolean => /^seller\./i.test(host);

export const isMainHost = (host = currentHost()): boolean =>
  [PRODUCT_DOMAIN, `www.${PRODUCT_DOMAIN}`].includes(host.toLowerCase());

const isUnderProductDomain = (host: string): boolean =>
  `.${host.toLowerCase()}`.endsWith(`.${PRODUCT_DOMAIN}`);

/** Returns the service of a sub-host; null for other hosts. */
export function serviceOfHost(host = currentHost()): ServiceKind | null {
  const [word, ...domain] = host.toLowerCase().split(".");
  if (![PRODUCT_DOMAIN, "localhost"].includes(domain.join("."))) return null;
  return SERVICE_KINDS.find((kind) => kind === word) ?? null;
}

/** Returns the path without query, fragment and trailing "/". */
export const normalizeRoutePath = (path: string): string =>
  path.replace(/[?#].*$/s, "").replace(/\/+$/, "") || "/";

const SERVICE_PATHS: Record<ServiceKind, { exact: string[]; below: string[] }> = {
  shop: {
    exact: [shopPaths.home, shopPaths.categories, sitePaths.service("shop")],
    below: [shopPaths.category(""), shopPaths.product("")],
  },
  proxy: {
    exact: [proxyPaths.home, proxyPaths.picks, sitePaths.service("proxy"), olderPaths.proxyCatalog],
    below: [proxyPaths.pick(""), olderPaths.proxyProduct("")],
  },
  auction: {
    exact: [auctionPaths.home, auctionPaths.japan, sitePaths.service("auction")],
    below: [auctionPaths.japanBid(""), auctionPaths.lot(""), auctionPaths.seller("")],
  },
};

/**
 * Returns the service whose home or catalogue contains a path; null for carts, accounts and
 * requests.
 */
export function serviceOfPath(path: string): ServiceKind | null {
  const route = normalizeRoutePath(path);
  const owns = ({ exact, below }: (typeof SERVICE_PATHS)[ServiceKind]) =>
    exact.includes(route) || below.some((start) => route.startsWith(start));
  return SERVICE_KINDS.find((kind) => owns(SERVICE_PATHS[kind])) ?? null;
}

export const isPathOnServiceHost = (kind: ServiceKind, path: string): boolean =>
  [sitePaths.home, sitePaths.search].includes(normalizeRoutePath(path)) ||
  serviceOfPath(path) === kind;

const originOfPath = (path: string): string => {
  const kind = serviceOfPath(path);
  return kind ? SERVICE_HOSTS[kind] : MAIN_SITE_ORIGIN;
};

/** Returns the full address of a path on the host that serves it. */
export function serviceHostUrl(path: string): string {
  const fromRoot = path.startsWith("/") ? path : `/${path}`;
  return originOfPath(fromRoot) + fromRoot;
}

/** Returns the only address under which search engines should index a page. */
export function canonicalUrl(path: string): string {
  const route = normalizeRoutePath(path);
  const kind = serviceOfPath(route);
  const isHome = kind && [SERVICE_HOME_PATHS[kind], sitePaths.service(kind)].includes(route);
  return originOfPath(route) + (isHome ? "/" : route);
}

export const serviceHomeUrl = (kind: ServiceKind, host = currentHost()): string =>
  isUnderProductDomain(host) ? `${SERVICE_HOSTS[kind]}/` : sitePaths.service(kind);

/**
 * Links to the customers' home or a section of it ("/#…"): "/" on a service's host is a different
 * page.
 */
export const customersHomeUrl = (path: string): string =>
  serviceOfHost() && /^\/(#|$)/.test(path) ? MAIN_SITE_ORIGIN + path : path;

/**
 * Converts a path of this host to the main site's path: a service's home is its catalogue there.
 */
export function mainSitePath(path: string): string {
  const kind = serviceOfHost();
  const homes = kind ? [sitePaths.home, sitePaths.service(kind)] : [];
  return kind && homes.includes(normalizeRoutePath(path)) ? SERVICE_HOME_PATHS[kind] : path;
}

/** Returns the address of a seller centre page, as seen from this host. */
export function sellerSiteUrl(path = "/", host = currentHost()): string {
  if (isSellerHost(host)) return path;
  if (isUnderProductDomain(host) || serviceOfHost(host)) return SELLER_SITE_ORIGIN + path;
  // This host serves all pages itself, and its "/" is the customers' home.
  return path === "/" ? sellerPaths.welcome : path;
}

/** Returns the address of a main site page, as seen from this page. */
export function mainSiteUrl(path = "/", page: URL | Location = location): string {
  if (!isSellerHost(page.hostname)) return path;
  if (isUnderProductDomain(page.hostname)) return MAIN_SITE_ORIGIN + path;
  return `${page.protocol}//${page.host.replace(/^seller\./i, "")}${path}`;
}

/** Converts a main site path to the seller host's path. */
export const sellerHostPath = (path: string): string =>
  [shopPaths.sell, sellerPaths.welcome].some((start) => path.startsWith(start)) ? "/" : path;
