import { shopPaths, withQuery } from "../base/paths";
import { parseWholeNumber } from "../lib/numbers";

const ID = /^[A-Za-z0-9_-]{1,128}$/;

/** A checkout for a single product, without the cart. */
export type BuyNowRequest = { productId: string; variantId: string | null; quantity: number };

export function buyNowCheckoutUrl(
  productId: string,
  variantId: string | null | undefined,
  quantity: number,
): string {
  return withQuery(shopPaths.checkout, {
    buy: productId,
    q: Math.max(1, Math.round(quantity) || 1),
    v: variantId,
  });
}

/** Null when the query has no product: the checkout is then for the cart. */
export function parseBuyNowQuery(search: string): BuyNowRequest | null {
  const query = new URLSearchParams(search);
  const productId = query.get("buy")?.trim() ?? "";
  if (!ID.test(productId)) return null;
  const quantity = parseWholeNumber(query.get("q") ?? "") ?? 0;
  return {
    productId,
    variantId: query.get("v")?.trim() || null,
    quantity: quantity >= 1 && quantity <= 99 ? quantity : 1,
  };
}

export const orderPlacedUrl = (orderIds: readonly string[], kind?: "proxy"): string =>
  withQuery(shopPaths.orderPlaced, { kind, ids: orderIds.join(",") });

/** The most lines in one checkout. Each becomes an order. */
export const MAX_CHECKOUT_LINES = 100;

export const parseOrderPlacedIds = (search: string): string[] =>
  (new URLSearchParams(search).get("ids") ?? "")
    .split(",")
    .map((id) => id.trim())
    .filter((id) => ID.test(id))
    .slice(0, MAX_CHECKOUT_LINES);
