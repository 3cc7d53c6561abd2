/*
 * Runs the order list, the order page and the invoice together against one backend with a
 * signed-in buyer. Each test starts from the same written orders and wallet, opens an address
 * through `open`, and checks what the pages show. Since pages load and update by themselves,
 * assertions that depend on stored data wait for the screen. `backend` isn't imported, so it has
 * to exist as a global before this module runs.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { OrderInvoicePage } from "../../order/invoice/OrderInvoicePage";
import { auth } from "../../platform/handles";
import { ShopOrderDetailPage } from "./ShopOrderDetailPage";
import { ShopOrdersListPage } from "./ShopOrdersListPage";

// Runs once, before the tests; the uid has to equal the default buyerId below, or the signed-in
// buyer would own none of the orders.
await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });

/**
 * The amounts agree with each other: 900 + 100 delivery = 1,000. The given fields are spread last,
 * so they replace defaults.
 */
const order = (fields: object) => ({
  kind: "shop",
  buyerId: "mina",
  sellerId: "tanvir",
  status: "confirmed",
  quantity: 1,
  subtotalBdt: 900,
  deliveryFeeBdt: 100,
  totalBdt: 1_000,
  unitPriceBdt: 900,
  ...fields,
});

const set = (path: string, fields: object) =>
  backend.store.write((batch) => batch.set(path, { ...fields }));

/**
 * Uses the real pages at their addresses, and a plain paragraph as the target of the redirect for
 * the one order from Japan. The router keeps its entries in memory, while the tests read
 * `location`, which is the window's own.
 */
function open(address: string) {
  render(
    <MemoryRouter initialEntries={[address]}>
      <Routes>
        <Route path="/account/orders" element={<ShopOrdersListPage />} />
        <Route path="/account/orders/:orderId" element={<ShopOrderDetailPage />} />
        <Route path="/account/orders/:orderId/invoice" element={<OrderInvoicePage />} />
        <Route path="/account/quotes/camera" element={<p>An order from Japan</p>} />
      </Routes>
    </MemoryRouter>,
  );
}

/**
 * The query variant gives an empty array instead of throwing, so it can also be counted when no
 * card is there.
 */
const cards = () => screen.queryAllByRole("article");

// The documents are written again before each test because tests change them: one pays part of the
// soap, another cancels the lamp.
beforeEach(async () => {
  // Kettle and lamp share a checkoutGroupId, so they make one card of ৳2,000.
  set("v4Orders/kettle", order({ itemTitle: "Kettle", createdAt: 3, checkoutGroupId: "ab12cd34" }));
  set(
    "v4Orders/lamp",
    order({
      itemTitle: "Lamp",
      createdAt: 2,
      checkoutGroupId: "ab12cd34",
      status: "shipped",
      tracking: { trackingUrl: "javascript:alert(1)" },
    }),
  );
  // Without a checkoutGroupId this order gets a card of its own. It is the oldest and the only
  // unpaid one, which lets the first test tell sorting by payment from sorting by date.
  set(
    "v4Orders/soap",
    order({ itemTitle: "Soap", createdAt: 1, status: "awaiting_bkash_confirmation" }),
  );
  // Another buyer's order, whose title must stay off the screen.
  set("v4Orders/foreign", order({ itemTitle: "Secret", buyerId: "rafi" }));
  // 300 + 100 = 400, less than the ৳1,000 of the soap, so the wallet can only pay a part.
  set("v4Wallets/mina", { balanceBdt: 100, liteBdt: 300 });
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
});
afterEach(async () => {
  // Unmounting comes first, so no page is still on screen when the session ends.
  cleanup();
  await signOut(auth);
});

test("a buyer finds a checkout among the others, and the address keeps the search", async () => {
  // A tab that isn't known has to leave the list unfiltered: all three own orders show, as two
  // cards.
  open("/account/orders?tab=nonsense");
  await waitFor(() => expect(cards()).toHaveLength(2));
  // The order that has to be paid comes before a newer one.
  expect(within(cards()[0] as HTMLElement).getByText("৳1,000")).toBeDefined();
  expect(within(cards()[1] as HTMLElement).getByText("৳2,000")).toBeDefined();
  await userEvent.click(screen.getByRole("button", { name: "To pay (1)" }));
  expect(cards()).toHaveLength(1);
  await waitFor(() => expect(location.search).toBe("?tab=unpaid"));

  const searchField = screen.getByLabelText("Search your orders");
  // The spaces are trimmed on submit, leaving "#AB12". That matches the checkout of kettle and
  // lamp, but the unpaid tab is still chosen, so nothing shows.
  await userEvent.type(searchField, " #AB12 {Enter}");
  expect(screen.getByText("No orders match")).toBeDefined();
  expect(document.activeElement).toBe(searchField);
  // Tab counts follow the search, so "All (1)" points to the match. Going back to the default tab
  // takes it out of the address, and %23 is the encoded "#".
  await userEvent.click(screen.getByRole("button", { name: "All (1)" }));
  await waitFor(() => expect(location.search).toBe("?q=%23AB12"));
  expect(screen.getByText("1 order")).toBeDefined();
  // The createdAt values are tiny, so the last 30 days hold none of the orders; the button to show
  // all appears only with an empty result.
  await userEvent.selectOptions(screen.getByLabelText("Placed in"), "30d");
  await userEvent.click(screen.getByRole("button", { name: "Show all orders" }));
  await waitFor(() => expect(location.search).toBe(""));
  expect(searchField).toHaveProperty("value", "");
  expect(cards()).toHaveLength(2);
});

test("who looks for an order from Japan among the shop's is led to it", async () => {
  // The pending customs check keeps the camera out of the number to pay, hence two orders but "1
  // to pay".
  const held = { customsCheck: "pending", status: "awaiting_bkash_confirmation" };
  const bought = { kind: "proxy", checkoutGroupId: "ef56" };
  set("v4Orders/camera", order({ ...bought, ...held, createdAt: 2 }));
  set("v4Orders/lens", order({ ...bought, status: "awaiting_bkash_confirmation", createdAt: 1 }));
  open("/account/orders");
  const link = await screen.findByRole("link", { name: /^Orders from Japan/ });
  expect(link.textContent).toBe("Orders from Japan (2) · 1 to pay");
  expect(link.getAttribute("href")).toBe("/account/quotes");
  expect(cards()).toHaveLength(2);
  expect(screen.queryByRole("link", { name: /^Auctions won/ })).toBeNull();
  // Without this the list would still be in the document beside the second page.
  cleanup();
  open("/account/orders/camera");
  await screen.findByText("An order from Japan");
  // beforeEach doesn't write these two again, so left in place they would show up in the tests
  // that follow.
  for (const id of ["camera", "lens"])
    backend.store.write((batch) => batch.delete(`v4Orders/${id}`));
});

test("the wallet pays a part, and every figure knows of it", async () => {
  open("/account/orders/soap");
  const pay = await screen.findByRole("button", { name: "Pay ৳400 from Zem Wallet" });
  expect(screen.getByText("Zem Lite ৳300 + Zem Money ৳100 · Zem Lite is used first")).toBeDefined();
  await userEvent.click(pay);
  await userEvent.click(screen.getByRole("button", { name: "Yes, pay ৳400" }));
  await screen.findByText("৳400 paid from your Zem Wallet. Pay the rest below.");
  // 1,000 − 400 = 600, and the page, the pay button and the invoice must all come to the same
  // rest.
  expect(await screen.findByText("To pay: ৳600")).toBeDefined();
  expect(screen.getByText("Pay ৳600")).toBeDefined();
  expect(screen.getByText("Still to pay").textContent).toBe("Still to pay ৳600");

  cleanup();
  open("/account/orders/soap/invoice");
  expect((await screen.findByText("Balance due")).parentElement?.textContent).toContain("৳600");
  expect(screen.getByText("Part paid")).toBeDefined();
});

test("an order brings the others of its checkout, and follows them live", async () => {
  open("/account/orders/lamp");
  const lamp = within(await screen.findByRole("region", { name: "Lamp" }));
  expect(lamp.getByText("Item 1 of 2 · #LAMP")).toBeDefined();
  expect(lamp.getAllByRole("listitem", { current: "step" })[0]?.textContent).toBe("Shipped");
  // The courier's URL isn't safe to link to.
  expect(lamp.queryByRole("link", { name: "Track package" })).toBeNull();

  // Written while the page is open, so the change must arrive without a reload. The cancelled lamp
  // drops out of the total: 2,000 becomes 1,000.
  set(
    "v4Orders/lamp",
    order({ itemTitle: "Lamp", checkoutGroupId: "ab12cd34", status: "cancelled" }),
  );
  await lamp.findByText("No tracking — this item was cancelled.");
  expect(screen.getByText("Order total").parentElement?.textContent).toBe("Order total৳1,000");
});

test("nobody sees the orders of others, or any without signing in", async () => {
  open("/account/orders/foreign");
  await screen.findByText("Loading your order…");
  // Signing out under an open page must swap the skeleton for the prompt, whose link carries the
  // encoded address to return to.
  await signOut(auth);
  const link = await screen.findByRole("link", { name: "Sign in" });
  expect(link.getAttribute("href")).toBe("/sign-in?returnTo=%2Faccount%2Forders%2Fforeign");
  expect(screen.queryByText("Secret")).toBeNull();
});
