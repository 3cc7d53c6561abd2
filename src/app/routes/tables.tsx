/*
 * Joins the route lists of the site's areas into one table for the main site and one for the
 * seller host, and picks the table for the current host. A row leads to a page or to a redirect.
 * The pages listed here wrap their `import()` in a function, so that a module can be loaded when
 * its page is needed.
 */
import { isSellerHost, serviceOfHost } from "../../base/app-links";
import { consolePaths } from "../../base/paths";
import type { ServiceKind } from "../../base/services";
import { MainSiteRedirect } from "../host-redirects";
import { ACCOUNT_ROUTES } from "./account";
import { AFFILIATE_ROUTES } from "./affiliate";
import { AUCTION_ROUTES } from "./auction";
import { LANDING_ROUTES } from "./landing";
import { MOVED_ROUTES } from "./moved";
import { OLDER_ROUTES } from "./older";
import { PROXY_ROUTES } from "./proxy";
import { page, type Row } from "./rows";
import { SELLER_HOST_PAGES, SELLER_ROUTES } from "./seller";
import { SHOP_ROUTES } from "./shop";
import { homeRoute, KIT_ROUTES, notFoundRoute, SITE_ROUTES } from "./site";

/** All routes of the main site. Their order doesn't matter: the most specific match wins. */
export const mainRoutes = (site: ServiceKind | null = serviceOfHost()): Row[] => [
  homeRoute(site),
  ...SITE_ROUTES,
  ...LANDING_ROUTES,
  ...SHOP_ROUTES,
  ...PROXY_ROUTES,
  ...AUCTION_ROUTES,
  ...ACCOUNT_ROUTES,
  ...SELLER_ROUTES,
  ...AFFILIATE_ROUTES,
  ...OLDER_ROUTES,
  ...MOVED_ROUTES,
  ...KIT_ROUTES,

  {
    path: consolePaths.acceptInvite,
    page: page("AcceptInvite", () => import("../../console/settings/AcceptInvite")),
  },
  {
    path: consolePaths.extensionAuth,
    page: page("ExtensionAuth", () => import("../../console/settings/extension/ExtensionAuth")),
  },
  { path: `${consolePaths.home}/*`, page: page("Console", () => import("./console")) },
  {
    path: consolePaths.accessDenied,
    page: page("AccessDeniedScreen", () => import("../../staff/AccessDeniedScreen")),
  },
  notFoundRoute,
];

/**
 * The wildcard takes what the seller pages don't match and sends it to the main site, for example
 * `/devivor/cart`.
 */
export const SELLER_HOST_ROUTES: Row[] = [
  ...SELLER_HOST_PAGES,
  { path: "*", redirect: <MainSiteRedirect /> },
];

/**
 * Chosen once, when this module is first imported, so the host must be known by then. Without an
 * argument, `mainRoutes` asks `serviceOfHost` which home page to use.
 */
export const siteRoutes = isSellerHost() ? SELLER_HOST_ROUTES : mainRoutes();
