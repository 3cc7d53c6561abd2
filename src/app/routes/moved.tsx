import { Navigate } from "react-router";
import {
  BrowseCategoryRedirect,
  ForwardingRedirect,
  LegacyCategoryRedirect,
  PrefixRedirect,
  PreviewRedirect,
} from "../redirects";
import type { RedirectRow } from "./rows";

const moved = (path: string, to: string): RedirectRow => ({
  path,
  redirect: <Navigate replace to={to} />,
});

const forwarded = (path: string, to: string): RedirectRow => ({
  path,
  redirect: <ForwardingRedirect to={to} />,
});

const renamed = (from: string, to: string): RedirectRow => ({
  path: `${from}/*`,
  redirect: <PrefixRedirect from={from} to={to} />,
});

/** Older addresses of the main site. */
export const MOVED_ROUTES: RedirectRow[] = [
  { path: "/zemora-v4-preview/*", redirect: <PreviewRedirect /> },
  renamed("/zem-shop", "/devivor"),
  renamed("/zem-proxy", "/zavovado"),
  renamed("/zem-auction", "/rudezizuze"),

  forwarded("/signin", "/sign-in"),
  forwarded("/signup", "/register"),
  forwarded("/shop", "/zavovado/request"),
  forwarded("/search", "/zem-search"),

  { path: "/browse/:category", redirect: <BrowseCategoryRedirect /> },
  { path: "/category/:slug", redirect: <LegacyCategoryRedirect /> },
  moved("/browse", "/devivor"),
  moved("/browse-legacy/*", "/devivor"),
  moved("/product/:id", "/devivor"),
  moved("/cart", "/devivor/cart"),
  moved("/cart-legacy", "/devivor/cart"),

  moved("/zavovado/catalog", "/picks"),
  moved("/zavovado/products/:id", "/picks"),
  moved("/shop/requests", "/zavovado"),
  moved("/auctions", "/rudezizuze"),
  moved("/auctions-legacy", "/rudezizuze"),

  moved("/dashboard", "/account"),
  moved("/bookings/*", "/account"),
  moved("/orders", "/account/orders"),
  moved("/wishlist", "/account/wishlist"),
  moved("/notifications", "/account/notifications"),
  moved("/profile", "/account/profile"),
  moved("/settings", "/account/profile"),
  moved("/seller/payouts", "/seller/finance"),

  moved("/welcome", "/"),
  moved("/trips/*", "/"),
  moved("/post-trip", "/"),
  moved("/earn", "/"),
  moved("/profile/:userId", "/"),
  moved("/app", "/download"),
  moved("/help", "/help-center"),
  moved("/prohibited-items", "/prohibited"),
];

/** Older addresses of the seller host. */
export const MOVED_SELLER_ROUTES: RedirectRow[] = [
  moved("/devivor/sell", "/apply"),
  moved("/seller/payouts", "/seller/finance"),
];

/** Older addresses below "/admin". */
export const MOVED_CONSOLE_ROUTES: RedirectRow[] = [
  moved("hero-slides", "/admin/hero"),
  moved("hero-videos", "/admin/hero"),
];
