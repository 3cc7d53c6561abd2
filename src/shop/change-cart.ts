import { trackEvent } from "../base/track-event";
import {
  type CartLine,
  cartLineMatches,
  changeCart,
  getCartLines,
  makeCartLine,
  parseCartQuantity,
} from "./cart";
import { getAvailableShopProduct } from "./live-products";
import { availableStock, hasVariants, variantById } from "./variants";

export type CartResult = { ok: true; quantity: number } | { ok: false; reason: string };

const refuse = (reason: string): CartResult => ({ ok: false, reason });

/**
 * Puts a product into the cart, as many pieces as there are at most. Fails when the product can't
 * be read.
 */
export async function addToCart(
  productId: string,
  quantity: number | string = 1,
  variantId?: string | null,
): Promise<CartResult> {
  const wanted = parseCartQuantity(quantity);
  if (!wanted) return refuse("Enter a valid quantity.");
  const { product, reason } = await getAvailableShopProduct(productId);
  if (!product) return refuse(reason);
  if (hasVariants(product) && !variantById(product, variantId))
    return refuse("Choose an option (colour / size) first.");

  const option = (hasVariants(product) && variantId) || undefined;
  const stock = availableStock(product, option);
  if (stock <= 0) return refuse("This option is sold out.");
  const isLine = (line: CartLine) => cartLineMatches(line, productId, option);
  const present = getCartLines().find(isLine)?.quantity ?? 0;
  if (present >= stock)
    return refuse(`Only ${stock} in stock — you already have the maximum in your cart.`);

  const sum = (before: number) => Math.max(before, Math.min(stock, before + wanted));
  changeCart((lines) =>
    lines.some(isLine)
      ? lines.map((line) => (isLine(line) ? { ...line, quantity: sum(line.quantity) } : line))
      : [...lines, makeCartLine(productId, sum(0), option)],
  );
  trackEvent({ name: "add_to_cart" });
  return { ok: true, quantity: sum(present) };
}

/**
 * Sets the pieces of a line, as many as there are at most; then the answer is a refusal that names
 * the number set instead. Fails when the product can't be read.
 */
export async function setCartQuantity(
  productId: string,
  quantity: number | string,
  variantId?: string | null,
): Promise<CartResult> {
  const wanted = parseCartQuantity(quantity);
  if (!wanted) return refuse("Enter a valid quantity.");
  const { product, reason } = await getAvailableShopProduct(productId);
  if (!product) return refuse(reason);

  const option = variantId ?? undefined;
  const stock = availableStock(product, option);
  if (stock <= 0) return refuse("This option is sold out.");
  const next = Math.min(stock, wanted);
  changeCart((lines) =>
    lines.map((line) =>
      cartLineMatches(line, productId, option) ? { ...line, quantity: next } : line,
    ),
  );
  return next < wanted
    ? refuse(`Only ${stock} in stock — set to ${next} instead.`)
    : { ok: true, quantity: next };
}
