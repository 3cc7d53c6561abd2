/*
 * Runs the quote pages against a backend store, with one account signed in throughout. Tests write
 * requests and orders straight to the store, open a page by its path, and check what it shows,
 * often after a further write while the page is open. The requests camera, pen and foreign are
 * written again before each test, but nothing here clears other records.
 */
import { cleanup, render, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { auth } from "../../platform/handles";
import { ProxyQuoteDetailPage } from "./ProxyQuoteDetailPage";
import { ProxyRequestReceivedPage } from "./ProxyRequestReceivedPage";
import { ProxyRequestsListPage } from "./ProxyRequestsListPage";

// This runs once, ahead of the tests, and the account must exist before the sign-in that follows.
await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
await signInWithEmailAndPassword(auth, "mina@example.com", "secret");

/**
 * The subtotal is stored, not worked out here, so it has to agree with its parts: 18,000 + 2,000 =
 * 20,000. A test that changes one changes the other too.
 */
const quote = {
  buyerId: "mina",
  productTitle: "Camera",
  marketplace: "Mercari",
  quantity: 1,
  jpyPrice: 21_500,
  status: "quoted",
  createdAt: 2,
  productCostBdt: 18_000,
  feeBdt: 2_000,
  subtotalBdt: 20_000,
};

/**
 * Writes to the same path again are how a test plays a change by staff or by another tab.
 */
const set = (id: string, data: object) =>
  backend.store.write((batch) => batch.set(`v4ProxyRequests/${id}`, { ...data }));

/**
 * The pages share one in-memory router, so useParams gets the id from the path just as it would in
 * the app.
 */
const open = (path: string) =>
  render(
    <MemoryRouter initialEntries={[path]}>
      <Routes>
        <Route path="/account/quotes" element={<ProxyRequestsListPage />} />
        <Route path="/account/quotes/:id" element={<ProxyQuoteDetailPage />} />
        <Route path="/zavovado/requests/:id" element={<ProxyRequestReceivedPage />} />
      </Routes>
    </MemoryRouter>,
  );

/**
 * getByRole throws unless exactly one dialog is present, so both helpers need a dialog that is
 * already open. The search stays inside it, apart from the buttons of the page behind.
 */
const dialog = () => within(screen.getByRole("dialog"));
const press = (name: string) => userEvent.click(dialog().getByRole("button", { name }));

// These are plain functions, not arrows, because this must be the dialog element that the method
// is called on.
beforeEach(() => {
  // jsdom doesn't support dialogs.
  HTMLDialogElement.prototype.showModal = function () {
    this.open = true;
  };
  HTMLDialogElement.prototype.close = function () {
    this.open = false;
  };
  // Tests leave camera accepted or at another price, so it has to be put back to quoted here.
  set("camera", quote);
  set("pen", { ...quote, productTitle: "Pen", status: "pending_review", createdAt: 1 });
  // Belongs to another buyer, for the test that such a request stays hidden.
  set("foreign", { ...quote, buyerId: "rafi" });
});
afterEach(cleanup);

// Consent is tied to the price on show: a new price takes back the tick, and the order is made at
// the new one.
test("a customer agrees to the price that holds, not to the one before", async () => {
  open("/account/quotes/camera");
  await userEvent.click(await screen.findByRole("button", { name: "Accept Quote" }));
  await press("Confirm Quote Acceptance");
  // The first press came without the tick, so it moves the focus to the checkbox and creates no
  // order.
  const box = dialog().getByRole("checkbox");
  expect(document.activeElement).toBe(box);
  expect(backend.store.get("v4Orders/camera")).toBeNull();

  await userEvent.click(box);
  // Raises the price while the dialog is open and the box is ticked: 19,000 + the unchanged fee of
  // 2,000 = 21,000.
  set("camera", { ...quote, productCostBdt: 19_000, subtotalBdt: 21_000 });
  expect(
    await dialog().findByText("Zemora has changed the price from ৳20,000 to ৳21,000."),
  ).toBeDefined();
  expect(box).toHaveProperty("checked", false);
  await userEvent.click(box);
  await press("Confirm Quote Acceptance");
  expect(await dialog().findByText(/has been created/)).toBeDefined();
  await press("Done");
  expect(await screen.findByText("Pay ৳21,000")).toBeDefined();
  expect(screen.queryByRole("button", { name: "Accept Quote" })).toBeNull();
});

// The dialog outlives the change of status, and confirming then reports the order that exists
// instead of failing.
test("who has accepted in another tab is shown that order", async () => {
  open("/account/quotes/camera");
  await userEvent.click(await screen.findByRole("button", { name: "Accept Quote" }));
  await userEvent.click(dialog().getByRole("checkbox"));
  set("camera", { ...quote, status: "accepted", orderId: "camera" });
  // Waits until the page has taken in the change, so that the press below acts on the accepted
  // request.
  await screen.findByText("Your order from Japan");
  await press("Confirm Quote Acceptance");
  expect(await dialog().findByText("Quote accepted. Order camera has been created.")).toBeDefined();
});

test("a question goes to Zemora, and its text stays until then", async () => {
  open("/account/quotes/camera");
  // This looks the button up at once, without waiting, so the first call has to come after the
  // findByRole below.
  const ask = () => userEvent.click(screen.getByRole("button", { name: "Ask a Question" }));
  await screen.findByRole("button", { name: "Ask a Question" });
  await ask();
  await press("Submit Question");
  expect(dialog().getByRole("alert").textContent).toBe("Enter your question about this quote.");
  await userEvent.type(dialog().getByRole("textbox"), "Is it new?");
  // Closing discards the alert but keeps the typed text. The second submit types nothing, so the
  // stored question proves that the text was kept.
  await press("Cancel");
  await ask();
  expect(dialog().queryByRole("alert")).toBeNull();
  await press("Submit Question");
  expect(await dialog().findByText(/has been sent to Zemora/)).toBeDefined();
  expect(backend.store.get("v4ProxyRequests/camera")?.customerQuestion).toBe("Is it new?");
});

// Follows one order through three states on the same open page, without rendering it again.
test("an order says what is due, and is reported from its own page once it has come", async () => {
  const order = { kind: "proxy", buyerId: "mina", itemTitle: "Camera", subtotalBdt: 20_000 };
  // Each call starts from the base order, so the customsCheck of the first write isn't among the
  // fields of the later ones.
  const write = (changes: object) =>
    backend.store.write((batch) =>
      batch.set("v4Orders/lens", { ...order, totalBdt: 20_000, quantity: 1, ...changes }),
    );
  set("lens", { ...quote, status: "accepted", orderId: "lens" });
  write({ status: "awaiting_bkash_confirmation", customsCheck: "pending" });
  open("/account/quotes/lens");
  expect(await screen.findByText("Checking the customs")).toBeDefined();
  // While the customs check is pending, the order must not ask for money, although its status
  // still awaits a payment.
  expect(screen.queryByText("Pay ৳20,000")).toBeNull();
  expect(screen.queryByText("Your decision")).toBeNull();

  write({ status: "confirmed", paymentConfirmedAt: Date.now() });
  expect(await screen.findByText("We are buying it in Japan")).toBeDefined();
  expect(screen.getByRole("link", { name: "Invoice" })).toBeDefined();

  write({ status: "delivered", receivedAt: Date.now() });
  expect(await screen.findByRole("button", { name: /^Problem with this item/ })).toBeDefined();
});

test("a request that staff have closed says why", async () => {
  // The reason is matched up to the end of the text, so nothing may be added after it.
  set("pen", { ...quote, status: "declined", declineReason: "The shop doesn’t ship it" });
  open("/account/quotes/pen");
  expect(await screen.findByText(/Reason: The shop doesn’t ship it$/)).toBeDefined();
});

test("somebody else's quote isn't found", async () => {
  open("/account/quotes/foreign");
  expect(await screen.findByText("Quote Not Found")).toBeDefined();
  // Without this, both pages would be in the document at once.
  cleanup();
  open("/zavovado/requests/foreign");
  // The title stands there twice, in a heading for screen readers and in the empty state, so
  // findByText would throw.
  expect((await screen.findAllByText("Request Not Found")).length).toBeGreaterThan(0);
});

test("requests are found again, and priced while one looks", async () => {
  open("/account/quotes");
  // The three are camera, pen and lens. The last was written by an earlier test, so this count
  // needs that test to have run before; foreign has another buyer and isn't counted.
  expect(await screen.findByText("3 requests")).toBeDefined();
  await userEvent.type(screen.getByRole("searchbox"), "lamp");
  expect(screen.getByText("0 of 3 requests")).toBeDefined();
  expect(screen.getByText(/^Your account still has 3 Proxy requests\. Try/)).toBeDefined();

  cleanup();
  // The search comes from the address here. An unknown filter falls back to All, whose count of 3
  // ignores the search, while the line above it says 0 of 3.
  open("/account/quotes?q=lamp&filter=anything");
  expect(await screen.findByText("0 of 3 requests")).toBeDefined();
  expect(screen.getByRole("button", { name: "All (3)", pressed: true })).toBeDefined();

  cleanup();
  open("/zavovado/requests/pen");
  expect(await screen.findByText("Awaiting Zemora Review")).toBeDefined();
  // Leaves out the status override, so pen becomes quoted, and the open page must offer the quote
  // by itself.
  set("pen", { ...quote, productTitle: "Pen" });
  expect(await screen.findByRole("link", { name: "Review Your Quote" })).toBeDefined();
});

// 20,000 in total less 6,000 paid leaves 14,000.
test("the list says what is left to pay when part of the price has come", async () => {
  set("camera", { ...quote, status: "accepted", orderId: "camera" });
  backend.store.write((batch) =>
    batch.set("v4Orders/camera", {
      kind: "proxy",
      buyerId: "mina",
      itemTitle: "Camera",
      quantity: 1,
      paidBdt: 6_000,
      status: "awaiting_bkash_confirmation",
      subtotalBdt: 20_000,
      totalBdt: 20_000,
    }),
  );
  open("/account/quotes");
  const due = await screen.findByText("Still to pay");
  // The label and the amount are separate elements, so textContent joins them without a space.
  expect(due.textContent).toBe("Still to pay৳14,000");
});
