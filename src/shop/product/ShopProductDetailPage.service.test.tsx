/*
 * Tests the product page as a buyer uses it, inside a memory router and against a backend whose
 * documents the tests write directly. Each test starts from the same bag on sale, opens the page
 * and checks prices, stock, cart and the address that follows. Writing a document while the page
 * is open also tests that it updates by itself. Cart and session outlive a single render, so they
 * are cleared after each test.
 */
import { cleanup, render, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter, Route, Routes, useLocation } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { auth } from "../../platform/handles";
import { clearCart, getCartLines } from "../cart";
import { ShopProductDetailPage } from "./ShopProductDetailPage";

await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });

const now = Date.now();
/**
 * The id is colour, two underscores and size. The size is empty here, so Navy becomes "Navy__",
 * which must match the keys of `variantStock`.
 */
const option = (color: string, priceBdt: number) => ({
  id: `${color}__`,
  color,
  size: "",
  priceBdt,
});
/**
 * The sale started a minute ago and lasts another hour, so it is running during the tests. It
 * takes 20% off: Navy costs 800 instead of 1,000 and Red 4,800 instead of 6,000.
 */
const bag = {
  title: "Bag - Free Shipping",
  brand: "minato",
  sellerId: "seller",
  categorySummary: "Bags, Wallets & Travel",
  district: "Dhaka",
  status: "active",
  priceBdt: 1000,
  stock: 14,
  variants: [option("Navy", 1000), option("Red", 6000)],
  variantStock: { Navy__: 12, Red__: 2 },
  sale: { percentOff: 20, startsAt: now - 60_000, endsAt: now + 3_600_000, label: "Eid sale" },
};
/**
 * Writes the whole bag with the given fields replaced, so nothing remains from an earlier call.
 */
const setProduct = (fields: object) =>
  backend.store.write((batch) => batch.set("v4SellerProducts/bag", { ...bag, ...fields }));

/**
 * Stands in for all other pages and prints the path with its query, so that tests can check where
 * a click leads.
 */
const Elsewhere = () => {
  const { pathname, search } = useLocation();
  return <p data-testid="address">{pathname + search}</p>;
};

function open(id = "bag") {
  render(
    <MemoryRouter initialEntries={[`/devivor/products/${id}`]}>
      <Routes>
        <Route path="/devivor/products/:productId" element={<ShopProductDetailPage />} />
        <Route path="*" element={<Elsewhere />} />
      </Routes>
    </MemoryRouter>,
  );
}

/**
 * Waits until the product has loaded. The queries are limited to the buy box, as the same texts
 * may appear elsewhere on the page.
 */
const buyBox = async () => within(await screen.findByRole("region", { name: "Buy this product" }));

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // The stubs only switch `open`, which is enough for the tests to find the dialog by its role.
  HTMLDialogElement.prototype.showModal = function () {
    this.open = true;
  };
  HTMLDialogElement.prototype.close = function () {
    this.open = false;
  };
  setProduct({});
});
afterEach(async () => {
  cleanup();
  clearCart();
  await signOut(auth);
});

test("a buyer picks an option, sees what it costs, and puts it in the cart", async () => {
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  open();
  const box = await buyBox();
  // The stored title "Bag - Free Shipping" must lose its advertising part.
  expect(screen.getByRole("heading", { level: 1 }).textContent).toBe("Bag");
  expect(document.title).toBe("Bag — Zem Shop · Zemora");
  expect(screen.getByText(/Eid sale · ends in/)).toBeDefined();
  expect(box.getByText("৳800")).toBeDefined();

  // Three pieces at the sale price of 800 make 2,400.
  await userEvent.selectOptions(box.getByLabelText("Quantity"), "3");
  expect(box.getByText("৳2,400")).toBeDefined();
  // Only two Red bags exist, so the quantity of 3 can't stay. The price of 4,800 shows that it
  // went back to 1; two would cost 9,600.
  await userEvent.click(screen.getByRole("button", { name: "Red" }));
  expect(box.getByText("৳4,800")).toBeDefined();
  expect(box.getByText("Only 2 left in stock")).toBeDefined();
  expect(box.getByText(/^Cash on Delivery available/)).toBeDefined();
  expect(box.getByText("bKash, Nagad, bank or Cash on Delivery")).toBeDefined();
  await userEvent.selectOptions(box.getByLabelText("Quantity"), "2");

  await userEvent.click(box.getByRole("button", { name: "Add to Cart" }));
  const panel = within(await screen.findByRole("dialog", { name: "Added to cart" }));
  expect(panel.getByText("Red · Qty 2")).toBeDefined();
  expect(await panel.findByText("Proceed to checkout (2 items)")).toBeDefined();
  expect(getCartLines()).toEqual([{ productId: "bag", variantId: "Red__", quantity: 2 }]);
  await userEvent.click(panel.getByRole("button", { name: "Continue shopping" }));

  // The cart already holds both Red bags, so adding two more must be refused.
  await userEvent.click(box.getByRole("button", { name: "Add to Cart" }));
  expect(
    await box.findByText("Only 2 in stock — you already have the maximum in your cart."),
  ).toBeDefined();
  // Buy Now carries product, quantity and option in the address.
  await userEvent.click(box.getByRole("button", { name: "Buy Now" }));
  expect((await screen.findByTestId("address")).textContent).toBe(
    "/devivor/checkout?buy=bag&q=2&v=Red__",
  );
});

test("what costs more than couriers collect isn't offered for cash", async () => {
  // Without options the product's own price counts: 15,000 less 20% is 12,000, still above the
  // limit of 10,000.
  setProduct({ variants: [], priceBdt: 15_000 });
  open();
  const box = await buyBox();
  expect(box.getByText(/Cash on Delivery is for orders up to ৳10,000/)).toBeDefined();
  expect(box.getByText("bKash, Nagad, bank")).toBeDefined();
});

// Nobody is signed in here. Add to Cart returns to the product, Buy Now goes on to the checkout
// with the first option, Navy, already chosen.
test.each([
  ["Add to Cart", "/devivor/products/bag"],
  ["Buy Now", "/devivor/checkout?buy=bag&q=1&v=Navy__"],
])("%s leads a visitor to sign in, and back", async (button, returnTo) => {
  open();
  await userEvent.click((await buyBox()).getByRole("button", { name: button }));
  expect((await screen.findByTestId("address")).textContent).toBe(
    `/sign-in?returnTo=${encodeURIComponent(returnTo)}`,
  );
});

test("the page follows the product until it leaves the shop", async () => {
  open();
  const box = await buyBox();
  // The page is already open, so the change has to arrive through the live subscription.
  setProduct({ status: "sold_out" });
  await box.findByText("This option is sold out");
  expect(box.getAllByRole("button", { name: "Sold out" })).toHaveLength(2);
  expect(box.queryByLabelText("Quantity")).toBeNull();
  setProduct({ status: "delisted" });
  expect(await screen.findByRole("heading", { name: "Product not found", level: 1 })).toBeDefined();
});

test("the example shows how a page looks, until a product has its id", async () => {
  open("shp-kinto-01");
  await screen.findByRole("heading", { name: /^Kinto Cast Amber/ });
  expect(within(screen.getByLabelText("Quantity")).getAllByRole("option")).toHaveLength(7);
  expect(screen.queryByRole("button", { name: "Buy Now" })).toBeNull();
  // A stored product with the same id must replace the example without a reload.
  backend.store.write((batch) => batch.set("v4SellerProducts/shp-kinto-01", bag));
  await buyBox();
});
