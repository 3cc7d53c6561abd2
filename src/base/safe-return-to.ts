/*
 * Decides whether a value from outside may be opened after signing in. The trimmed text must equal
 * a listed address, fit a pattern for pages with an id, or be a listed page whose query has
 * allowed keys alone. One match is enough. Without any, `safeReturnPath` gives null, which
 * `sanitizeReturnTo` turns into the home page.
 */
import { ownValue } from "../lib/records";
import {
  accountPaths,
  affiliatePaths,
  auctionPaths,
  olderPaths,
  proxyPaths,
  sellerPaths,
  shopPaths,
  sitePaths,
} from "./paths";

/** Pages to which the sign-in page may return. */
const SAFE_RETURN_PATHS: ReadonlySet<string> = new Set([
  accountPaths.addresses,
  accountPaths.affiliate,
  accountPaths.bids,
  accountPaths.home,
  accountPaths.messages,
  accountPaths.notifications,
  accountPaths.order("ORD-2025-9104"),
  accountPaths.orders,
  accountPaths.profile,
  accountPaths.quotes,
  accountPaths.selling,
  accountPaths.wallet,
  accountPaths.wishlist,
  affiliatePaths.affiliateExtension,
  affiliatePaths.connectExtension,
  affiliatePaths.home,
  auctionPaths.dealAlerts,
  auctionPaths.japan,
  auctionPaths.sell,
  olderPaths.payouts,
  olderPaths.proxyProduct("prx-seiko-01"),
  proxyPaths.home,
  proxyPaths.request,
  sellerPaths.apply,
  sellerPaths.bulkUpload,
  sellerPaths.coupons,
  sellerPaths.finance,
  sellerPaths.home,
  sellerPaths.inventory,
  sellerPaths.newProduct,
  sellerPaths.orderPreview,
  sellerPaths.orders,
  sellerPaths.products,
  sellerPaths.promotions,
  sellerPaths.returns,
  sellerPaths.store,
  shopPaths.cart,
  shopPaths.checkout,
  shopPaths.japanCart,
  shopPaths.sell,
  sitePaths.home,
]);

/**
 * A string, because the path functions insert it into an address before the regular expression is
 * built. It permits no slash or dot, so an id can't add a folder.
 */
const ID = "[\\w-]{1,64}";

/**
 * The anchors make each pattern cover the whole text; without them, an allowed address inside a
 * longer one would pass.
 */
const SAFE_PATTERNS = [
  sitePaths.chatOrder("[\\w-]{16,64}"),
  ...[proxyPaths.pick, proxyPaths.requestReceived, accountPaths.quote].map((pageOf) => pageOf(ID)),
  ...[shopPaths.product, auctionPaths.lot, auctionPaths.japanBid].map(
    (pageOf) => `${pageOf(ID)}(#[a-z-]{1,40})?`,
  ),
].map((pattern) => new RegExp(`^${pattern}$`));

/** Pages that may keep their query when signing in, with the allowed keys. */
const SAFE_QUERIES: Record<string, string[]> = {
  [shopPaths.checkout]: ["buy", "q", "v"],
  [shopPaths.cart]: ["buy"],
  [shopPaths.orderPlaced]: ["ids", "kind"],
  [accountPaths.messages]: ["to", "product", "order", "chat"],
};

function hasSafeQuery(path: string): boolean {
  // Splits "/devivor/cart?buy=p1#japan" into the page "/devivor/cart" and the query "buy=p1". No
  // other fragment may follow. Without a match, `page` is empty and has no entry.
  const [, page = "", query = ""] = /^([^?#]+)\?([^#\s]+)(#japan)?$/.exec(path) ?? [];
  const keys = ownValue(SAFE_QUERIES, page);
  return (
    keys !== undefined && [...new URLSearchParams(query).keys()].every((key) => keys.includes(key))
  );
}

/** Returns the path if the sign-in page may return to it, else null. */
export function safeReturnPath(value: unknown): string | null {
  if (typeof value !== "string") return null;
  const path = value.trim();
  const isSafe =
    SAFE_RETURN_PATHS.has(path) ||
    SAFE_PATTERNS.some((pattern) => pattern.test(path)) ||
    hasSafeQuery(path);
  return isSafe ? path : null;
}

/** Returns the path to open after signing in. */
export const sanitizeReturnTo = (value: unknown): string => safeReturnPath(value) ?? "/";
