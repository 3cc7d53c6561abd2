/*
 * Tests the cart page against a stored set of products, from the cart's lines to the text on
 * screen. Each test fills the cart, renders the page in a memory router and waits for the products
 * to arrive. The cart is shared state outside React, so it is emptied after each test along with
 * the rendered page.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { disableNetwork, enableNetwork } from "firebase/firestore";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { db } from "../../platform/handles";
import { changeCart, clearCart, getCartLines } from "../cart";
import { RealShopCartPage } from "./ShopCartPage";

const product = (fields: object) => ({
  sellerId: "tanvir",
  title: "Kettle",
  status: "active",
  priceBdt: 1_000,
  stock: 3,
  ...fields,
});

backend.documents.setAll([
  ["v4SellerProducts/kettle", product({})],
  ["v4SellerProducts/lamp", product({ title: "Lamp", sellerId: "farzana", status: "sold_out" })],
  ["v4SellerProducts/soap", product({ title: "Soap", sellerId: "farzana" })],
  ["v4SellerProducts/pan", product({ title: "Pan" })],
  [
    "v4SellerProducts/tee",
    product({
      title: "Tee",
      variants: ["s", "m"].map((id) => ({ id, size: id, priceBdt: 500 })),
      variantStock: { s: 1, m: 1 },
    }),
  ],
]);

/**
 * Puts 2 of each product into the cart, replacing what was there.
 */
const fill = (...ids: string[]) =>
  changeCart(() => ids.map((productId) => ({ productId, quantity: 2 })));

const show = (address = "/devivor/cart") =>
  render(
    <MemoryRouter initialEntries={[address]}>
      <RealShopCartPage />
    </MemoryRouter>,
  );

afterEach(() => {
  cleanup();
  clearCart();
});

test("what can't be bought stays in the cart and out of the sum", async () => {
  // "gone" has no stored document, which stands for a product that was deleted. The lamp exists
  // but is sold out.
  fill("kettle", "lamp", "gone", "soap");
  show();
  // Just the kettle and the soap count: 2 × 1,000 + 2 × 1,000 = 4,000 for 4 items. They belong to
  // different sellers, hence the 2 parcels below.
  expect((await screen.findByText(/^Subtotal/)).textContent).toBe("Subtotal (4 items): ৳4,000");
  screen.getByText("Sold out — excluded from checkout.");
  screen.getByText("Removed by the seller — excluded from checkout.");
  screen.getByText(/2 sellers, so 2 parcels/);
  screen.getByRole("link", { name: "Sign in to check out" });
});

test("of two options, the one that is removed goes", async () => {
  changeCart(() => ["s", "m"].map((variantId) => ({ productId: "tee", variantId, quantity: 1 })));
  show();
  // Both options have the same button name, so the order of the cart lines tells them apart: the
  // second button belongs to "m".
  const [, medium] = await screen.findAllByRole("button", { name: "Remove Tee" });
  await userEvent.click(medium as HTMLElement);
  expect(getCartLines().map(({ variantId }) => variantId)).toEqual(["s"]);
});

test("without a connection nothing is called removed", async () => {
  await disableNetwork(db);
  fill("pan");
  show();
  // Gives a wrong "removed" message time to appear. Checked at once, the absence would prove
  // nothing.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(screen.queryByText(/Removed by the seller/)).toBeNull();
  // Must come before the last expectation, which needs the product's data, and leaves the
  // connection on for other tests.
  await enableNetwork(db);
  await screen.findByText("Pan");
});
