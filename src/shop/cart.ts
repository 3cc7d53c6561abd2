/*
 * Holds the buyer's cart as one shared list of lines, where a product and its option together
 * identify a line. `createAccountList` keeps the list, and stored data passes through `readLine`
 * on its way in. The changes made here go through `changeCart`, which takes a function from the
 * old lines to the new ones. Stock and prices are not checked here.
 */
import { sumOf } from "../lib/numbers";
import { asRecord, asText } from "../lib/records";
import { createAccountList } from "../platform/account-list";

export type CartLine = {
  productId: string;
  /** Only for a product with options. */
  variantId?: string;
  quantity: number;
};

export const CART_STORAGE_NOTE =
  "Your cart is saved to your account once you sign in. Before signing in, it lives only in this browser tab.";

/** Reads a whole quantity from a number or text; null for anything else. */
export function parseCartQuantity(value: unknown): number | null {
  const text = String(value ?? "").trim();
  const quantity = Number(text);
  // Accepts what `Number` can read as a whole number from 1 up: "03" gives 3 and "1e2" gives 100,
  // but "2.5" and "0" give null.
  return text && Number.isSafeInteger(quantity) && quantity >= 1 ? quantity : null;
}

export const makeCartLine = (
  productId: string,
  quantity: number,
  variantId?: string,
): CartLine => ({ productId, ...(variantId && { variantId }), quantity });

/**
 * A missing option and an empty one count as the same.
 */
export const cartLineMatches = (
  line: CartLine,
  productId: string,
  variantId: string | undefined,
): boolean => line.productId === productId && (line.variantId ?? "") === (variantId ?? "");

function readLine(stored: unknown): CartLine | null {
  const { productId, variantId, quantity } = asRecord(stored);
  const pieces = parseCartQuantity(quantity);
  // Without a product or a valid quantity the stored line is dropped. `pieces` is never 0, so this
  // test fails only on null.
  return asText(productId) && pieces
    ? makeCartLine(asText(productId), pieces, asText(variantId))
    : null;
}

const cart = createAccountList<CartLine>({
  collection: "v4Carts",
  field: "lines",
  read: readLine,
  // Gives "kettle/" without an option and "backpack/red__m" with one, so two options of a product
  // stay separate lines.
  keyOf: ({ productId, variantId = "" }) => `${productId}/${variantId}`,
  tag: "[v4 cart]",
});

export const getCartLines = cart.get;
export const changeCart = cart.change;

export const useCartLines = cart.useList;

export const cartItemCount = (lines: readonly CartLine[] = getCartLines()): number =>
  sumOf(lines, ({ quantity }) => quantity);

/** Removes products from the cart, whatever their quantity. */
export const removeCartLines = (gone: readonly Omit<CartLine, "quantity">[]): void =>
  changeCart((lines) =>
    lines.filter(
      (line) =>
        !gone.some(({ productId, variantId }) => cartLineMatches(line, productId, variantId)),
    ),
  );

/**
 * Without `variantId` this removes only the line that has no option, not the product's other
 * lines.
 */
export const removeCartLine = (productId: string, variantId?: string): void =>
  removeCartLines([{ productId, ...(variantId && { variantId }) }]);

export const clearCart = (): void => changeCart(() => []);
