import { Navigate, useLocation, useParams } from "react-router";
import { sellerPaths, shopPaths } from "../base/paths";

/** Older addresses stay valid: each replaces itself in the history by the address of today. */

const FORWARDED_QUERY_KEYS = ["q", "url", "title", "jpy", "price"];

/** Keeps the return address and what was searched or asked for; drops the rest of the query. */
export function ForwardingRedirect({ to }: { to: string }) {
  const { search, state } = useLocation();
  const given = new URLSearchParams(search);
  const kept = new URLSearchParams();
  const returnTo = given.get("redirect") ?? given.get("returnTo");
  if (returnTo) kept.set("returnTo", returnTo);
  for (const key of FORWARDED_QUERY_KEYS) {
    const value = given.get(key);
    if (value) kept.set(key, value);
  }
  return <Navigate replace to={kept.size > 0 ? `${to}?${kept}` : to} state={state} />;
}

/** Exchanges the start of the path and keeps all that follows. */
export function PrefixRedirect({ from, to }: { from: string; to: string }) {
  const { pathname, search, hash } = useLocation();
  return <Navigate replace to={to + pathname.slice(from.length) + search + hash} />;
}

const CATEGORY_REDIRECTS = new Map([
  ["electronics", shopPaths.category("tv-audio-electronics-accessories")],
  ["skincare", shopPaths.category("health-beauty", "skincare")],
  ["gaming", shopPaths.category("tv-audio-electronics-accessories", "video-games")],
  ["industrial", shopPaths.category("tools-home-improvement", "industrial-scientific")],
  ["medical", shopPaths.category("health-beauty", "medical-supplies")],
  ["auto-parts", shopPaths.category("automotive-motorbike", "car-parts-spares")],
  ["agricultural", shopPaths.category("tools-home-improvement", "garden-tools")],
  ["fashion", shopPaths.category("fashion-apparel")],
  ["home", shopPaths.category("home-living")],
  ["food", shopPaths.category("groceries-food")],
  ["anime", shopPaths.category("toys-kids-baby", "anime-figures-collectibles")],
  ["camera", shopPaths.category("cameras-photography")],
  ["watch", shopPaths.category("watches-jewelry")],
  ["baby", shopPaths.category("toys-kids-baby", "baby-care")],
]);

export function BrowseCategoryRedirect() {
  const { category = "" } = useParams();
  return <Navigate replace to={CATEGORY_REDIRECTS.get(category) ?? shopPaths.categories} />;
}

export function LegacyCategoryRedirect() {
  const { slug = "" } = useParams();
  return <Navigate replace to={`/browse/${encodeURIComponent(slug)}`} />;
}

const PREVIEW_PREFIX = "/zemora-v4-preview";
const PREVIEW_ONLY_SCREENS = [
  "coupons",
  "account-design",
  "storefront-design",
  "seller-order-design",
  "admin-design",
];

/** The site once stood under a preview address; screens that only existed there open the home. */
export function PreviewRedirect() {
  const { pathname, search } = useLocation();
  // Two slashes at the start would lead to another host.
  const path = pathname.slice(PREVIEW_PREFIX.length).replace(/^[/\\]*/, "/");
  const screen = path.split("/")[1] ?? "";
  const isGone = PREVIEW_ONLY_SCREENS.includes(screen) || path.startsWith(sellerPaths.orderPreview);
  return <Navigate replace to={(isGone ? "/" : path) + search} />;
}
