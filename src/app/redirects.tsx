import { Navigate, useLocation, useParams } from "react-router";

/** Older addresses stay valid: each replaces itself in the history by the address of today. */

const FORWARDED_QUERY_KEYS = ["q", "url", "title", "jpy", "price"];

/** Keeps the return address and what was searched or asked for; drops the rest of the query. */
export function ForwardingRedirect({ to }: { to: string }) {
  const given = new URLSearchParams(useLocation().search);
  const kept = new URLSearchParams();
  const returnTo = given.get("redirect") ?? given.get("returnTo");
  if (returnTo) kept.set("returnTo", returnTo);
  for (const key of FORWARDED_QUERY_KEYS) {
    const value = given.get(key);
    if (value) kept.set(key, value);
  }
  return <Navigate replace to={kept.size > 0 ? `${to}?${kept}` : to} />;
}

/** Exchanges the start of the path and keeps all that follows. */
export function PrefixRedirect({ from, to }: { from: string; to: string }) {
  const { pathname, search, hash } = useLocation();
  return <Navigate replace to={to + pathname.slice(from.length) + search + hash} />;
}

const CATEGORY_REDIRECTS = new Map([
  ["electronics", "/devivor/category/tv-audio-electronics-accessories"],
  ["skincare", "/devivor/category/health-beauty/skincare"],
  ["gaming", "/devivor/category/tv-audio-electronics-accessories/video-games"],
  ["industrial", "/devivor/category/tools-home-improvement/industrial-scientific"],
  ["medical", "/devivor/category/health-beauty/medical-supplies"],
  ["auto-parts", "/devivor/category/automotive-motorbike/car-parts-spares"],
  ["agricultural", "/devivor/category/tools-home-improvement/garden-tools"],
  ["fashion", "/devivor/category/fashion-apparel"],
  ["home", "/devivor/category/home-living"],
  ["food", "/devivor/category/groceries-food"],
  ["anime", "/devivor/category/toys-kids-baby/anime-figures-collectibles"],
  ["camera", "/devivor/category/cameras-photography"],
  ["watch", "/devivor/category/watches-jewelry"],
  ["baby", "/devivor/category/toys-kids-baby/baby-care"],
]);

export function BrowseCategoryRedirect() {
  const { category = "" } = useParams();
  return <Navigate replace to={CATEGORY_REDIRECTS.get(category) ?? "/devivor/categories"} />;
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
  const isGone =
    PREVIEW_ONLY_SCREENS.includes(screen) || path.startsWith("/seller/orders/detail-preview");
  return <Navigate replace to={(isGone ? "/" : path) + search} />;
}
