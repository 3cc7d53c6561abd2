/*
 * Runs the lot's page against a test back end, from the stored listing to the text that a visitor,
 * bidder or seller reads. A test usually signs in, stores a lot with `listLot`, opens its page,
 * and then works the dialog with `press` and `bid`. Rival bids and direct writes to the store
 * change the lot while the page is open, and the page has to follow without a reload. Accounts and
 * store are shared by all the tests, so each takes a new lot and signs out afterwards.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter, Route, Routes, useLocation } from "react-router";
import { afterAll, afterEach, beforeEach, expect, test, vi } from "vitest";
import { Visitor } from "../../../backend/access/visitor";
import { placeBid } from "../../../backend/operations/auction/place-bid";
import type { OperationContext } from "../../../backend/operations/handlers";
import { type Plain, Time } from "../../../backend/platform/values";
import { openLot } from "../../../backend/testing/auction";
import { DAY_MS, SECOND_MS } from "../../lib/time";
import { auth } from "../../platform/handles";
import { AuctionDetailPage } from "./AuctionDetailPage";

const { accounts, store } = backend;
// These are the accounts that `signIn` can use. Rafi needs none, because his bids go straight to
// the back end's `placeBid`.
for (const uid of ["mina", "tanvir"]) {
  await accounts.create({ uid, email: `${uid}@example.com`, password: "secret" });
}

/** Each test uses its own lot. */
let lots = 0;
const listLot = (fields: Plain = {}) => {
  const id = `lot-${++lots}`;
  store.write((batch) => batch.set(`v4AuctionListings/${id}`, openLot(fields)));
  return id;
};

/**
 * Counts from the real clock, because `rivalBids` passes the real time to the back end as well.
 */
const inMs = (ms: number) => new Time(Date.now() + ms);

const rafi = {
  uid: "rafi",
  name: "Rafi",
  email: "rafi@example.com",
  emailVerified: true,
  signedInAt: 0,
};

/** Another member places a bid. */
const rivalBids = (listingId: string, maxBidBdt: number) =>
  placeBid({ listingId, maxBidBdt }, {
    caller: new Visitor(rafi, store.get),
    store,
    now: Date.now(),
  } as OperationContext);

/**
 * Catches every route other than the lot's page and prints the address, so that a test can read
 * where a link led, including the query.
 */
const Elsewhere = () => {
  const { pathname, search } = useLocation();
  return <p data-testid="address">{pathname + search}</p>;
};

function open(lotId: string) {
  render(
    <MemoryRouter initialEntries={[`/rudezizuze/items/${lotId}`]}>
      <Routes>
        <Route path="/rudezizuze/items/:lotId" element={<AuctionDetailPage />} />
        <Route path="*" element={<Elsewhere />} />
      </Routes>
    </MemoryRouter>,
  );
  // Resolves once a main heading appears. A missing lot has one too, so this also works for the
  // "could not be found" page.
  return screen.findByRole("heading", { level: 1 });
}

const signIn = (uid = "mina") => signInWithEmailAndPassword(auth, `${uid}@example.com`, "secret");

/** Phones show the button twice: also in a bar at the bottom. */
const press = async (name: string) => {
  const [button] = await screen.findAllByRole("button", { name });
  // A click on a disabled button does nothing, and the test would only fail later, at some text
  // that never appears.
  await waitFor(() => expect(button).toHaveProperty("disabled", false));
  await userEvent.click(button as HTMLElement);
};

/**
 * Goes only as far as the review step; the test itself must then press "Confirm bid" or "Confirm
 * purchase". An amount that is too low stays in the form with an error, so `bid` can be called
 * again in the same dialog.
 */
async function bid(amount: string) {
  const dialog = within(await screen.findByRole("dialog"));
  const field = await dialog.findByLabelText("Your maximum bid");
  // The field may already hold a suggestion such as "2001", and typing would add to it.
  await userEvent.clear(field);
  await userEvent.type(field, amount);
  await userEvent.click(dialog.getByRole("button", { name: "Review bid" }));
}

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // These replacements only switch `open`, which decides whether role queries see the dialog's
  // content. They must be `function`s, since an arrow function would not get the dialog as `this`.
  HTMLDialogElement.prototype.showModal = function () {
    this.open = true;
  };
  HTMLDialogElement.prototype.close = function () {
    this.open = false;
  };
});
afterEach(async () => {
  // Unmounts first, so that the page doesn't react to the sign-out. The next test then starts as a
  // visitor.
  cleanup();
  await signOut(auth);
});

/** Ignores the errors of reads that are still running when the back end stops. */
afterAll(() => {
  vi.spyOn(console, "warn").mockImplementation(() => {});
});

test("a lot that never got an end counts nothing down", async () => {
  await open(listLot({ closesAt: null }));
  expect(screen.getAllByRole("link", { name: "Sign in to bid" })).not.toHaveLength(0);
  // `isOpenForBidding` treats an end of 0 as no end, but `lotTimeLeft` would count from it: an end
  // of 0 at 5,000 ms reads "-5s".
  expect(document.body.textContent).not.toMatch(/Time left|-\d+s/);
});

test("a visitor is asked to sign in, and comes back to the lot", async () => {
  const id = listLot();
  await open(id);
  expect(document.title).toBe("Film camera — Zem Auction — Zemora");
  const [link] = await screen.findAllByRole("link", { name: "Sign in to bid" });
  await userEvent.click(link as HTMLElement);
  // The lot's path is encoded as a whole, so its slashes become %2F and it stays a single
  // parameter value.
  expect((await screen.findByTestId("address")).textContent).toBe(
    `/sign-in?returnTo=${encodeURIComponent(`/rudezizuze/items/${id}`)}`,
  );
});

test("a missing lot leads to those that are open", async () => {
  expect((await open("gone")).textContent).toBe("This lot could not be found");
  expect(screen.getByRole("link", { name: "Browse Zem Auction" })).toBeDefined();
});

test("an affiliate reads what a lot brings for as long as it can be bought", async () => {
  store.write((batch) => batch.set("affiliates/mina", { status: "approved", code: "MINA" }));
  await signIn();
  const id = listLot();
  await open(id);
  await screen.findByText(/^No commission on this item/);
  // Changes the stored lot under the open page, so the text has to vanish through the page's live
  // data.
  store.write((batch) => batch.update(`v4AuctionListings/${id}`, { status: "sold" }));
  await waitFor(() => expect(screen.queryByText(/^No commission on this item/)).toBeNull());
});

test("two bidders fight, and the page always says who leads", async () => {
  await signIn();
  // With 50 seconds left, the first bid counts as late and sets off the extension that is checked
  // below.
  const id = listLot({ autoExtend: true, closesAt: inMs(50 * SECOND_MS) });
  await open(id);
  await press("Bid");
  await bid("999");
  await screen.findByText("Enter at least ৳1,000.");
  // The thousands separator is accepted. The maximum of 2,000 stays hidden, and the price opens at
  // 1,000.
  await bid("2,000");
  await press("Confirm bid");
  await screen.findByText(/^You are the highest bidder at ৳1,000/);
  await screen.findByText(/Your maximum: ৳2,000 \(only you can see it\)/);
  await screen.findByText("Late bids have added 5 minutes.");

  // Mina's maximum answers by itself with 50 more than the rival's: 1,500 + 50 = 1,550. The
  // history counts her first bid, the rival's bid and this automatic one, hence 3.
  rivalBids(id, 1_500);
  await screen.findByText("3 bids");
  expect(screen.getAllByText("৳1,550").length).toBeGreaterThan(0);
  // The first answer was about an earlier price.
  expect(screen.queryByText(/^You are the highest bidder at/)).toBeNull();

  await press("Raise your maximum bid");
  // The suggestion is the lowest raise, her own maximum plus 1.
  expect(await screen.findByLabelText("Your maximum bid")).toHaveProperty("value", "2001");
  // Arrives while the dialog is open. The price becomes 2,000 + 50 = 2,050, so the next bid must
  // be at least 2,100 and the suggested 2001 is no longer enough.
  rivalBids(id, 3_000);
  await screen.findByText("You have been outbid. Your maximum was ৳2,000.");
  await bid("2001");
  await screen.findByText("Enter at least ৳2,100.");
  // Still under the rival's 3,000, so the price only rises to 2,500 + 50 = 2,550 and Mina stays
  // behind.
  await bid("2500");
  await press("Confirm bid");
  await screen.findByText(/another bidder's maximum is higher. The price is now ৳2,550/);

  const history = within(await screen.findByRole("region", { name: /^Bid history/ }));
  expect(history.getAllByText("You").length).toBeGreaterThan(0);
  expect(history.getAllByText("Bidder r***i").length).toBeGreaterThan(0);
});

test("a maximum above the buy-it-now price buys the lot at that price", async () => {
  await signIn();
  const id = listLot({ buyNowPriceBdt: 20_000 });
  await open(id);
  await press("Bid");
  // 25,000 is above the buy-it-now price, so the review turns into a purchase for 20,000, with a
  // different button to confirm.
  await bid("25000");
  const dialog = within(screen.getByRole("dialog"));
  expect(dialog.getByText("You buy it now for")).toBeDefined();
  expect(dialog.getByText("৳20,000")).toBeDefined();
  await press("Confirm purchase");
  await screen.findByText(/^You bought this lot at the buy-it-now price of ৳20,000/);
  await screen.findByText("Sold at the buy-it-now price.");
  const link = await screen.findByRole("link", { name: "You won — complete your purchase" });
  expect(link.getAttribute("href")).toBe(`/account/bids/${id}`);
});

test("whoever confirms a purchase too late reads that another bidder got the lot", async () => {
  await signIn();
  const id = listLot({ buyNowPriceBdt: 20_000 });
  await open(id);
  await press("Buy it now for ৳20,000");
  await screen.findByRole("button", { name: "Confirm purchase" });
  // A maximum equal to the buy-it-now price is enough to buy the lot. Mina's dialog is still
  // waiting for her confirmation, and has to withdraw the button by itself.
  rivalBids(id, 20_000);
  await screen.findByText("Another bidder got it. You have nothing to pay.");
  expect(screen.queryByRole("button", { name: "Confirm purchase" })).toBeNull();
});

test("a bid whose answer was lost is seen to have arrived", async () => {
  await signIn();
  await open(listLot());
  await press("Bid");
  await bid("2000");
  // Keeps the real `fetch` before it is replaced; the replacement would otherwise call itself
  // without end.
  const send = globalThis.fetch;
  vi.spyOn(globalThis, "fetch").mockImplementation(async (address, options) => {
    // Sends the request first, so the back end does store the bid. Only the answer is lost, with
    // the kind of error that `fetch` gives when the network fails.
    const answer = await send(address, options);
    if (String(address).includes("placeV4AuctionBid")) throw new TypeError("Failed to fetch");
    return answer;
  });
  await press("Confirm bid");
  await screen.findByText("Your bid has arrived: your maximum is ৳2,000.");
  expect(screen.queryByText(/Could not place your bid/)).toBeNull();
});

test("a refused bid says why, and can be changed", async () => {
  await signIn();
  await open(listLot({ sellerId: "shila" }));
  await press("Bid");
  await bid("1200");
  // Written after the review step, so the refusal comes from the back end on confirming. The id
  // joins seller and bidder, and the separate seller "shila" keeps the block away from the other
  // tests' lots.
  store.write((batch) => batch.set("v4AuctionBlocks/shila__mina", { sellerId: "shila" }));
  await press("Confirm bid");
  await screen.findByText("The seller does not accept bids from your account.");
  expect(screen.getByLabelText("Your maximum bid")).toHaveProperty("value", "1200");
});

test("the seller reads the reserve, and can't bid", async () => {
  await signIn("tanvir");
  const id = listLot({ hasReserve: true });
  // The listing only says that there is a reserve; the amount is stored in a separate document.
  // The lot needs no `sellerId` here, because `openLot` makes Tanvir the seller by default.
  store.write((batch) =>
    batch.set(`v4AuctionReserves/${id}`, { sellerId: "tanvir", reservePriceBdt: 5_000 }),
  );
  await open(id);
  await screen.findByText("This is your own listing, so you can't bid on it.");
  await screen.findByText("৳5,000 (not met yet)");
  expect(screen.queryByRole("button", { name: "Ask the seller a question" })).toBeNull();
});

test.each([
  [{ status: "sold" }, "Ended — sold", "This auction has ended — sold."],
  [
    { status: "cancelled", cancelledBy: "admin" },
    "Cancelled",
    "This auction was cancelled by Zemora. Any bids on it are void.",
  ],
  [
    { status: "expired_unsold", endedReason: "reserve_not_met" },
    "Ended — reserve not met",
    "This auction ended below the reserve price, so the lot was not sold.",
  ],
  [{ status: "expired_unsold" }, "Ended — no bids", "This auction ended with no bids."],
])("a lot that is %j takes no bids", async (fields, status, text) => {
  // A visitor would see a sign-in link in place of the button, so the missing "Bid" button proves
  // something only for a member.
  await signIn();
  await open(listLot(fields));
  await screen.findByText(status);
  await screen.findByText(text);
  expect(screen.queryByRole("button", { name: "Bid" })).toBeNull();
});

test("whoever gets the lot after an unpaid win is led to the own order", async () => {
  await signIn();
  const won = { status: "sold", currentBidderId: "mina", bidCount: 2, finalPriceBdt: 1_500 };
  // One bidder was passed over, so Mina's order is the second offer, and its id ends in `_offer2`
  // where a first winner's is just the lot's id.
  const id = listLot({ ...won, passedOverBidderIds: ["rafi"], closesAt: inMs(-DAY_MS) });
  await open(id);
  await screen.findByText("Winning price");
  const link = await screen.findByRole("link", { name: "You won — complete your purchase" });
  expect(link.getAttribute("href")).toBe(`/account/bids/${id}_offer2`);
});
