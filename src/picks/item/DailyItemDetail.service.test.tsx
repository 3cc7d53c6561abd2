/*
 * Opens the item page in a memory router and uses it as a customer would, while the stored item,
 * the pretend Japanese shops and the clock change around it. `setItem` writes the one item which
 * the tests share, `open` shows it, and `press` clicks once a button is ready. The page combines
 * the stored record with what the seller's site says now, so several expected texts come from the
 * pretend shops and not from the record. Cart, session and clock outlive a test and are put back
 * after it.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { createMemoryRouter, RouterProvider } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { findLot } from "../../../backend/pretend-japan/lots/lot";
import { MINUTE_MS, SECOND_MS } from "../../lib/time";
import { auth } from "../../platform/handles";
import { japanCartLines, removeJapanCartItems } from "../japan-cart";
import { DailyItemDetail } from "./DailyItemDetail";

// Renders only the page's own content, so that queries by role or text can't meet anything of the
// surrounding frame.
vi.mock("../../frame/PageFrame", () => ({
  PageFrame: ({ children }: { children: React.ReactNode }) => children,
}));

await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });

const SHOES = "https://item.rakuten.co.jp/hashiru-shop/runner-24/";

/**
 * The stored price is 9,000 yen, while the pretend shop asks 9,800 for the same link. The first
 * test relies on that difference.
 */
const shoes = {
  name: "Running shoes",
  link: SHOES,
  marketplace: "Rakuten",
  category: "shoes",
  condition: "new",
  priceJPY: 9_000,
  weightKg: 0.8,
  images: ["/a.webp", "/b.webp"],
  status: "available",
  active: true,
  showOnWebsite: true,
  options: [
    { name: "Size", values: ["24.0 cm", "24.5 cm"] },
    { name: "Colour", values: ["Lilac"] },
  ],
};

/**
 * Each call writes the whole record from `shoes`, so nothing stays from an earlier call: after `{
 * status: "sold" }`, a call with other fields makes the item available again. Null deletes it.
 */
const setItem = (fields: object | null) =>
  backend.store.write((batch) =>
    fields
      ? batch.set("dailyItems/shoes", { ...shoes, ...fields })
      : batch.delete("dailyItems/shoes"),
  );

function open() {
  // Every other path renders "Elsewhere", which lets a test see that the page was left without
  // loading the real target.
  const routes = [
    { path: "/item/:id", element: <DailyItemDetail /> },
    { path: "*", element: "Elsewhere" },
  ];
  const router = createMemoryRouter(routes, { initialEntries: ["/item/shoes"] });
  render(<RouterProvider router={router} />);
  return router;
}

async function press(name: string | RegExp) {
  const button = await screen.findByRole("button", { name });
  // A click on a disabled button does nothing, so the test would go on as if it had been pressed.
  await waitFor(() => expect(button).toHaveProperty("disabled", false));
  await userEvent.click(button);
}

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  setItem({});
});
// The page is unmounted first, so that it doesn't react to the emptied cart and the ended session.
afterEach(async () => {
  cleanup();
  vi.useRealTimers();
  removeJapanCartItems(japanCartLines().map(({ key }) => key));
  await signOut(auth);
});

test("a customer chooses what the seller still has, and buys it", async () => {
  const router = open();
  expect(await screen.findByText("Available in Japan at ¥9,800")).toBeDefined();
  expect(screen.getByText(/^The seller changed the price \(¥9,000 → ¥9,800/)).toBeDefined();
  // Two sizes are offered, so one must be chosen. The only colour needs no click, yet it is part
  // of the cart line's note below.
  await press("Add to cart: Running shoes");
  expect(screen.getByRole("alert").textContent).toBe("Choose a size first.");
  expect(screen.getByRole("radio", { name: /^24.5 cm/ })).toHaveProperty("disabled", true);
  await userEvent.click(screen.getByRole("radio", { name: /^24.0 cm/ }));
  expect(screen.queryByRole("alert")).toBeNull();
  expect(screen.getByText(/^The seller doesn't show stock per colour/)).toBeDefined();

  await press("Increase quantity");
  await press("Add to cart: Running shoes");
  expect(await screen.findByRole("link", { name: "In cart — view" })).toBeDefined();
  expect(japanCartLines()).toMatchObject([
    { pickId: "shoes", quantity: 2, note: "Size: 24.0 cm · Colour: Lilac", priceJpy: 9_800 },
  ]);
  // The cart opens with the key of this line in `buy`, which tells it apart from other lines in
  // the cart.
  await press("Buy now: Running shoes");
  await screen.findByText("Elsewhere");
  const { pathname, search, hash } = router.state.location;
  expect(pathname + hash).toBe("/devivor/cart#japan");
  expect(new URLSearchParams(search).get("buy")).toBe(japanCartLines()[0]?.key);
});

test("the page follows what becomes of the item", async () => {
  open();
  await screen.findByText("Available in Japan at ¥9,800");
  setItem({ status: "sold" });
  expect(await screen.findByText("This item has been sold.")).toBeDefined();
  expect(screen.queryByRole("button", { name: /^Buy now/ })).toBeNull();
  // A sold item loses its full-screen view as well as its buy button.
  expect(screen.queryByRole("button", { name: "View full-screen" })).toBeNull();
  setItem({ category: "mobile", needsCustoms: true });
  expect(
    await screen.findByText("Zemora is finishing the delivery price for this item."),
  ).toBeDefined();
  await press(/what’s included$/);
  expect(screen.getByText("confirmed by Zemora")).toBeDefined();
  setItem(null);
  expect(await screen.findByText("Item not found")).toBeDefined();
});

test("nobody else buys what a seller keeps for somebody", async () => {
  // The pretend shop holds this lot for another buyer. Without options nothing has to be chosen
  // first, so the refusal can only come from the reservation.
  setItem({ link: "https://jp.mercari.com/item/m52970318846", options: [] });
  open();
  expect(await screen.findByText(/^Reserved for another buyer in Japan/)).toBeDefined();
  await press("Buy now: Running shoes");
  expect(
    await screen.findByText(
      "The seller in Japan has reserved this item for another buyer right now.",
    ),
  ).toBeDefined();
  // The button may be pressed, but the refused item must not reach the cart.
  expect(japanCartLines()).toEqual([]);
});

test("a price alert is kept, and begins by itself after signing in", async () => {
  const router = open();
  await press("Tell me if the price drops");
  await screen.findByText("Elsewhere");
  expect(router.state.location.pathname).toBe("/sign-in");
  // The sign-in page is a stub here, so the test goes back itself. The state has to travel along:
  // it is what makes the alert begin without a second press.
  const { returnTarget } = router.state.location.state;
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  await router.navigate(returnTarget.to, { state: returnTarget.state });
  expect(await screen.findByText("We will email you if the price drops.")).toBeDefined();
  await press("Price alert on — stop");
  expect(await screen.findByText("Price alert removed.")).toBeDefined();
});

/** The next auction of the field watch. Late bids extend an auction by some minutes. */
function nextAuction() {
  const running = "k1010000000";
  const present = findLot(running, Date.now())?.id;
  let now = Date.now();
  // Goes forward minute by minute until the field holds another lot, whose whole run then lies
  // ahead.
  while (findLot(running, now)?.id === present) now += MINUTE_MS;
  const { id = "", endsAtMs: planned = 0 } = findLot(running, now) ?? {};
  // The same lot is looked up twice: at its start it gives the planned end, and at that planned
  // end it gives the extended one.
  return { id, planned, end: findLot(id, planned)?.endsAtMs ?? 0 };
}

test("an auction is followed past its planned end, until it is really over", async () => {
  const { id, planned, end } = nextAuction();
  expect(end - planned).toBe(8 * MINUTE_MS);
  // Only `Date` is faked. Timers stay real, because the page's ticking and the `findBy` queries
  // need them to go on.
  vi.useFakeTimers({ toFake: ["Date"], now: planned - 2 * MINUTE_MS });
  setItem({ link: `https://auctions.yahoo.co.jp/jp/auction/${id}`, auctionEnded: false });

  open();
  const panel = within(await screen.findByRole("region", { name: "Live auction" }));
  expect(await panel.findByText("2m 00s")).toBeDefined();
  expect(panel.getByText(/^Ending soon/)).toBeDefined();

  // Two seconds after the planned end the countdown uses the new end: 8m 00s less 2s leaves 7m
  // 58s.
  vi.setSystemTime(planned + 2 * SECOND_MS);
  expect(await panel.findByText("7m 58s")).toBeDefined();
  expect(panel.getByRole("link", { name: "Bid with Zemora" })).toBeDefined();

  // One second after the extended end the price is final, and the link for bidding must be gone.
  vi.setSystemTime(end + SECOND_MS);
  expect(await panel.findByText("Final price")).toBeDefined();
  expect(panel.queryByRole("link", { name: "Bid with Zemora" })).toBeNull();
  expect(await screen.findByText("This auction has ended.")).toBeDefined();
});
