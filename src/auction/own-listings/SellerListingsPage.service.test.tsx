/*
 * Runs the seller's page against the test backend, with real clicks and a signed-in seller. Before
 * each test six lots are written, covering draft, open, expired and sold, and the tests then check
 * both what a row offers and what ends up in the store. The first wait for "Showing 6 of 6
 * listings" matters in each test, since rows can't be queried before the lots have loaded.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { Time } from "../../../backend/platform/values";
import { HOUR_MS } from "../../lib/time";
import { auth } from "../../platform/handles";
import { SellerListingsPage } from "./SellerListingsPage";

// The account has to exist before the sign-in on the next line. Both run once, and the session is
// shared by all the tests here.
await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });
await signInWithEmailAndPassword(auth, "tanvir@example.com", "secret");

/**
 * Merges into the stored document, so a test can change a few fields of a lot and keep the others.
 */
const set = (path: string, data: object) =>
  backend.store.write((batch) => batch.set(path, { ...backend.store.get(path), ...data }));

/**
 * Two drafts differ on purpose: pen has a category and a price, hat has neither. Of the open lots,
 * mug has a leading bidder and bag has no bids. The sold lot, fan, is written without an order.
 */
const LOTS = {
  pen: { status: "draft", category: "Fashion", startingBidBdt: 100 },
  hat: { status: "draft" },
  mug: { status: "open", bidCount: 2, currentBidderId: "mina", currentBidBdt: 1_500 },
  bag: { status: "open" },
  cap: { status: "expired_unsold", endedReason: "reserve_not_met" },
  fan: { status: "sold", currentBidderId: "mina", finalPriceBdt: 700 },
};

// Writes the starting values again, so that a lot sold or cancelled by one test has its listed
// status back for the next.
beforeEach(() => {
  set("v4Users/tanvir", { email: "tanvir@example.com", isSellerApproved: true });
  for (const [id, lot] of Object.entries(LOTS)) {
    const closesAt = new Time(Date.now() + HOUR_MS);
    // Defaults for what LOTS leaves out. The lot is spread last below, so mug's bidCount of 2
    // replaces this 0.
    const fields = { title: id, category: "", startingBidBdt: 0, currentBidBdt: 0, bidCount: 0 };
    const times = { closesAt, createdAt: new Time(Date.now()) };
    set(`v4AuctionListings/${id}`, { sellerId: "tanvir", ...fields, ...times, ...lot });
  }
});
afterEach(cleanup);

const open = (address = "/account/selling") =>
  render(
    <MemoryRouter initialEntries={[address]}>
      <SellerListingsPage />
    </MemoryRouter>,
  );
/**
 * The title and the id of a lot are the same text here, and a row shows both. The selector picks
 * the title, as getByText fails on two matches.
 */
const row = (title: string) =>
  within(screen.getByText(title, { selector: ".font-semibold" }).closest("tr") as HTMLElement);
/**
 * Reads the store directly, so a test can tell a real change from one that is merely displayed.
 */
const statusOf = (id: string) => backend.store.get(`v4AuctionListings/${id}`)?.status;

test("each lot offers what its status allows", async () => {
  open();
  expect(await screen.findByText("Showing 6 of 6 listings")).toBeDefined();
  const actions = (title: string) =>
    [...row(title).queryAllByRole("button"), ...row(title).queryAllByRole("link")].map(
      ({ textContent }) => textContent,
    );
  expect(actions("mug")).toEqual(["Accept ৳1,500 & close", "View"]);
  expect(actions("bag")).toEqual(["Cancel listing", "View"]);
  expect(actions("cap")).toEqual(["Relist"]);
  expect(row("cap").getByText("Ended below reserve")).toBeDefined();
  expect(row("hat").getByText(/^To finish or change a draft/)).toBeDefined();
  expect(await row("fan").findByRole("button", { name: /^Finish this sale/ })).toBeDefined();
  // The capitals and the spaces around the word must not matter: the one title that matches is
  // "pen".
  await userEvent.type(screen.getByRole("searchbox"), " PEN ");
  expect(screen.getByText("Showing 1 of 6 listings")).toBeDefined();
  await userEvent.click(screen.getByRole("button", { name: "Reset" }));

  // Two pages in one document would make the text queries ambiguous, and afterEach has not run yet
  // at this point.
  cleanup();
  open("/account/selling?status=draft");
  expect(await screen.findByText("Showing 2 of 6 listings")).toBeDefined();
});

test("a draft is submitted once somebody could bid on it", async () => {
  open();
  await screen.findByText("Showing 6 of 6 listings");
  // hat is refused for its missing category and price, and the reason appears in its own row; pen
  // has both and moves on to review.
  await userEvent.click(row("hat").getByRole("button", { name: "Submit for Review" }));
  expect((await row("hat").findByRole("alert")).textContent).toMatch(/no category/);
  await userEvent.click(row("pen").getByRole("button", { name: "Submit for Review" }));
  expect(await row("pen").findByText("Pending review")).toBeDefined();
});

test("a lot is taken back unless a bid has just come", async () => {
  open();
  await screen.findByText("Showing 6 of 6 listings");
  await userEvent.click(row("bag").getByRole("button", { name: "Cancel listing" }));
  // A bid arrives after the seller has pressed cancel on bag. The row must follow the new data and
  // offer to accept ৳100 instead.
  set("v4AuctionListings/bag", { bidCount: 1, currentBidderId: "mina", currentBidBdt: 100 });
  expect(await row("bag").findByRole("button", { name: /^Accept ৳100/ })).toBeDefined();
  await userEvent.click(row("pen").getByRole("button", { name: "Cancel listing" }));
  await userEvent.type(row("pen").getByRole("textbox"), "Broken");
  await userEvent.click(row("pen").getByRole("button", { name: "Confirm cancel" }));
  expect(await row("pen").findByRole("link", { name: "Relist" })).toBeDefined();
  // The store is read outside the page, so the reason is polled for rather than expected the
  // moment the row changes.
  await waitFor(() =>
    expect(backend.store.get("v4AuctionListings/pen")?.cancelReason).toBe("Broken"),
  );
});

test("the seller sells to whoever leads, but not by a second tap", async () => {
  open();
  await screen.findByText("Showing 6 of 6 listings");
  // A double click must not count as accepting and confirming, so the lot has to be open still.
  // The sale needs a separate press on the "Yes, sell for" button.
  await userEvent.dblClick(row("mug").getByRole("button", { name: /^Accept/ }));
  expect(statusOf("mug")).toBe("open");
  await userEvent.click(row("mug").getByRole("button", { name: /^Accept/ }));
  await userEvent.click(row("mug").getByRole("button", { name: /^Yes, sell for/ }));
  expect(await row("mug").findByText("Sold")).toBeDefined();
  expect(statusOf("mug")).toBe("sold");
  // The order has the same id as the lot, and its buyer is the member who was leading.
  expect(backend.store.get("v4Orders/mug")?.buyerId).toBe("mina");
});
