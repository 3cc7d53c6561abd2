import { ownValue } from "../lib/records";

/** Pages that send a visitor to sign in and rely on getting them back. */
export const SAFE_RETURN_PATHS: ReadonlySet<string> = new Set([
  "/",
  "/account",
  "/account/addresses",
  "/account/affiliate",
  "/account/bids",
  "/account/messages",
  "/account/notifications",
  "/account/orders",
  "/account/orders/ORD-2025-9104",
  "/account/profile",
  "/account/quotes",
  "/account/selling",
  "/account/wallet",
  "/account/wishlist",
  "/affiliate",
  "/affiliate/extension",
  "/apply",
  "/deal-alerts",
  "/devivor/cart",
  "/devivor/cart#japan",
  "/devivor/checkout",
  "/devivor/sell",
  "/extension/connect",
  "/rudezizuze/japan",
  "/rudezizuze/sell",
  "/seller",
  "/seller/coupons",
  "/seller/finance",
  "/seller/inventory",
  "/seller/orders",
  "/seller/orders/detail-preview",
  "/seller/payouts",
  "/seller/products",
  "/seller/products/bulk",
  "/seller/products/new",
  "/seller/promotions",
  "/seller/returns",
  "/seller/store",
  "/zavovado",
  "/zavovado/products/prx-seiko-01",
  "/zavovado/request",
]);

const SAFE_PATTERNS = [
  /^\/o\/[\w-]{16,64}$/,
  /^\/(devivor\/products|rudezizuze\/items|rudezizuze\/japan)\/[\w-]{1,64}(#[a-z-]{1,40})?$/,
  /^\/(item|account\/quotes|zavovado\/requests)\/[\w-]{1,64}$/,
];

/** Pages whose query says what the visitor was about to do, with the keys it may hold. */
const SAFE_QUERIES: Record<string, string[]> = {
  "/devivor/checkout": ["buy", "q", "v"],
  "/devivor/cart": ["buy"],
  "/devivor/order-placed": ["ids", "kind"],
  "/account/messages": ["to", "product", "order", "chat"],
};

function hasSafeQuery(path: string): boolean {
  const [, page = "", query = ""] = /^([^?#]+)\?([^#\s]+)(#japan)?$/.exec(path) ?? [];
  const keys = ownValue(SAFE_QUERIES, page);
  return (
    keys !== undefined && [...new URLSearchParams(query).keys()].every((key) => keys.includes(key))
  );
}

/** The path when sign-in may lead back to it, else null. */
export function safeReturnPath(value: unknown): string | null {
  if (typeof value !== "string") return null;
  const path = value.trim();
  const isSafe =
    SAFE_RETURN_PATHS.has(path) ||
    SAFE_PATTERNS.some((pattern) => pattern.test(path)) ||
    hasSafeQuery(path);
  return isSafe ? path : null;
}

/** Where a visitor goes after signing in. */
export const sanitizeReturnTo = (value: unknown): string => safeReturnPath(value) ?? "/";
