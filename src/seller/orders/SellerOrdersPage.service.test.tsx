/*
 * Runs the seller's order page against a test backend, as one long scenario in which each step
 * builds on the orders, tab and search left by the steps before. Orders are written straight to
 * the store while the page is open, and the test waits for them to show up. The helpers write an
 * order, mount the page and read its rows and tabs, so the order of the steps can't be changed
 * freely.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeAll, expect, test } from "vitest";
import { sellerPaths } from "../../base/paths";
import { HOUR_MS } from "../../lib/time";
import { auth } from "../../platform/handles";
import { SellerOrdersPage } from "./SellerOrdersPage";

// The account must exist before the sign-in, and its uid is the `sellerId` of the orders below.
beforeAll(async () => {
  await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });
  backend.store.write((batch) => batch.set("v4Users/tanvir", { isSellerApproved: true }));
  await signInWithEmailAndPassword(auth, "tanvir@example.com", "secret");
});
afterEach(cleanup);

/**
 * `more` is spread last, so it can replace a default such as `kind`. No payment time is set, so
 * the ship-by time is counted from `createdAt`.
 */
const order = (id: string, status: string, hoursAgo: number, more = {}) =>
  backend.store.write((batch) =>
    batch.set(`v4Orders/${id}`, {
      sellerId: "tanvir",
      buyerId: "mina",
      kind: "shop",
      status,
      quantity: 1,
      itemTitle: `Lamp ${id}`,
      totalBdt: 1_500,
      sellerPayoutBdt: 1_400,
      buyerName: "Mina Khan",
      buyerAddress: "Road 5, Dhanmondi, Dhaka",
      createdAt: Date.now() - hoursAgo * HOUR_MS,
      ...more,
    }),
  );

/**
 * The texts of the order links from top to bottom; the path filter leaves out other links of the
 * page.
 */
const rows = () =>
  screen
    .getAllByRole<HTMLAnchorElement>("link")
    .filter(({ pathname }) => pathname.startsWith(sellerPaths.order("")))
    .map(({ textContent }) => textContent);
const open = () =>
  render(
    <MemoryRouter initialEntries={[sellerPaths.orders]}>
      <SellerOrdersPage />
    </MemoryRouter>,
  );

/**
 * The name includes the count, so finding "To pack 2" also checks the number.
 */
const tab = (name: string) => screen.getByRole("tab", { name });

test("a seller's day begins with the oldest order to pack, and follows what happens", async () => {
  open();
  await screen.findByText("No orders yet");

  const cash = { paymentMethod: "cod" };
  order("unpaid01", "awaiting_bkash_confirmation", 1, cash);
  // With nothing to pack or ship, the first tab that isn't empty is the unpaid one.
  await screen.findByRole("tab", { name: "Waiting for payment 1", selected: true });
  expect(rows()[0]).toMatch(/Confirming by phone.*COD · collect ৳1,500.*Buyer details after/);

  order("newest01", "confirmed", 2);
  order("oldest01", "processing", 80);
  order("closed01", "cancelled", 5);
  // Waits until the three writes have arrived. The page is then mounted anew, because an open page
  // keeps the tab that it started with.
  await screen.findByRole("tab", { name: "All 4" });
  cleanup();
  open();
  await screen.findByText("1 order is past the ship-by time.");
  expect(tab("To pack 2").getAttribute("aria-selected")).toBe("true");
  expect(rows()).toEqual([
    expect.stringMatching(
      /^#OLDEST01Packing.*Late by .* — ship today.*Mina Khan · Dhanmondi, Dhaka/,
    ),
    expect.stringContaining("#NEWEST01"),
  ]);

  await userEvent.type(screen.getByRole("searchbox"), "#NEW");
  expect(rows()).toEqual([expect.stringContaining("#NEWEST01")]);
  expect(tab("To pack 2")).toBeDefined();
  // The search stays when the tab changes, so the cancelled order is filtered out and the match is
  // offered from elsewhere.
  await userEvent.click(tab("Cancelled 1"));
  expect(screen.getByText("Nothing here")).toBeDefined();
  await userEvent.click(screen.getByRole("button", { name: "Show 1 order found in other tabs" }));
  expect(rows()).toEqual([expect.stringContaining("#NEWEST01")]);
  // Typing adds to the text that is there: "#NEW" becomes "#NEWER", which no order has.
  await userEvent.type(screen.getByRole("searchbox"), "ER");
  expect(screen.getByText("No order has this number, item or buyer.")).toBeDefined();
  await userEvent.click(tab("Cancelled 1"));
  await userEvent.clear(screen.getByRole("searchbox"));
  expect(rows()).toEqual([expect.stringMatching(/Cancelled.*Buyer details after payment/)]);
  order("refused1", "refunded", 6, cash);
  await screen.findByText("Not delivered");

  order("lot00001_offer2", "confirmed", 1, { kind: "auction" });
  await userEvent.click(await screen.findByRole("tab", { name: "To pack 3" }));
  // The id "lot00001_offer2" doesn't contain "2lot0000", so this must match a displayed number.
  await userEvent.type(screen.getByRole("searchbox"), "#2lot0000");
  expect(rows()).toEqual([expect.stringContaining("#2LOT0000")]);
});
