/*
 * Checks the access rules of auctions along the life of a lot: drafting, submitting, approval,
 * cancelling and the offer to the next bidder. One stored lot per stage is the starting point, and
 * helpers copy it and replace fields to get the record after a write. The long table covers
 * writes, and two tests at the end cover single reads and lists. Some writes touch a lot and an
 * order together, because the rule for the lot also looks at the order.
 */
import { expect, test } from "vitest";
import { toAuctionListing } from "../../src/auction/auction-listing";
import { auctionOrderInput } from "../../src/auction/auction-order";
import { auctionClosesAt } from "../../src/auction/auction-schedule";
import { HOUR_MS } from "../../src/lib/time";
import { newOrderFields } from "../../src/order/new-order";
import type { Caller } from "../caller";
import { type Plain, Time } from "../platform/values";
import { accessTo, PEOPLE, PEOPLE_RECORDS } from "../testing/access";

/**
 * A caller of `null` is somebody who isn't signed in.
 */
const { visitor = null, self: mina = null, other: rafi = null } = PEOPLE;
const { seller = null, manager = null, owner = null } = PEOPLE;

const now = new Time(Date.now());

/**
 * A lot that the rules accept as new: the current bid equals the starting bid, and there is no
 * bidder and no bid. The closing time only has to be a time at this stage, as approval sets the
 * real one.
 */
const draft: Plain = {
  status: "draft",
  sellerId: "seller",
  title: "Lamp",
  category: "Home & Interior",
  startingBidBdt: 900,
  currentBidBdt: 900,
  currentBidderId: null,
  bidCount: 0,
  durationDays: 3,
  endHourBst: 21,
  closesAt: now,
  createdAt: now,
  updatedAt: now,
};
/**
 * Each stage builds on an earlier one, so `sold` still has mina as its highest bidder, now at 950.
 */
const waiting = { ...draft, status: "pending_review" };
const open = { ...draft, status: "open", closesAt: new Time(Date.now() + HOUR_MS) };
const bidOn = { ...open, currentBidderId: "mina", bidCount: 1 };
const sold = { ...bidOn, status: "sold", finalPriceBdt: 950, currentBidBdt: 950 };

/** Half a Taka can't be charged, so bidding on such a lot would never end. */
const HALF = { startingBidBdt: 900.5, currentBidBdt: 900.5 };

/**
 * The keys become the ids of the stored lots, and `lot` looks records up by the same keys.
 */
const LOTS: Record<string, Plain> = { draft, waiting, open, bidOn, sold };

/**
 * The order `kettle` has no lot of that name, which lets a case try to create a lot whose id is
 * already taken by an order. `of-mina` belongs to somebody who may draft lots but not submit them.
 */
const { mayRead, mayWrite, mayList } = accessTo({
  ...PEOPLE_RECORDS,
  ...Object.fromEntries(
    Object.entries(LOTS).map(([name, lot]) => [`v4AuctionListings/${name}`, lot]),
  ),
  "v4AuctionListings/of-mina": { ...draft, sellerId: "mina" },
  "v4AuctionMaxBids/open__mina": { bidderId: "mina", maxBidBdt: 9_000 },
  "v4AuctionReserves/open": { sellerId: "seller", reservePriceBdt: 5_000 },
  "v4Orders/sold": {
    kind: "auction",
    itemId: "sold",
    buyerId: "mina",
    sellerId: "seller",
    status: "awaiting_bkash_confirmation",
  },
  "v4Orders/kettle": { kind: "shop", itemId: "kettle", buyerId: "mina", status: "delivered" },
});

/**
 * Gives the full lot after an update. An id that isn't in `LOTS` would yield only the changes.
 */
const lot = (id: string, changes: Plain): Record<string, Plain> => ({
  [`v4AuctionListings/${id}`]: { ...LOTS[id], ...changes, updatedAt: now },
});

/**
 * Adds the manager's signature. The case "with their name" uses plain `lot` instead and is refused
 * for lacking it.
 */
const review = (id: string, changes: Plain): Record<string, Plain> =>
  lot(id, { reviewedBy: "manager", reviewedAt: now, ...changes });

/**
 * The id can be chosen because it matters: a lot's orders take their ids from the lot, so `kettle`
 * and `bidOn_offer2` must both be refused.
 */
const newLot = (changes: Plain, id = "new"): Record<string, Plain> => ({
  [`v4AuctionListings/${id}`]: { ...draft, ...changes },
});

/**
 * Leaves out `cancelledBy`, so each case has to say in whose name it cancels.
 */
const cancelled = { status: "cancelled", cancelReason: "Broken", cancelledAt: now };
/**
 * Uses the 3 days and the hour 21 of `draft`. Approval works out the closing time from those
 * stored values, so other numbers here would be refused.
 */
const inThreeDays = new Time(auctionClosesAt(Date.now(), 3, 21));

/**
 * Meets every condition for a new request: an id, the current time and a text of 14 characters,
 * where 5 are the least.
 */
const askSeller = { id: "k3x", text: "Show the back.", at: now };

/**
 * The whole write that passes a sold lot on. Mina, who didn't pay her 950, joins the bidders
 * passed over, rafi takes the lot at 920, and his order is created as `sold_offer2`. `changes`
 * alters only the lot and `order` only the new order, so a case can make the two disagree.
 */
const offer = (changes: Plain = {}, order: Plain = {}): Record<string, Plain> => ({
  ...lot("sold", {
    currentBidderId: "rafi",
    currentBidBdt: 920,
    finalPriceBdt: 920,
    passedOverBidderIds: ["mina"],
    ...changes,
  }),
  "v4Orders/sold": {
    kind: "auction",
    itemId: "sold",
    buyerId: "mina",
    sellerId: "seller",
    status: "cancelled",
    cancelReason: "payment_overdue",
  },
  "v4Orders/sold_offer2": {
    ...newOrderFields(
      auctionOrderInput(toAuctionListing("sold", sold), { bidderId: "rafi", amountBdt: 920 }),
      ...(["sold_offer2", null, Date.now()] as const),
    ),
    secondChanceOf: "sold",
    createdAt: now,
    updatedAt: now,
    ...order,
  },
});

// Where a lot is passed on, its own rule compares just the buyer and the total of the order. The
// cases with a higher payout or a forged payment therefore depend on the rules for orders.
test.each<[string, Caller, Record<string, Plain | null>, boolean]>([
  ["anybody drafts a lot", mina, newLot({ sellerId: "mina" }), true],
  ["not in another's name", mina, newLot({}), false],
  ["who may sell submits one", seller, newLot({ status: "pending_review" }), true],
  ["others don't", mina, newLot({ sellerId: "mina", status: "pending_review" }), false],
  [
    "nor by a draft",
    mina,
    { "v4AuctionListings/of-mina": { ...waiting, sellerId: "mina" } },
    false,
  ],
  ["a draft is submitted", seller, lot("draft", { status: "pending_review" }), true],
  ["nobody opens the own lot", seller, newLot({ status: "open" }), false],
  ["nor a waiting one", seller, lot("waiting", { status: "open", closesAt: inThreeDays }), false],
  ["no lot begins with bids", seller, newLot({ bidCount: 9 }), false],
  ["nor at another price", seller, newLot({ currentBidBdt: 1 }), false],
  [
    "nor without a price",
    seller,
    newLot({ ...waiting, startingBidBdt: 0, currentBidBdt: 0 }),
    false,
  ],
  ["nor for a part of a Taka", seller, newLot({ ...waiting, ...HALF }), false],
  ["nor comes back for ever", seller, newLot({ autoRelistTimes: 1e9 }), false],
  ["nor in the place of somebody's order", seller, newLot({}, "kettle"), false],
  ["nor of a lot's next offer", seller, newLot({}, "bidOn_offer2"), false],
  ["nor with forged shipping", seller, newLot({ shipping: { fromDistrict: "Paris" } }), false],

  ["a seller takes a lot back", seller, lot("open", { ...cancelled, cancelledBy: "seller" }), true],
  ["not after a bid", seller, lot("bidOn", { ...cancelled, cancelledBy: "seller" }), false],
  ["not as Zemora", seller, lot("open", { ...cancelled, cancelledBy: "admin" }), false],
  ["staff cancel any open lot", owner, lot("bidOn", { ...cancelled, cancelledBy: "admin" }), true],
  ["but none that is sold", owner, lot("sold", { ...cancelled, cancelledBy: "admin" }), false],
  ["the price is nobody's to write", seller, lot("open", { currentBidBdt: 99_000 }), false],

  ["staff approve", manager, review("waiting", { status: "open", closesAt: inThreeDays }), true],
  ["with their name", manager, lot("waiting", { status: "open", closesAt: inThreeDays }), false],
  ["with the lot's own days", manager, review("waiting", { status: "open", closesAt: now }), false],
  ["not a draft", manager, review("draft", { status: "open", closesAt: inThreeDays }), false],
  [
    "staff send back",
    manager,
    review("waiting", { status: "draft", moderation: { askSeller } }),
    true,
  ],
  [
    "but no open lot",
    manager,
    review("open", { status: "draft", moderation: { askSeller } }),
    false,
  ],

  ["staff pass a lot on", manager, offer(), true],
  ["not without its order", manager, lot("sold", offer()["v4AuctionListings/sold"] ?? {}), false],
  ["nor to another than ordered", manager, offer({}, { buyerId: "shila" }), false],
  ["nor at another price", manager, offer({}, { totalBdt: 1 }), false],
  ["nor with more for its seller", manager, offer({}, { sellerPayoutBdt: 90_000 }), false],
  ["nor as paid", manager, offer({}, { payments: [{ amountBdt: 920 }] }), false],
  ["nobody else does", seller, offer(), false],
])("%s", (_what, caller, write, allowed) => {
  expect(mayWrite(caller, write)).toBe(allowed);
});

test("only the bidder can read their maximum, and only the seller their reserve", () => {
  // Asks all six callers, so an expected list of one name also proves that staff and the owner are
  // refused.
  const readers = (path: string) =>
    Object.entries({ visitor, mina, rafi, seller, manager, owner })
      .filter(([, caller]) => mayRead(caller, path))
      .map(([name]) => name);
  expect(readers("v4AuctionMaxBids/open__mina")).toEqual(["mina"]);
  expect(readers("v4AuctionReserves/open")).toEqual(["seller"]);
});

test("a storefront lists open and sold lots but no drafts", () => {
  // A list is judged by its filters. The seller's drafts match this filter, so a visitor must also
  // narrow the status, while the seller may leave it out.
  const ofSeller = ["sellerId", "==", "seller"] as const;
  const listed = (...statuses: string[]) =>
    mayList(visitor, "v4AuctionListings", [...ofSeller], ["status", "in", statuses]);
  expect(listed("open", "sold")).toBe(true);
  // One closed status among the requested ones is enough to refuse the whole list.
  expect(listed("open", "draft")).toBe(false);
  expect(mayList(visitor, "v4AuctionListings", [...ofSeller])).toBe(false);
  expect(mayList(seller, "v4AuctionListings", [...ofSeller])).toBe(true);
});
