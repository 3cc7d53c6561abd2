/** What floats above a page, and how. */
type FloatingWidgetsOf = {
  /** The assistant's button; "wide" is compact too, and shows from 1024 pixels up only. */
  launcher: "full" | "compact" | "wide" | null;
  /** The tab bar and the invitation to install, both for phones. */
  phoneChrome: boolean;
};

const WIDGET_FREE_PREFIXES = ["/admin"];
const FOCUSED_PATHS = ["/zavovado/request", "/devivor/checkout"];
const COMPACT_STARTS = [
  "/devivor/products/",
  "/devivor/cart",
  "/store/",
  "/devivor/storefront-preview",
];

const isFocused = (path: string): boolean =>
  FOCUSED_PATHS.includes(path) || path.startsWith("/rudezizuze/items/");

export function floatingWidgetsOf(path: string, onSellerHost: boolean): FloatingWidgetsOf {
  if (WIDGET_FREE_PREFIXES.some((prefix) => `${path}/`.startsWith(`${prefix}/`))) {
    return { launcher: null, phoneChrome: false };
  }
  if (onSellerHost) return { launcher: "full", phoneChrome: false };
  if (isFocused(path)) return { launcher: "wide", phoneChrome: false };
  const compact = COMPACT_STARTS.some((start) => path.startsWith(start));
  return { launcher: compact ? "compact" : "full", phoneChrome: true };
}
