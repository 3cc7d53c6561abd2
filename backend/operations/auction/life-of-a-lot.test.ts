/*
 * Plays whole auctions on a fake clock and checks what they leave behind: lots, orders, notices
 * and letters. Each test opens its own `auction` in the shared variable, and `afterEach` closes
 * it. Tests place bids or write to the store, move time with `passUntil`, then read the results.
 * Closing, reviewing and notifying are never called directly; they follow from the clock and from
 * stored changes.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { auctionClosesAt } from "../../../src/auction/auction-schedule";
import { DAY_MS, HOUR_MS, MINUTE_MS, SECOND_MS, toMillis } from "../../../src/lib/time";
import { DEFAULT_FX_RATE } from "../../../src/pricing/customer-rate";
import { type Plain, Time } from "../../platform/values";
import { openAuction, openLot, type TestAuction } from "../../testing/auction";
import { backfillLotEnds } from "./close-lots";

/**
 * 16:00 UTC is 22:00 in Dhaka, which is six hours ahead.
 */
const TEN_PM = Date.UTC(2026, 0, 6, 16);

let auction: TestAuction;
beforeEach(() => {
  // Only the date and intervals are faked. `setTimeout` and promises stay real, so awaiting a bid
  // doesn't hang on a clock that stands still.
  vi.useFakeTimers({ toFake: ["Date", "setInterval", "clearInterval"] });
  // Each test starts at 21:00 in Dhaka, an hour before `TEN_PM`.
  vi.setSystemTime(TEN_PM - HOUR_MS);
});
afterEach(() => {
  // Closing comes before the real timers return, because an interval started on the fake clock can
  // only be stopped by the fake `clearInterval`.
  auction.close();
  vi.useRealTimers();
});

/** Jumps to `step` before the moment, as if the server had been off, then lets it run. */
function passUntil(moment: number, step = SECOND_MS) {
  // Setting the system time moves the date without firing any interval; only the advance below
  // fires them. A step of one second is enough for work that runs every second. The payment tests
  // pass a whole minute, in which any interval of up to a minute fires at least once.
  vi.setSystemTime(moment - step);
  vi.advanceTimersByTime(step);
}

/**
 * The newest letter comes first: the first test expects the seller's letter before the winner's,
 * although `soldNotices` lists the winner first.
 */
const letters = () => auction.outbox.list().map(({ to, subject }) => `${to}: ${subject}`);

it("closes on time and notifies everyone about the result", async () => {
  auction = openAuction();
  await auction.bid("mina", 3_000);
  await auction.bid("rafi", 2_000);
  // One second before the end the lot must still be open, which rules out closing early.
  passUntil(TEN_PM - SECOND_MS);
  expect(auction.lot().status).toBe("open");
  passUntil(TEN_PM);
  // The price is one step above the second-highest maximum: 2,000 + 50 = 2,050. Mina's own maximum
  // of 3,000 stays unused above that.
  expect(auction.lot()).toMatchObject({
    status: "sold",
    currentBidderId: "mina",
    finalPriceBdt: 2_050,
    endedReason: null,
  });
  const order = auction.store.get("v4Orders/camera");
  expect(order).toMatchObject({ buyerId: "mina", totalBdt: 2_050 });
  // The three days to pay count from the closing.
  expect(toMillis(order?.paymentDueAt)).toBe(TEN_PM + 3 * DAY_MS);
  expect(auction.noticesOf("mina")).toEqual(["auction_won"]);
  // Rafi's 2,000 never beat Mina's 3,000, so he never led and gets no "outbid" notice before the
  // loss.
  expect(auction.noticesOf("rafi")).toEqual(["auction_lost"]);
  expect(auction.noticesOf("tanvir")).toEqual(["auction_bid_placed", "auction_sold"]);
  expect(letters()).toEqual([
    "tanvir@example.com: Auction lot sold · #CAMERA | Zemora",
    "mina@example.com: You won the auction · #CAMERA | Zemora",
  ]);
});

it("notifies outbid members: one unread notice at a time, and one letter an hour", async () => {
  auction = openAuction();
  for (const [uid, maxBidBdt] of [
    ["mina", 2_000],
    ["rafi", 3_000],
    ["mina", 4_000],
    ["rafi", 5_000],
  ] as const) {
    await auction.bid(uid, maxBidBdt);
  }
  // Mina loses the lead twice, to 3,000 and to 5,000. The second notice replaces the unread first
  // one, and the second letter is held back because the hour isn't over.
  expect(auction.noticesOf("mina")).toEqual(["auction_outbid"]);
  expect(letters()).toEqual([
    "rafi@example.com: You've been outbid | Zemora",
    "mina@example.com: You've been outbid | Zemora",
  ]);
});

it("isn't sold below its reserve", async () => {
  const reserve = { "v4AuctionReserves/camera": { reservePriceBdt: 5_000 } };
  // Three relistings are allowed, yet none happens: the lot has a bid, even though 3,000 is below
  // the reserve of 5,000.
  auction = openAuction({ hasReserve: true, autoRelistTimes: 3 }, reserve);
  await auction.bid("mina", 3_000);
  passUntil(TEN_PM);
  expect(auction.lot()).toMatchObject({ status: "expired_unsold", endedReason: "reserve_not_met" });
  expect(auction.ordersOf("mina")).toEqual([]);
  expect(auction.noticesOf("mina")).toEqual(["auction_ended"]);
});

it("isn't sold if its seller has lost the right to sell", async () => {
  auction = openAuction();
  await auction.bid("mina", 3_000);
  // Only the seller's profile changes here, so the lot itself stays open until its end. Until then
  // both bidding and accepting the top bid have to be refused.
  auction.store.write((batch) => batch.update("v4Users/tanvir", { isSellerApproved: false }));
  await expect(auction.bid("rafi", 4_000)).rejects.toThrow("Nobody can bid on this lot now.");
  const accept = () => auction.call("tanvir", "acceptV4AuctionTopBid", { listingId: "camera" });
  await expect(accept()).rejects.toThrow("You can't sell here any more.");
  passUntil(TEN_PM);
  // `cancelledBy` has to be "admin", or `cancelledNotices` would tell nobody.
  expect(auction.lot()).toMatchObject({ status: "cancelled", cancelledBy: "admin" });
  expect(auction.ordersOf("mina")).toEqual([]);
  expect(auction.noticesOf("mina")).toEqual(["auction_cancelled"]);
});

it("is relisted without bids for the same number of days, as often as the seller wants", () => {
  auction = openAuction({ autoRelistTimes: 1, durationDays: 2 });
  passUntil(TEN_PM);
  expect(auction.lot()).toMatchObject({ status: "open", relistCount: 1 });
  // The second round again lasts two days, counted from the first end.
  expect(toMillis(auction.lot().closesAt)).toBe(TEN_PM + 2 * DAY_MS);
  passUntil(TEN_PM + 2 * DAY_MS);
  expect(auction.lot()).toMatchObject({ status: "expired_unsold", endedReason: "no_bids" });
  // The notice about relisting and the one about the final end share a type, so one of each gives
  // two equal entries.
  expect(auction.noticesOf("tanvir")).toEqual(["auction_ended", "auction_ended"]);
});

it("gets a missing end time, and closes then", () => {
  const old = { autoRelistTimes: 0, durationDays: 2 };
  // The camera has no end time, while the lamp's end is exactly `TEN_PM`.
  auction = openAuction(
    { ...old, closesAt: null },
    { "v4AuctionListings/lamp": openLot({ ...old, closesAt: TEN_PM }) },
  );
  const lamp = () => auction.store.get("v4AuctionListings/lamp");
  passUntil(TEN_PM);
  // Even the lamp, whose end has come, stays open until `backfillLotEnds` has run.
  expect([auction.lot().status, lamp()?.status]).toEqual(["open", "open"]);
  backfillLotEnds(auction.store);
  passUntil(TEN_PM + SECOND_MS);
  // The lamp closes at the next second. The camera now has an end too, but a later one.
  expect([auction.lot().status, lamp()?.status]).toEqual(["open", "expired_unsold"]);
  passUntil(TEN_PM + 2 * DAY_MS);
  expect(auction.lot()).toMatchObject({ status: "expired_unsold", endedReason: "no_bids" });
});

it("closes within a second after a restart, and is relisted for its full number of days", async () => {
  auction = openAuction(
    {},
    { "v4AuctionListings/lamp": openLot({ autoRelistTimes: 1, durationDays: 1 }) },
  );
  await auction.bid("mina", 3_000);
  // The server comes back three days and 20 minutes after both lots should have closed.
  const back = TEN_PM + 3 * DAY_MS + 20 * MINUTE_MS;
  passUntil(back);
  expect(auction.lot()).toMatchObject({ status: "sold", currentBidderId: "mina" });
  // The winner's three days count from the actual closing, so the time that the server was off
  // doesn't shorten them.
  expect(toMillis(auction.store.get("v4Orders/camera")?.paymentDueAt)).toBe(back + 3 * DAY_MS);
  const lamp = auction.store.get("v4AuctionListings/lamp");
  // One day after the restart would be 22:20, but lots end at 22:00, so the lamp gets `TEN_PM`
  // plus four days.
  expect(toMillis(lamp?.closesAt)).toBe(TEN_PM + 4 * DAY_MS);
});

/**
 * A lot that passes every check as it stands, so that a test can break one thing at a time.
 * `changes` replaces whole top-level fields: `shipping: null` removes all of the shipping.
 */
const complete = (changes: Plain = {}): Plain =>
  openLot({
    status: "pending_review",
    images: ["/images/products/film-camera.webp"],
    condition: "Unused",
    description: "Tested with one film.",
    shipping: {
      payer: "seller",
      fromDistrict: "Dhaka",
      couriers: [],
      pickup: true,
      weightKg: null,
    },
    ...changes,
  });

it("opens automatically if nothing needs a review", () => {
  // The lot is already waiting for review when the auction starts, and the test does nothing more
  // to open it.
  auction = openAuction({}, { "v4AuctionListings/new": complete() });
  const opened = auction.store.get("v4AuctionListings/new");
  expect(opened).toMatchObject({ status: "open", moderation: { flags: [] } });
  expect(toMillis(opened?.closesAt)).toBe(auctionClosesAt(Date.now(), 5, 22));
  expect(auction.noticesOf("tanvir")).toEqual(["auction_approved"]);
});

const japan = {
  rate: 0.31,
  startingBidJpy: 2_000,
  buyNowJpy: null,
  prefecture: "Tokyo",
  weightKg: 1,
  itemKind: "default",
  deliveryOffer: "winner",
  sellerCoversJpy: null,
};

// All three rows offer free delivery of 30 kg. A price of 1,000 can't cover that and 90,000 can,
// but for a laptop the delivery has to be looked up, so no price is enough.
it.each([
  [1_000, "default", "The starting price has to be higher than the delivery that you pay."],
  [90_000, "default", null],
  [90_000, "laptop", "The team looks up the delivery that you pay."],
])(
  "brings nothing heavy from Japan for its price alone: %s, %s",
  (startingBidBdt, itemKind, flag) => {
    // With the offer "winner" from `japan`, `deliveryReviewReasons` would return early and check
    // nothing.
    const offer = { ...japan, itemKind, weightKg: 30, deliveryOffer: "free" };
    const lot = complete({ location: "Japan", japan: offer, startingBidBdt });
    auction = openAuction({}, { "v4AuctionListings/new": lot });
    expect(auction.store.get("v4AuctionListings/new")).toMatchObject({
      status: flag ? "pending_review" : "open",
      moderation: { flags: flag ? [flag] : [] },
    });
  },
);

it("pays a seller in Japan by the current rate, regardless of the browser", () => {
  auction = openAuction({}, { "v4AuctionListings/new": complete({ location: "Japan", japan }) });
  // The stored lot came with a rate of 0.31. Opening replaces that one field and keeps the rest of
  // the offer.
  expect(auction.store.get("v4AuctionListings/new")).toMatchObject({
    status: "open",
    japan: { ...japan, rate: DEFAULT_FX_RATE.effectiveRate },
  });
});

// Each change must raise exactly one flag. The phone number is in Bangla digits with a hyphen and
// a space, so the check has to see through both.
it.each([
  [{ images: [] }, "Add at least one photo."],
  [{ title: "Replica watch" }, "This may be a prohibited item: replica."],
  [{ description: "Call ০১৭১১-০০০ ০০১" }, "Take the phone number out of the text."],
  [{ deliveryNotes: "See www.example.com" }, "Take the link out of the text."],
  [{ shipping: null }, "Say how it reaches the winner."],
])("waits for staff with %o", (changes, flag) => {
  auction = openAuction({}, { "v4AuctionListings/new": complete(changes) });
  // The pattern covers the Unicode block for Bangla, so it proves that the flag has a Bangla
  // version without repeating the text.
  expect(auction.store.get("v4AuctionListings/new")).toMatchObject({
    status: "pending_review",
    moderation: { flags: [flag], flagsBn: [expect.stringMatching(/[\u0980-\u09ff]/)] },
  });
  expect(auction.noticesOf("tanvir")).toEqual(["auction_changes_needed"]);
  // Moving the held lot to the drafts runs `reviewedNotices`, which adds a second notice to the
  // one about the flag.
  auction.store.write((batch) => batch.update("v4AuctionListings/new", { status: "draft" }));
  expect(auction.noticesOf("tanvir")).toHaveLength(2);
});

it("needs another review after staff have returned it", () => {
  auction = openAuction({}, { "v4AuctionListings/new": complete({ images: [] }) });
  const change = (by: string, fields: Plain) =>
    auction.writeAs(by, "v4AuctionListings/new", { updatedAt: new Time(Date.now()), ...fields });
  // Staff return the lot, then the seller adds the photo and hands it in again. Nothing is left to
  // flag by then, yet it must not open automatically.
  change("owner", { status: "draft", reviewedBy: "owner", reviewedAt: new Time(Date.now()) });
  auction.store.write((batch) =>
    batch.update("v4AuctionListings/new", { images: ["/images/products/film-camera.webp"] }),
  );
  change("tanvir", { status: "pending_review" });
  expect(auction.store.get("v4AuctionListings/new")).toMatchObject({
    status: "pending_review",
    moderation: { flags: [expect.stringMatching(/^The team/)] },
  });
});

it("reminds a winner to pay, then cancels the order; without another bidder the seller can relist it", async () => {
  auction = openAuction();
  await auction.bid("mina", 3_000);
  passUntil(TEN_PM);
  const status = () => auction.store.get("v4Orders/camera")?.status;
  const dueAt = TEN_PM + 3 * DAY_MS;
  // Leaves out the notice about winning, so that only those about the payment are compared.
  const told = () => auction.noticesOf("mina").filter((kind) => kind !== "auction_won");

  passUntil(dueAt - DAY_MS, MINUTE_MS);
  // The reminder goes out a day before the payment is due. An hour before, there must still be
  // only one.
  passUntil(dueAt - HOUR_MS, MINUTE_MS);
  expect(told()).toEqual(["auction_payment_reminder"]);
  expect(letters()[0]).toMatch(/^mina@example.com: Payment reminder: ৳[\d,]+ · #CAMERA/);
  passUntil(dueAt + MINUTE_MS, MINUTE_MS);
  // The list isn't in order of time: the overdue notice came later but stands first.
  expect(told()).toEqual(["auction_payment_overdue", "auction_payment_reminder"]);
  // Two more days pass after the due time. The order still waits at their very end and is
  // cancelled within the next two minutes.
  passUntil(dueAt + 2 * DAY_MS, MINUTE_MS);
  expect(status()).toBe("awaiting_bkash_confirmation");
  passUntil(dueAt + 2 * DAY_MS + 2 * MINUTE_MS, MINUTE_MS);
  expect(auction.store.get("v4Orders/camera")).toMatchObject({
    status: "cancelled",
    cancelReason: "payment_overdue",
  });
  // Nobody else has bid, so the lot is cancelled along with the order, and the seller hears of it.
  expect(auction.lot()).toMatchObject({ status: "cancelled", cancelledBy: "admin" });
  expect(auction.noticesOf("tanvir")).toContain("auction_cancelled");
});

it("warns staff if the next bidder may be the same person as the winner", async () => {
  const phone = "01811000002";
  // Both bidders get the same phone number, which is what the alert has to point out.
  auction = openAuction({}, { "v4Users/rafi": { phone }, "v4Users/mina": { phone } });
  await auction.bid("rafi", 2_000);
  await auction.bid("mina", 90_000);
  passUntil(TEN_PM);
  // Cancelling the order directly stands for an unpaid win and saves running through the five
  // days.
  auction.store.write((batch) => batch.update("v4Orders/camera", { status: "cancelled" }));
  expect(auction.store.get("staffAlerts/unpaid-win-camera")).toMatchObject({
    body: expect.stringContaining("the winner’s phone number"),
  });
});

it("alerts staff and seller about an unpaid win, so that the next bidder gets an offer", async () => {
  auction = openAuction();
  await auction.bid("rafi", 2_000);
  await auction.bid("mina", 3_000);
  passUntil(TEN_PM);
  // Three days to pay, two days of grace and two minutes for the job to run.
  passUntil(TEN_PM + 5 * DAY_MS + 2 * MINUTE_MS, MINUTE_MS);
  expect(auction.store.get("v4Orders/camera")?.status).toBe("cancelled");
  // The next bid is Rafi's own maximum of 2,000, not the 2,050 that Mina would have paid.
  expect(auction.store.get("staffAlerts/unpaid-win-camera")).toMatchObject({
    body: "Film camera · next bid ৳2,000",
    link: "/admin/marketplace/orders?o=camera",
  });
  const news = auction.store.find({ collection: "v4Notifications" }).map(({ data }) => data);
  expect(news).toContainEqual(
    expect.objectContaining({
      userId: "tanvir",
      body: expect.stringContaining("offers it to the next bidder"),
    }),
  );
});

it("is never taken from a winner or next bidder who has sent money", async () => {
  auction = openAuction();
  await auction.bid("rafi", 2_000);
  await auction.bid("mina", 3_000);
  passUntil(TEN_PM);
  await auction.call("mina", "reportPayment", {
    orderIds: ["camera"],
    method: "bkash",
    trxId: "9AF3XYZ123",
    sender: "",
  });
  // Nine days are well past the five after which an unpaid order is cancelled, so only the
  // reported payment keeps this one.
  passUntil(TEN_PM + 9 * DAY_MS, MINUTE_MS);
  expect(auction.store.get("v4Orders/camera")).toMatchObject({
    status: "awaiting_bkash_confirmation",
  });
  // Staff find that no money has arrived, so the lot waits until they offer it to Rafi.
  auction.store.write((batch) => batch.update("v4Orders/camera", { status: "cancelled" }));
  expect(auction.lot().status).toBe("sold");
});

it("notifies everyone involved when Zemora cancels it", async () => {
  auction = openAuction();
  await auction.bid("mina", 3_000);
  auction.store.write((batch) =>
    batch.update("v4AuctionListings/camera", {
      status: "cancelled",
      cancelledBy: "admin",
      cancelReason: "Not the seller's",
      cancelledAt: new Time(Date.now()),
    }),
  );
  expect(auction.noticesOf("mina")).toEqual(["auction_cancelled"]);
  expect(auction.noticesOf("tanvir")).toContain("auction_cancelled");
  // One letter goes to the seller and one to Mina.
  expect(letters()).toHaveLength(2);
  const toMina = auction.outbox.list().find(({ to }) => to === "mina@example.com");
  // The reason was stored without a full stop; `endSentence` adds it, so that the next sentence
  // can follow.
  expect(toMina?.text).toContain("Reason: Not the seller's. Your bids on it are void.");
});
