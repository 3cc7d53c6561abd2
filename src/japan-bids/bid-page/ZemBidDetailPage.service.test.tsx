/*
 * Opens the bid page against the test `backend` and checks what the customer reads and, where
 * money moves, what the wallet holds afterwards. One account, one running lot and one basic bid
 * are set up when the module loads and serve all tests. A test first writes its variant with
 * `put`, then calls `open`, and acts through the page as a customer would. The records keep the
 * same ids throughout, so each `put` replaces the bid of the test before.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { createMemoryRouter, RouterProvider } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { runningLots } from "../../../backend/pretend-japan/lots/lot";
import { DAY_MS, MINUTE_MS } from "../../lib/time";
import { auth } from "../../platform/handles";
import { ZemBidDetailPage } from "./ZemBidDetailPage";

// Vitest moves this call above the imports, so the page already gets the plain frame, which
// renders nothing but its children.
vi.mock("../../frame/PageFrame", () => ({
  PageFrame: ({ children }: { children: React.ReactNode }) => children,
}));

// The account has to exist before the sign-in, and its uid has to equal the bid's `buyerId`, or
// the page wouldn't find the bid.
await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
await signInWithEmailAndPassword(auth, "mina@example.com", "secret");

/**
 * More than a day must remain, so that the deadline for the deposit can't pass during a test. The
 * cheapest lot leaves the most room below the maximum of 12,000.
 */
const [lot] = runningLots(Date.now())
  .filter(({ series, endsAtMs }) => series.source !== "mercari" && endsAtMs - Date.now() > DAY_MS)
  .sort((a, b) => a.priceJpy - b.priceJpy);

const bid = {
  buyerId: "mina",
  title: "Camera",
  lotId: lot?.id,
  source: lot?.series.source,
  url: `https://auctions.yahoo.co.jp/jp/auction/${lot?.id}`,
  currentPriceJpy: 4_900,
  bids: 3,
  maxBidJpy: 12_000,
  endsAtMs: lot?.endsAtMs,
  rate: 0.8,
  depositBdt: 2_000,
  depositOrderId: "deposit",
  status: "awaiting_deposit",
  history: [],
};
/**
 * `itemId` is the id of the bid request, which ties both orders to it.
 */
const order = { buyerId: "mina", itemId: "b", totalBdt: 2_000 };
const deposit = {
  ...order,
  kind: "deposit",
  status: "awaiting_bkash_confirmation",
  // As the back end stores it. Otherwise it changes the order, and the bid after it.
  openUntilMs: Number.MAX_SAFE_INTEGER,
};

/**
 * Later spreads win, so `changes` override the basic bid and `final` the basic order. The
 * deposit's order is set back to unpaid on each call, while the final order is written only when
 * given.
 */
const put = (changes: object = {}, final?: object) =>
  backend.store.write((batch) => {
    batch.set("v4BidRequests/b", { ...bid, ...changes });
    batch.set("v4Orders/deposit", deposit);
    if (final) batch.set("v4Orders/final", { ...order, kind: "proxy", ...final });
  });

/**
 * The route needs the `:id` part, since the page reads the id "b" from it.
 */
function open() {
  const routes = [{ path: "/rudezizuze/japan/:id", element: <ZemBidDetailPage /> }];
  const router = createMemoryRouter(routes, { initialEntries: ["/rudezizuze/japan/b"] });
  render(<RouterProvider router={router} />);
}

const press = async (name: string | RegExp) =>
  userEvent.click(await screen.findByRole("button", { name }));

// Keeps expected errors out of the test output. `restoreAllMocks` below brings the real function
// back, along with a replaced `fetch`.
beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
});
afterEach(() => {
  cleanup();
  vi.restoreAllMocks();
});

test("a customer pays the deposit from the wallet, raises the bid and gives it up", async () => {
  // Neither part covers the deposit alone, but 1,999 + 1 = 2,000 does. The last check expects the
  // same split, so a refund must return each part to where it came from.
  backend.store.write((batch) => batch.set("v4Wallets/mina", { balanceBdt: 1_999, liteBdt: 1 }));
  put();
  open();
  await press("Pay ৳2,000 from Zem Wallet (balance ৳2,000)");
  expect(await screen.findByText(/^Deposit received. Zemora will bid/)).toBeDefined();
  expect(
    await screen.findByText("Deposit paid from your Zem Wallet — Zemora will bid."),
  ).toBeDefined();

  const raise = screen.getByLabelText("Raise your max bid");
  // The step above a maximum of 12,000 is 500, which gives 12,500. The price of 4,900 asks for
  // less and doesn't matter here.
  expect(raise.getAttribute("placeholder")).toBe("At least ¥12,500");
  // Could mean 15 or 15,000, so it has to be refused instead of guessed.
  await userEvent.type(raise, "15.000");
  await press("Raise");
  expect((await screen.findByRole("alert")).textContent).toContain("in whole yen");
  // The refused text is still in the field and would otherwise be joined with the new one.
  await userEvent.clear(raise);
  await userEvent.type(raise, "¥15,000");
  await press("Raise");
  expect(await screen.findByText("Max bid raised to ¥15,000.")).toBeDefined();

  await press("Cancel bid");
  await press("Yes, cancel");
  expect(await screen.findByText(/^Your ৳2,000 deposit is in your Zem Wallet/)).toBeDefined();
  expect(backend.store.get("v4Wallets/mina")).toMatchObject({ balanceBdt: 1_999, liteBdt: 1 });
});

test("a deposit whose answer gets lost is paid once, and the customer reads that it is paid", async () => {
  backend.store.write((batch) => batch.set("v4Wallets/mina", { balanceBdt: 5_000, liteBdt: 0 }));
  put();
  open();
  const button = await screen.findByRole("button", { name: /^Pay ৳2,000 from Zem Wallet/ });
  // The real function is kept before it is replaced. Calling `globalThis.fetch` inside the
  // replacement would call the replacement again.
  const { fetch } = globalThis;
  let isLost = false;
  vi.spyOn(globalThis, "fetch").mockImplementation(async (...request) => {
    // The request goes through before the error is thrown, so the back end has handled the payment
    // and only its answer is lost.
    const answer = await fetch(...request);
    // Just the first answer to the payment is dropped. Later requests get theirs, so the page can
    // find out what happened.
    if (isLost || !String(request[0]).endsWith("payBidDepositFromWallet")) return answer;
    isLost = true;
    throw new TypeError("Failed to fetch");
  });
  await userEvent.click(button);
  expect(await screen.findByText(/^Deposit paid from your Zem Wallet/)).toBeDefined();
  // Shows that an answer really was dropped; without that, the test would prove nothing.
  expect(isLost).toBe(true);
  // One payment leaves 5,000 − 2,000 = 3,000. A second one would leave 1,000.
  expect(backend.store.get("v4Wallets/mina")).toMatchObject({ balanceBdt: 3_000 });
});

test.each([
  ["awaiting_bkash_confirmation", "Pay ৳2,000"],
  ["awaiting_shurjopay", "Your payment is pending."],
  ["processing", /^Payment received/],
  ["cancelled", "This order was cancelled."],
])("a winner whose bill is %s reads %s", async (status, text) => {
  const won = { status: "won", wonPriceJpy: 50_000, finalDueBdt: 2_000, finalOrderId: "final" };
  put(won, { status });
  open();
  expect(await screen.findByText("You won at ¥50,000!")).toBeDefined();
  expect(await screen.findByText(text)).toBeDefined();
  // The bill and the note on the kept deposit exclude each other, so one flag checks both.
  const isOver = status === "cancelled";
  expect(screen.queryByText(/deposit is kept/) !== null).toBe(isOver);
  expect(screen.queryByText(/delivered to Bangladesh/) === null).toBe(isOver);
});

test("who takes a deposit into the wallet reads when it can be spent", async () => {
  put({
    status: "lost",
    depositPaid: true,
    refundedTo: "wallet",
    heldUntilMs: Date.now() + 3_600_000,
  });
  open();
  await screen.findByText(/^You can use ৳2,000 of your Zem Money from /);
});

// The rows take each path through the sentence about the deposit: due, in the wallet, refunded
// another way, never paid.
test.each<[{ refundDue?: true; depositPaid?: true; refundedTo?: string }, string | RegExp]>([
  [{ refundDue: true, depositPaid: true }, /^Your ৳2,000 deposit will be refunded within 24 hours/],
  [{ depositPaid: true, refundedTo: "wallet" }, /^Your ৳2,000 deposit is in your Zem Wallet/],
  [{ depositPaid: true, refundedTo: "bKash" }, "Your deposit was refunded."],
  [{}, "No money was taken for this bid."],
])("with %o, the deposit of a lost bid is told of", async (fields, text) => {
  put({ status: "lost", ...fields });
  open();
  expect(await screen.findByText(text)).toBeDefined();
  const label = fields.refundDue ? "Not won — deposit comes back" : "Not won — deposit refunded";
  expect(screen.getByText(label)).toBeDefined();
  expect(screen.queryByLabelText("Raise your max bid")).toBeNull();
});

test("nobody is asked for a deposit that comes too late", async () => {
  // Without bidding among customers the deposit must come 15 minutes before the end, so with 14
  // minutes left the deadline passed a minute ago.
  put({ endsAtMs: Date.now() + 14 * MINUTE_MS });
  open();
  expect(await screen.findByText("It is too late for the deposit")).toBeDefined();
  expect(screen.queryByText("Pay ৳2,000")).toBeNull();
  // Money that was already sent can still be reported, even though no new payment is offered.
  await press("Have you sent money for it?");
  await userEvent.type(await screen.findByLabelText(/^Transaction ID/), "9LATE12345");
  await press("Find my money");
  expect(await screen.findByText(/9LATE12345/)).toBeDefined();
});

test("somebody else's bid is not found", async () => {
  put({ buyerId: "rafi" });
  open();
  expect(await screen.findByText("We couldn't find this bid request.")).toBeDefined();
});
