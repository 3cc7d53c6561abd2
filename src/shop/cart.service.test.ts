/*
 * Runs the cart against `backend`, a global that stands in for the database and the accounts. Each
 * test starts from the same products, changes the cart through `addToCart`, `setCartQuantity` or
 * `changeCart`, and then looks at the shared lines, the count or the subtotal. Results come back
 * as `{ ok, data }` or `{ ok, reason }`, and the reasons are compared word for word. As the cart
 * lives outside the tests, it is emptied after each one.
 */
import { cleanup, renderHook, waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { auth } from "../platform/handles";
import {
  cartItemCount,
  changeCart,
  clearCart,
  getCartLines,
  parseCartQuantity,
  removeCartLine,
} from "./cart";
import { addToCart, setCartQuantity } from "./change-cart";
import { usePricedCartLines } from "./live-cart";
import { cartSubtotal } from "./price-cart-line";

const red = { id: "red__m", color: "Red", size: "M", sku: "", priceBdt: 1200 };
/**
 * The product lists three options, but its `variantStock` counts only red and blue, so green
 * exists and still has no pieces to sell.
 */
const options = [red, { ...red, id: "blue__m" }, { ...red, id: "green__m" }];

const PRODUCTS = {
  kettle: { priceBdt: 1000, stock: 3, status: "active" },
  backpack: {
    priceBdt: 1200,
    stock: 4,
    variants: options,
    variantStock: { red__m: 2, blue__m: 2 },
    status: "active",
  },
  camera: { priceBdt: 9000, stock: 5, status: "sold_out" },
  draft: { priceBdt: 9000, stock: 5, status: "draft" },
};

/**
 * Writes the whole product, so a field left out of `fields`, such as an earlier `sale`, no longer
 * counts.
 */
const setProduct = (id: string, fields: Record<string, unknown>) =>
  backend.store.write((batch) => batch.set(`v4SellerProducts/${id}`, fields));

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  for (const [id, fields] of Object.entries(PRODUCTS)) setProduct(id, fields);
});
afterEach(async () => {
  cleanup();
  // The cart is emptied before signing out, while it is still the cart of the account that the
  // test used.
  clearCart();
  await signOut(auth);
});

test("the cart has a line for each option, and no more pieces than there are", async () => {
  // Five are asked for and three are in stock, so three are added. The kettle has no options, so
  // the option passed here must not end up in its line.
  expect(await addToCart("kettle", 5, "red__m")).toMatchObject({ data: { inCart: 3, added: 3 } });
  expect(await addToCart("backpack", " 1 ", "red__m")).toMatchObject({ data: { inCart: 1 } });
  expect(await addToCart("backpack", 1, "blue__m")).toMatchObject({ data: { inCart: 1 } });
  // Both calls start before either is awaited. Each must add its piece to what the cart holds by
  // then, or one would overwrite the other's line.
  const twice = [addToCart("backpack", 1, "blue__m"), addToCart("backpack", 1, "red__m")];
  expect(await Promise.all(twice)).toMatchObject([
    { data: { inCart: 2, added: 1 } },
    { data: { inCart: 2, added: 1 } },
  ]);
  expect(getCartLines()).toEqual([
    { productId: "kettle", quantity: 3 },
    { productId: "backpack", variantId: "red__m", quantity: 2 },
    { productId: "backpack", variantId: "blue__m", quantity: 2 },
  ]);
  // 3 kettles + 2 red + 2 blue backpacks: pieces are counted, not lines.
  expect(cartItemCount()).toBe(7);

  // An empty option means the same as none, so this finds the kettle. The next call names no
  // option and both backpack lines have one, so it removes nothing.
  removeCartLine("kettle", "");
  removeCartLine("backpack");
  expect(getCartLines().map(({ variantId }) => variantId)).toEqual(["red__m", "blue__m"]);
});

// An option that the product doesn't list (pink) gets the same answer as no option at all, while a
// listed one without stock (green) is called sold out.
test.each([
  ["kettle", 1.5, undefined, "Enter a valid quantity."],
  ["nothing", 1, undefined, "This product no longer exists."],
  ["camera", 1, undefined, "This product is sold out."],
  ["draft", 1, undefined, "This product is not currently available."],
  ["backpack", 1, undefined, "Choose an option (colour / size) first."],
  ["backpack", 1, "pink__m", "Choose an option (colour / size) first."],
  ["backpack", 1, "green__m", "This option is sold out."],
])("adding %s, %s pieces, option %s: %s", async (productId, quantity, option, reason) => {
  expect(await addToCart(productId, quantity, option)).toEqual({ ok: false, reason });
  expect(getCartLines()).toEqual([]);
});

test("a line that holds more than there is stays, and is lowered when its number changes", async () => {
  // `changeCart` doesn't look at the stock, so it can set up a line of 4 where only 3 exist.
  changeCart(() => [{ productId: "kettle", quantity: 4 }]);
  const full = "Only 3 in stock — you already have the maximum in your cart.";
  expect(await addToCart("kettle")).toEqual({ ok: false, reason: full });
  // The refused addition leaves the line at 4 rather than cutting it to 3.
  expect(cartItemCount()).toBe(4);

  const lowered = "Only 3 in stock — set to 3 instead.";
  // Here `ok: false` doesn't mean that nothing happened: the line is set to 3 and the reason tells
  // the buyer so.
  expect(await setCartQuantity("kettle", 7)).toEqual({ ok: false, reason: lowered });
  expect(cartItemCount()).toBe(3);
  expect(await setCartQuantity("kettle", 2)).toEqual({ ok: true, data: 2 });
  expect(cartItemCount()).toBe(2);
});

test("prices follow the products", async () => {
  await addToCart("kettle", 2);
  const { result } = renderHook(usePricedCartLines);
  expect(result.current.loading).toBe(true);
  await waitFor(() => expect(result.current.loading).toBe(false));
  expect(cartSubtotal(result.current.rows)).toBe(2000);

  const now = Date.now();
  // The sale runs from two minutes ago until two minutes ahead, so it stays on during the test: 2
  // × 1000 less 20% is 1600.
  const sale = { percentOff: 20, startsAt: now - 120_000, endsAt: now + 120_000 };
  setProduct("kettle", { ...PRODUCTS.kettle, sale });
  await waitFor(() => expect(cartSubtotal(result.current.rows)).toBe(1600));

  await addToCart("backpack", 1, "red__m");
  // 1600 for the kettles on sale + 1200 for one backpack.
  await waitFor(() => expect(cartSubtotal(result.current.rows)).toBe(2800));
  setProduct("kettle", { ...PRODUCTS.kettle, status: "delisted" });
  // The row stays in the list, marked as unavailable, but its price leaves the subtotal, so only
  // the backpack's 1200 remains.
  await waitFor(() => expect(result.current.rows[0]?.unavailable).toBe(true));
  expect(cartSubtotal(result.current.rows)).toBe(1200);

  // Its seller edited it, so buyers can't read it until it is approved again.
  setProduct("kettle", PRODUCTS.kettle);
  // The kettle is back without its sale: 2 × 1000 + 1200.
  await waitFor(() => expect(cartSubtotal(result.current.rows)).toBe(3200));
});

test("an account's cart is kept as pieces of products, whatever else lies in it", async () => {
  await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
  // Only the first entry can be read: its text quantity becomes 1 and its empty option is dropped.
  // The other two name no product, so they are left out.
  const lines = [{ productId: "kettle", quantity: "1", variantId: "" }, null, { quantity: 1 }];
  backend.store.write((batch) => batch.set("v4Carts/mina", { userId: "mina", lines, note: "x" }));
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  // One more piece makes 2. The write back keeps `note`, a field that the cart itself doesn't use.
  expect(await addToCart("kettle")).toMatchObject({ ok: true });
  await waitFor(() =>
    expect(backend.store.get("v4Carts/mina")).toEqual({
      userId: "mina",
      lines: [{ productId: "kettle", quantity: 2 }],
      note: "x",
      updatedAt: expect.anything(),
    }),
  );
});

test.each([
  ["03", 3],
  [" 3 ", 3],
  ["1e2", 100],
  ["2.5", null],
  ["0", null],
  ["", null],
  [undefined, null],
])("%j pieces are read as %s", (value, quantity) => {
  expect(parseCartQuantity(value)).toBe(quantity);
});
