/*
 * Adds products to the cart and changes the quantity of its lines, checking each request against a
 * freshly fetched product. Both operations read the quantity, fetch the product, find the stock of
 * the chosen option and only then change the cart. A refusal is thrown as Refused inside attempt,
 * which hands it to the caller as a Result. A cart line is identified by product and option
 * together, so two sizes of one product are two lines.
 */
import { trackEvent } from "../base/track-event";
import { attempt, Refused, type Result } from "../lib/result";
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

/**
 * Throws for anything that parses to nothing or to 0, so the code after it can count on a real
 * quantity.
 */
function readPieces(typed: number | string): number {
  const pieces = parseCartQuantity(typed);
  if (!pieces) throw new Refused({ en: "Enter a valid quantity.", bn: "সঠিক পরিমাণ লিখুন।" });
  return pieces;
}

/** The calling page has its own message for unknown errors. */
const failing = (name: string) => ({ tag: `[v4 cart] ${name} failed:`, fallback: "" });

/**
 * Adds a product to the cart, up to the available stock. Returns the quantity now in the cart,
 * and how much of it is new.
 */
export const addToCart = (
  productId: string,
  quantity: number | string = 1,
  variantId?: string | null,
): Promise<Result<{ inCart: number; added: number }>> =>
  attempt(async () => {
    const wanted = readPieces(quantity);
    const product = await getAvailableShopProduct(productId);
    if (hasVariants(product) && !variantById(product, variantId)) {
      throw new Refused({
        en: "Choose an option (colour / size) first.",
        bn: "আগে অপশন (রং / সাইজ) বেছে নিন।",
      });
    }

    // An option id passed for a product without variants is dropped here; otherwise the same
    // product could end up on two lines.
    const option = (hasVariants(product) && variantId) || undefined;
    const stock = availableStock(product, option);
    if (stock <= 0) throw new Refused({ en: "This option is sold out.", bn: "এই অপশনের স্টক শেষ।" });
    const isLine = (line: CartLine) => cartLineMatches(line, productId, option);
    const present = getCartLines().find(isLine)?.quantity ?? 0;
    if (present >= stock) {
      throw new Refused({
        en: `Only ${stock} in stock — you already have the maximum in your cart.`,
        bn: `স্টকে মাত্র ${stock}টি আছে — সবগুলোই আপনার কার্টে।`,
      });
    }

    // Caps the total at the stock but never lowers a line. With 4 in stock, 2 in the cart and 5
    // wanted, the result is 4, of which 2 are new; a line that already holds 6 stays at 6.
    const sum = (before: number) => Math.max(before, Math.min(stock, before + wanted));
    changeCart((lines) =>
      lines.some(isLine)
        ? lines.map((line) => (isLine(line) ? { ...line, quantity: sum(line.quantity) } : line))
        : [...lines, makeCartLine(productId, sum(0), option)],
    );
    trackEvent({ name: "add_to_cart" });
    return { inCart: sum(present), added: sum(present) - present };
  }, failing("addToCart"));

/**
 * Sets the quantity of a cart line. When there isn't enough stock, it sets the maximum and
 * returns a message that names it.
 */
export const setCartQuantity = (
  productId: string,
  quantity: number | string,
  variantId?: string | null,
): Promise<Result<number>> =>
  attempt(async () => {
    const wanted = readPieces(quantity);
    const product = await getAvailableShopProduct(productId);
    const option = variantId ?? undefined;
    const stock = availableStock(product, option);
    if (stock <= 0) throw new Refused({ en: "This option is sold out.", bn: "এই অপশনের স্টক শেষ।" });
    const next = Math.min(stock, wanted);
    // Only a matching line changes; a product that isn't in the cart isn't added.
    changeCart((lines) =>
      lines.map((line) =>
        cartLineMatches(line, productId, option) ? { ...line, quantity: next } : line,
      ),
    );
    // The cart has already changed when this is thrown. With 9 wanted and 4 in stock, the line
    // holds 4 and the caller still gets a Result that isn't ok.
    if (next < wanted)
      throw new Refused({
        en: `Only ${stock} in stock — set to ${next} instead.`,
        bn: `স্টকে মাত্র ${stock}টি আছে, তাই পরিমাণ ${next} করা হয়েছে।`,
      });
    return next;
  }, failing("setCartQuantity"));
