import { auctionPaths, consolePaths, proxyPaths, shopPaths } from "../base/paths";

/** The floating elements of a page. */
type FloatingWidgetsOf = {
  /** The assistant's button. "wide" is compact and appears only from 1024 pixels. */
  launcher: "full" | "compact" | "wide" | null;
  /** The tab bar and the install offer, both for phones. */
  phoneChrome: boolean;
};

const WIDGET_FREE_PREFIXES = [consolePaths.home];
const FOCUSED_PATHS = [proxyPaths.request, shopPaths.checkout];
const COMPACT_STARTS = [
  shopPaths.product(""),
  shopPaths.cart,
  shopPaths.storefront(""),
  shopPaths.storefrontPreview,
];

const isFocused = (path: string): boolean =>
  FOCUSED_PATHS.includes(path) || path.startsWith(auctionPaths.lot(""));

export function floatingWidgetsOf(path: string, onSellerHost: boolean): FloatingWidgetsOf {
  if (WIDGET_FREE_PREFIXES.some((prefix) => `${path}/`.startsWith(`${prefix}/`))) {
    return { launcher: null, phoneChrome: false };
  }
  if (onSellerHost) return { launcher: "full", phoneChrome: false };
  if (isFocused(path)) return { launcher: "wide", phoneChrome: false };
  const compact = COMPACT_STARTS.some((start) => path.startsWith(start));
  return { launcher: compact ? "compact" : "full", phoneChrome: true };
}
