/*
 * Follows a customer who opens the link to a chat order: seeing its progress, reading its price
 * and saving it to an account. The page runs in a memory router against the documents in
 * `backend`, which are set again before each test. Signing out and `cleanup` afterwards keep a
 * session or a rendered page from reaching the next test.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { Link, MemoryRouter, Route, Routes } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { auth } from "../../platform/handles";
import { ChatOrderPage } from "./ChatOrderPage";

const TOKEN = "link-of-shila-to-her-order";

/**
 * The `chat_` prefix marks a buyer without an account, which is what makes the order claimable in
 * these tests.
 */
const order = { kind: "proxy", buyerId: "chat_shila", itemTitle: "Telescope", totalBdt: 9_000 };

await backend.accounts.create({ uid: "shila", email: "shila@example.com", password: "secret" });

beforeEach(() => {
  // The tests look for English sentences, so the language is fixed before a page is rendered.
  localStorage.setItem("zemora_lang", "en");
  backend.documents.setAll([
    ["v4Orders/telescope", { ...order, status: "awaiting_bkash_confirmation" }],
    [`chatOrderLinks/${TOKEN}`, { orderIds: ["telescope"], name: "Shila" }],
  ]);
});
afterEach(async () => {
  cleanup();
  await signOut(auth);
});

/**
 * `state` takes the place of what the sign-in page would hand back through the history. The extra
 * link stands outside the routes, so it can be pressed on whichever page is open.
 */
const open = (state?: object) =>
  render(
    <MemoryRouter initialEntries={[{ pathname: `/o/${TOKEN}`, state }]}>
      <Link to="/o/link-that-staff-never-sent">Another link</Link>
      <Routes>
        <Route path="/o/:token" element={<ChatOrderPage />} />
      </Routes>
    </MemoryRouter>,
  );

test("the page follows the order, and another link shows nothing of it", async () => {
  open();
  await screen.findByText("Waiting for payment");
  // Writes to the store behind the page's back; the event below is what should make the page load
  // the order again.
  backend.store.write((batch) => batch.update("v4Orders/telescope", { status: "confirmed" }));
  // The customer returns from the payment app.
  document.dispatchEvent(new Event("visibilitychange"));
  await screen.findByText("Paid — Zemora is buying it in Japan");
  await screen.findByText(/^Payment received\./);

  // Both addresses match the same route, so the page component stays mounted and only its token
  // changes. The former order must not remain visible.
  await userEvent.click(screen.getByRole("link", { name: "Another link" }));
  await screen.findByText("We couldn't open this order");
  expect(screen.queryByText("Telescope")).toBeNull();
});

test("the parts of a price add up to it, with its customs and what was agreed since", async () => {
  // The order finds its price parts through `itemId`. They come to 9,000, or 9,700 with customs,
  // so a total of 9,500 leaves a discount of 200.
  backend.store.write((batch) => {
    batch.set("v4ProxyRequests/r", { productCostBdt: 6_000, shippingBdt: 2_000, feeBdt: 1_000 });
    batch.update("v4Orders/telescope", { itemId: "r", customsBdt: 700, totalBdt: 9_500 });
  });
  open();
  await screen.findByText(
    "item ৳6,000 · delivery ৳2,000 · Zemora fee ৳1,000 · customs ৳700 · discount ৳200",
  );
});

test("an order goes into the account of who is signed in, at a press or as the invitation said", async () => {
  await signInWithEmailAndPassword(auth, "shila@example.com", "secret");
  open();
  await userEvent.click(await screen.findByRole("button", { name: "Add to my Zemora account" }));
  const orders = await screen.findByRole("link", { name: "See all your orders" });
  expect(orders.getAttribute("href")).toBe("/account/quotes");

  cleanup();
  // The press above gave the order to the account, so the buyer is set back to the chat customer.
  // This time the pending action alone has to save it.
  backend.store.write((batch) => batch.update("v4Orders/telescope", { buyerId: "chat_shila" }));
  open({ pendingAction: { action: "keep order" } });
  await screen.findByText("This order is in your Zemora account.");
});
