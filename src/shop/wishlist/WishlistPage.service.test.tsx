/*
 * Follows one buyer through the wishlist page, from the sign-in prompt to an empty list. The
 * products are written to the back end first, one for each kind of card: available, sold out, with
 * options, and missing.
 */
import { cleanup, render, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { auth } from "../../platform/handles";
import { getCartLines } from "../cart";
import { getWishlist } from "../wishlist";
import { WishlistPage } from "./WishlistPage";

// The page waits for the back end, and a busy machine is slow.

afterEach(async () => {
  // The page is taken down before signing out, so it doesn't render for a signed-out visitor
  // between tests.
  cleanup();
  await signOut(auth);
});

const set = (path: string, fields: object) =>
  backend.store.write((batch) => batch.set(path, { ...fields }));

const wish = (id: string, service = "shop") => ({ service, id });

/**
 * The given fields come last and replace the defaults, as `stock: 0` does for the lamp.
 */
const product = (title: string, fields: object = {}) => ({
  title,
  status: "active",
  priceBdt: 1_000,
  stock: 2,
  variants: [],
  ...fields,
});

test("a buyer keeps what can still be bought, and clears the rest", async () => {
  await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
  set("v4SellerProducts/kettle", product("Kettle"));
  set("v4SellerProducts/lamp", product("Lamp", { stock: 0 }));
  // An option with a colour but no size is enough to require a choice.
  const variants = [{ id: "red__", color: "Red", size: "", priceBdt: 1_000 }];
  set("v4SellerProducts/bag", product("Bag", { variants, variantStock: { red__: 2 } }));
  // No product is stored for "gone", so its card shows the notice.
  const items = ["kettle", "lamp", "bag", "gone"].map((id) => wish(id));
  // The fifth entry is from another service, which is why the page counts 4 items.
  set("v4Wishlists/mina", { userId: "mina", items: [...items, wish("pentax-k1000", "proxy")] });

  render(<WishlistPage />, { wrapper: MemoryRouter });
  await screen.findByText("Sign in to view your wishlist.");
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  await screen.findByText("4 saved items across 1 service");
  expect(screen.queryByText("Your wishlist is empty")).toBeNull();

  // Finds the card around a text by its `article`, so that buttons with the same name on other
  // cards don't match.
  const card = async (text: string) =>
    within((await screen.findByText(text)).closest("article") as HTMLElement);
  expect((await card("Lamp")).getByRole("button", { name: "Sold Out" })).toHaveProperty(
    "disabled",
    true,
  );
  const bag = await card("Bag");
  await userEvent.click(bag.getByRole("button", { name: "Add to Cart" }));
  await bag.findByText("Choose an option (colour / size) first.");
  const kettle = await card("Kettle");
  await userEvent.click(kettle.getByRole("button", { name: "Add to Cart" }));
  await kettle.findByText("Added to cart.");
  // The bag isn't in the cart, because no option was chosen for it.
  expect(getCartLines()).toEqual([{ productId: "kettle", quantity: 1 }]);

  // That card has a single button, so no name is needed to find it.
  await userEvent.click((await card("No longer available")).getByRole("button"));
  await userEvent.click(screen.getByRole("button", { name: "Remove Lamp from wishlist" }));
  expect(screen.getByText("2 saved items across 1 service")).toBeDefined();
  await userEvent.click(screen.getByRole("button", { name: "Clear All Wishlist" }));
  expect(screen.getByText("Your wishlist is empty")).toBeDefined();
  // Clearing also takes away the proxy entry, which had no card.
  expect(getWishlist()).toEqual([]);
});
