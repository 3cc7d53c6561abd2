/*
 * Runs the inventory page and the seller's product list against a test backend, through a real
 * sign-in and real writes. Both tests change the stored stock behind the page's back, as a sale
 * would, and then check what the page shows and what ends up stored. The products are written anew
 * before each test, while the account is shared by both.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { pressReady } from "../../../backend/testing/press-ready";
import { auth } from "../../platform/handles";
import { SellerProductsPage } from "../products/SellerProductsPage";
import { SellerInventoryPage } from "./SellerInventoryPage";

// Created once for the whole file, because `beforeEach` only signs in to it.
await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });

const path = (name: string) => `v4SellerProducts/${name}`;
const stored = (name: string) => backend.store.get(path(name));

// Neither product has a `lowStockThreshold`, so the 3 expected after a save is the default, not a
// value written here.
beforeEach(async () => {
  sessionStorage.clear();
  backend.store.write((batch) => {
    batch.set("v4Users/tanvir", { isSellerApproved: true });
    const product = { sellerId: "tanvir", status: "active", soldCount: 0, priceBdt: 900 };
    batch.set(path("lamp"), { ...product, title: "Lamp", stock: 5 });
    batch.set(path("kettle"), { ...product, title: "Kettle", stock: 2 });
  });
  await signInWithEmailAndPassword(auth, "tanvir@example.com", "secret");
});
afterEach(cleanup);

/**
 * On the inventory page, clearing the box is already an edit with an empty text, so the stored
 * count doesn't come back before the new text is typed.
 */
const type = async (box: HTMLElement, text: string) => {
  await userEvent.clear(box);
  await userEvent.type(box, text);
};
/**
 * Plays the part of a buyer. Both numbers are new totals, not differences, and they change in one
 * write, so that the drop in stock can be recognized as a sale.
 */
const sell = (name: string, stock: number, soldCount: number) =>
  backend.store.write((batch) => batch.update(path(name), { stock, soldCount }));

test("what a seller has typed is saved, less what was sold meanwhile", async () => {
  render(<SellerInventoryPage />, {
    wrapper: ({ children }) => (
      <MemoryRouter initialEntries={["/seller/inventory"]}>{children}</MemoryRouter>
    ),
  });
  await screen.findByText("Lamp");
  // Both stock boxes have the same label, so `at` tells them apart by their current value. The
  // list is queried again on each call because the values change as the test types.
  const boxes = () => screen.getAllByLabelText("Stock");
  const at = (count: string) =>
    boxes().find((box) => (box as HTMLInputElement).value === count) as HTMLElement;
  await type(at("5"), "20");
  await type(at("2"), "x");
  expect(screen.getByText("2 products changed — not saved yet.")).toBeDefined();
  // The 20 was typed over a stock of 5 with nothing sold. One piece is sold before the save, so 20
  // - 1 = 19 is stored below.
  sell("lamp", 4, 1);

  await userEvent.click(screen.getByRole("button", { name: "Save changes" }));
  await screen.findByText("Kettle: Stock must be a whole number (0 or more).");
  expect(screen.getByText("1 product changed — not saved yet.")).toBeDefined();
  expect(stored("lamp")).toMatchObject({ stock: 19, lowStockThreshold: 3 });

  // The refused "x" is still in its box after the save, which is how the box is found here.
  await type(at("x"), "0");
  await userEvent.click(screen.getByRole("button", { name: "Save changes" }));
  await screen.findByText("Saved 1 product.");
  expect(stored("kettle")).toMatchObject({ stock: 0, status: "sold_out" });
});

test("the product list follows the stock, and takes a product off the shop", async () => {
  render(<SellerProductsPage />, {
    wrapper: ({ children }) => (
      <MemoryRouter initialEntries={["/seller/products"]}>{children}</MemoryRouter>
    ),
  });
  const box = await screen.findByLabelText<HTMLInputElement>("Stock of Lamp");
  sell("lamp", 4, 1);
  // Nothing has been typed in this box yet, so it must follow the live stock.
  await waitFor(() => expect(box.value).toBe("4"));
  await type(box, "2.5{Enter}");
  await screen.findByText("Stock must be a whole number (0 or more).");
  await type(box, "0{Enter}");
  await waitFor(() => expect(stored("lamp")).toMatchObject({ stock: 0, status: "sold_out" }));
  // With a stock of 0 the product can't be made available again. The click must lead to a message,
  // and the status checked further down must still be `sold_out`.
  await pressReady(await screen.findByRole("button", { name: "Mark Available" }));
  await screen.findByText(/^Nothing is in stock\./);

  // The search leaves one product in the list, so the buttons below belong to the kettle. The lamp
  // must keep its status.
  await userEvent.type(screen.getByLabelText("Search seller products"), "kettle");
  expect(screen.getByText("Showing 1 of 2 products")).toBeDefined();
  await userEvent.click(screen.getByRole("button", { name: "Delist" }));
  await userEvent.click(screen.getByRole("button", { name: "Yes, delist it" }));
  await screen.findByRole("button", { name: "Resubmit for Review" });
  expect(stored("lamp")?.status).toBe("sold_out");
  await waitFor(() => expect(stored("kettle")?.status).toBe("delisted"));
});
