import {
  MAIN_SITE_ORIGIN,
  PRODUCT_DOMAIN,
  SELLER_SITE_ORIGIN,
  SERVICE_HOSTS,
} from "../platform/settings";
import { auctionPaths, olderPaths, proxyPaths, sellerPaths, shopPaths, sitePaths } from "./paths";
import { SERVICE_KINDS, type ServiceKind } from "./services";

/**
 * One site on five hosts: the main domain, the seller centre ("seller.") and the three services
 * ("shop.", "proxy.", "auction."). On any other host, as on a developer's machine, everything is
 * served in place.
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

/** The service whose sub-host this is. */
export function serviceOfHost(host = currentHost()): ServiceKind | null {
  const [word, ...domain] = host.toLowerCase().split(".");
  if (![PRODUCT_DOMAIN, "localhost"].includes(domain.join("."))) return null;
  return SERVICE_KINDS.find((kind) => kind === word) ?? null;
}

/** The path alone, without "/" at its end. */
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

/** The service whose home or catalogue a path belongs to. Carts, accounts and requests have none. */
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

/** The address of a path, its query and fragment, on the host that serves it. */
export function serviceHostUrl(path: string): string {
  const fromRoot = path.startsWith("/") ? path : `/${path}`;
  return originOfPath(fromRoot) + fromRoot;
}

/** The one address under which search engines should know a page. */
export function canonicalUrl(path: string): string {
  const route = normalizeRoutePath(path);
  const kind = serviceOfPath(route);
  const isHome = kind && [SERVICE_HOME_PATHS[kind], sitePaths.service(kind)].includes(route);
  return originOfPath(route) + (isHome ? "/" : route);
}

export const serviceHomeUrl = (kind: ServiceKind, host = currentHost()): string =>
  isUnderProductDomain(host) ? `${SERVICE_HOSTS[kind]}/` : sitePaths.service(kind);

/** The customers' home and its sections, "/#…", from this host: a service's host has a home of its own. */
export const customersHomeUrl = (path: string): string =>
  serviceOfHost() && /^\/(#|$)/.test(path) ? MAIN_SITE_ORIGIN + path : path;

/** What the main site calls this host's `path`: the home of a service is its catalogue there. */
export function mainSitePath(path: string): string {
  const kind = serviceOfHost();
  const homes = kind ? [sitePaths.home, sitePaths.service(kind)] : [];
  return kind && homes.includes(normalizeRoutePath(path)) ? SERVICE_HOME_PATHS[kind] : path;
}

/** Where the seller centre's `path` opens from this host. */
export function sellerSiteUrl(path = "/", host = currentHost()): string {
  if (isSellerHost(host)) return path;
  if (isUnderProductDomain(host) || serviceOfHost(host)) return SELLER_SITE_ORIGIN + path;
  // Everything is served in place here, and "/" is the customers' home.
  return path === "/" ? sellerPaths.welcome : path;
}

/** Where the main site's `path` opens from this page. */
export function mainSiteUrl(path = "/", page: URL | Location = location): string {
  if (!isSellerHost(page.hostname)) return path;
  if (isUnderProductDomain(page.hostname)) return MAIN_SITE_ORIGIN + path;
  return `${page.protocol}//${page.host.replace(/^seller\./i, "")}${path}`;
}

/** What the seller host calls a path of the main site. */
export const sellerHostPath = (path: string): string =>
  [shopPaths.sell, sellerPaths.welcome].some((start) => path.startsWith(start)) ? "/" : path;
