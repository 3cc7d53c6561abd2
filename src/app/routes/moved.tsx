/*
 * Turns retired addresses into rows for three route tables: the main site, the seller host and the
 * console. A redirect row pairs a path pattern with an element, which elementOf hands to the
 * router unchanged, so that a visit renders it and moves on. Three small builders make these rows
 * and differ in how much of the old address the redirect component is told. The two rows that use
 * page instead load their redirect code on demand.
 */
import { Navigate } from "react-router";
import {
  accountPaths,
  auctionPaths,
  consolePaths,
  olderPaths,
  proxyPaths,
  sellerPaths,
  shopPaths,
  sitePaths,
} from "../../base/paths";
import { ForwardingRedirect, LegacyCategoryRedirect, PrefixRedirect } from "../redirects";
import { page, type RedirectRow, type Row } from "./rows";

/**
 * The target is fixed: "/product/42" lands on shopPaths.home and the 42 is dropped. Without
 * `replace`, Back would return to the old address and redirect again.
 */
const moved = (path: string, to: string): RedirectRow => ({
  path,
  redirect: <Navigate replace to={to} />,
});

/**
 * ForwardingRedirect is told only the target, so whatever else it uses must come from the current
 * location.
 */
const forwarded = (path: string, to: string): RedirectRow => ({
  path,
  redirect: <ForwardingRedirect to={to} />,
});

const renamed = (from: string, to: string): RedirectRow => ({
  path: `${from}/*`,
  redirect: <PrefixRedirect from={from} to={to} />,
});

/** Old addresses of the main site. */
export const MOVED_ROUTES: Row[] = [
  {
    path: "/zemora-v4-preview/*",
    page: page("PreviewRedirect", () => import("../PreviewRedirect")),
  },
  renamed("/zem-shop", shopPaths.home),
  renamed("/zem-proxy", proxyPaths.home),
  renamed("/zem-auction", auctionPaths.home),

  renamed("/b2b", sitePaths.consult),

  forwarded("/signin", accountPaths.signIn),
  forwarded("/signup", accountPaths.register),
  forwarded(olderPaths.shop, proxyPaths.request),
  forwarded("/search", sitePaths.search),

  {
    path: "/browse/:category",
    page: page("BrowseCategoryRedirect", () => import("../BrowseCategoryRedirect")),
  },
  { path: "/category/:slug", redirect: <LegacyCategoryRedirect /> },
  moved("/browse", shopPaths.home),
  moved("/browse-legacy/*", shopPaths.home),
  moved("/product/:id", shopPaths.home),
  moved("/cart", shopPaths.cart),
  moved("/cart-legacy", shopPaths.cart),

  moved(olderPaths.proxyCatalog, proxyPaths.picks),
  moved(olderPaths.proxyProduct(":id"), proxyPaths.picks),
  moved("/shop/requests", proxyPaths.home),
  moved("/auctions", auctionPaths.home),
  moved("/auctions-legacy", auctionPaths.home),

  moved("/dashboard", accountPaths.home),
  moved("/bookings/*", accountPaths.home),
  moved("/orders", accountPaths.orders),
  moved("/wishlist", accountPaths.wishlist),
  moved("/notifications", accountPaths.notifications),
  moved("/profile", accountPaths.profile),
  moved("/settings", accountPaths.profile),
  moved(olderPaths.payouts, sellerPaths.finance),

  moved("/welcome", sitePaths.home),
  moved("/trips/*", sitePaths.home),
  moved("/post-trip", sitePaths.home),
  moved("/earn", sitePaths.home),
  moved("/profile/:userId", sitePaths.home),
  moved("/app", sitePaths.download),
  moved("/help", sitePaths.help),
  moved("/prohibited-items", sitePaths.prohibited),
];

/** Old addresses of the seller host. */
export const MOVED_SELLER_ROUTES: RedirectRow[] = [
  moved(shopPaths.sell, sellerPaths.apply),
  moved(olderPaths.payouts, sellerPaths.finance),
];

/** Old addresses under "/admin". */
export const MOVED_CONSOLE_ROUTES: RedirectRow[] = [
  moved("hero-slides", consolePaths.banners),
  moved("hero-videos", consolePaths.banners),
];
