/*
 * Runs the lot page against the Firebase back end of the tests, with real sign-in and live
 * documents. Each test writes its documents first, then opens the page at the lot's address and
 * waits for the text a customer would read. One table covers the states of a lot for a visitor
 * without an account, and a second test follows a customer's own bid as it changes.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { createMemoryRouter, RouterProvider } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { HOUR_MS, MINUTE_MS } from "../../lib/time";
import { auth } from "../../platform/handles";
import { ZemBidLotPage } from "./ZemBidLotPage";

// Passes the children straight through, so the tests render the page's content without the site's
// frame.
vi.mock("../../frame/PageFrame", () => ({
  PageFrame: ({ children }: { children: React.ReactNode }) => children,
}));

const now = Date.now();

/**
 * A live lot that closes half an hour before it ends in Japan. Tests override single fields, and
 * the times are relative to now so that it is open on every run.
 */
const lot = {
  source: "mercari",
  lotId: "m1",
  url: "https://jp.mercari.com/item/m1",
  title: "Watch",
  status: "live",
  endsAtMs: now + 2 * HOUR_MS,
  closeAtMs: now + 1.5 * HOUR_MS,
  zemPriceJpy: 9_000,
  minNextJpy: 9_250,
  bidders: 2,
  leaderMask: "R***i",
};

/**
 * The lot is stored before the page renders, and its document id has to be the key at the end of
 * the address.
 */
function open(changes: object) {
  backend.store.write((batch) => batch.set("zemBidLots/k", { ...lot, ...changes }));
  const routes = [{ path: "/rudezizuze/japan/lot/:key", element: <ZemBidLotPage /> }];
  const initialEntries = ["/rudezizuze/japan/lot/k"];
  render(<RouterProvider router={createMemoryRouter(routes, { initialEntries })} />);
}

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
});
// The page is unmounted before signing out, so it doesn't react to the change of user. Signing out
// keeps one test's customer from reaching the next.
afterEach(async () => {
  cleanup();
  await signOut(auth);
});

test.each<[string, object, string | RegExp]>([
  ["live", {}, "Zemora bidding closes in"],
  ["past its time", { closeAtMs: now - MINUTE_MS }, /^Zemora bidding has closed/],
  ["closed", { status: "closed" }, /^Zemora bidding has closed — the top bidder/],
  ["closed without a bid", { status: "closed", bidders: 0 }, /^Zemora bidding has closed\. Nobody/],
  [
    "won",
    { status: "ended", result: "won", winnerMask: "R***i" },
    "Zemora won this lot for R***i.",
  ],
  ["not won", { status: "ended", result: "not_won" }, "This lot has ended."],
  ["taken off", { status: "hidden" }, "This lot is not on Zem Bid"],
])("a lot that is %s says so", async (_state, changes, text) => {
  open(changes);
  expect(await screen.findByText(text)).toBeDefined();
  // The text can appear while the session or the bids still load, when there is no button yet, so
  // the check is repeated until it holds. Only the row named "live" expects the button; renaming
  // that row breaks the test.
  await waitFor(() => {
    const place = screen.queryByRole("link", { name: "Place a bid" });
    expect(place !== null).toBe(_state === "live");
  });
});

test("a customer sees their own bid in place of the button, and who leads as it changes", async () => {
  await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  // The source and lot id must equal those of the lot above, and the buyer the account's uid, or
  // the panel wouldn't take this for the visitor's own bid.
  const bid = { buyerId: "mina", lotId: "m1", source: "mercari", maxBidJpy: 12_000 };
  backend.store.write((batch) =>
    batch.set("v4BidRequests/b", {
      ...bid,
      status: "active",
      depositPaid: true,
      liveLeading: true,
    }),
  );
  open({});
  expect(await screen.findByText("You are leading")).toBeDefined();
  expect(screen.queryByRole("link", { name: "Place a bid" })).toBeNull();
  // Changes the bid while the page is open, without rendering again, to show that the panel
  // listens to it.
  backend.store.write((batch) => batch.update("v4BidRequests/b", { liveLeading: false }));
  expect(await screen.findByText("Not leading — raise your max")).toBeDefined();
});
