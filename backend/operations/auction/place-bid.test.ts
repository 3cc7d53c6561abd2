/*
 * Plays out the bidding on the lot "camera" and checks three things: the answer to the bidder, the
 * stored lot and the public list of bids, where "auto" marks a bid made for a member out of their
 * maximum. Each test opens its own auction, because the lots, reserves and ratings differ. The
 * clean-up closes it and brings back the real clock, which some tests replace.
 */
import { afterEach, expect, test, vi } from "vitest";
import { HOUR_MS, MINUTE_MS, SECOND_MS, toMillis } from "../../../src/lib/time";
import { Time } from "../../platform/values";
import { openAuction, type TestAuction } from "../../testing/auction";

let auction: TestAuction;
afterEach(() => {
  auction.close();
  vi.useRealTimers();
});

test("maximums outbid each other, and only the necessary amounts are public", async () => {
  auction = openAuction();
  // Nobody else has bid, so the starting price of 1,000 is enough to lead, and the rest of the
  // maximum stays hidden.
  expect(await auction.bid("mina", 3_000)).toEqual({
    outcome: "leading",
    priceBdt: 1_000,
    leading: true,
    myMaxBdt: 3_000,
    reserveMet: false,
  });
  // mina's 3,000 beats 2,000, at one step of 50 above it.
  expect(await auction.bid("rafi", 2_000)).toMatchObject({ outcome: "outbid", priceBdt: 2_050 });
  expect(await auction.bid("mina", 9_000)).toMatchObject({
    outcome: "raised_max",
    priceBdt: 2_050,
  });
  // rafi has to pass mina's 9,000, and the step there is 100. Her whole maximum becomes public by
  // this, while rafi's 12,000 doesn't.
  expect(await auction.bid("rafi", 12_000)).toMatchObject({ outcome: "leading", priceBdt: 9_100 });
  // mina's raise to 9,000 added no line of its own; that line appears when rafi's bid uses her
  // maximum up.
  expect(auction.bids()).toEqual([
    "mina 1000",
    "rafi 2000",
    "mina 2050 auto",
    "mina 9000 auto",
    "rafi 9100",
  ]);
  expect(auction.lot()).toMatchObject({
    currentBidBdt: 9_100,
    currentBidderId: "rafi",
    bidCount: 5,
  });
});

test("of equal maximums, the earlier one leads at that price", async () => {
  auction = openAuction();
  await auction.bid("mina", 3_000);
  // A step above 3,000 would exceed the leader's own maximum, so the price stops at 3,000.
  expect(await auction.bid("rafi", 3_000)).toMatchObject({ outcome: "outbid", priceBdt: 3_000 });
  expect(auction.lot().currentBidderId).toBe("mina");
});

test("a maximum that reaches the reserve raises the price to it, a lower one doesn't", async () => {
  const reserve = { "v4AuctionReserves/camera": { reservePriceBdt: 5_000 } };
  auction = openAuction({ hasReserve: true }, reserve);
  expect(await auction.bid("mina", 4_999)).toMatchObject({ priceBdt: 1_000, reserveMet: false });
  expect(await auction.bid("mina", 6_000)).toMatchObject({
    outcome: "raised_max",
    priceBdt: 5_000,
    reserveMet: true,
  });
  expect(auction.lot()).toMatchObject({ currentBidBdt: 5_000, reserveMet: true });
});

test("a bid at the buy-it-now price wins the lot at once and creates an order", async () => {
  const reserve = { "v4AuctionReserves/camera": { reservePriceBdt: 7_995 } };
  auction = openAuction({ buyNowPriceBdt: 8_000, hasReserve: true }, reserve);
  expect(await auction.bid("mina", 7_990)).toMatchObject({ reserveMet: false });
  // The 20,000 is cut to the buy-it-now price of 8,000, and that is what gets stored. A repeated
  // request is cut in the same way and so is recognised as the same bid.
  const bought = {
    outcome: "buy_now",
    priceBdt: 8_000,
    leading: true,
    myMaxBdt: 8_000,
    reserveMet: true,
  };
  // The second bid repeats the first, whose answer was lost.
  for (const _try of [1, 2]) expect(await auction.bid("rafi", 20_000)).toMatchObject(bought);
  expect(auction.lot()).toMatchObject({
    status: "sold",
    endedReason: "buy_now",
    currentBidderId: "rafi",
    finalPriceBdt: 8_000,
  });
  expect(auction.store.get("v4Orders/camera")).toMatchObject({
    id: "camera",
    kind: "auction",
    itemId: "camera",
    itemTitle: "Film camera",
    buyerId: "rafi",
    buyerName: "",
    buyerAddress: "",
    totalBdt: 8_000,
    status: "awaiting_bkash_confirmation",
  });
  // The same request again: the first answer was lost.
  expect(await auction.bid("rafi", 8_000)).toMatchObject(bought);
  expect(auction.ordersOf("rafi")).toHaveLength(1);
  await expect(auction.bid("mina", 9_000)).rejects.toThrow("Bidding has ended on this lot.");
});

test("a repeated maximum counts once", async () => {
  auction = openAuction();
  const first = await auction.bid("mina", 3_000);
  // The outcome must stay "leading", because a repeat is not a raise.
  expect(await auction.bid("mina", 3_000)).toEqual(first);
  expect(auction.bids()).toEqual(["mina 1000"]);
});

test("a bid in the last five minutes extends the auction by five minutes if the seller wants it", async () => {
  // Only the date is faked. It stands still until it is set, which makes the differences below
  // exact, while real timers go on running.
  vi.useFakeTimers({ toFake: ["Date"] });
  const end = Date.now() + HOUR_MS;
  auction = openAuction({ autoExtend: true });
  const movedBy = () => toMillis(auction.lot().closesAt) - end;
  await auction.bid("mina", 2_000);
  expect(movedBy()).toBe(0);
  vi.setSystemTime(end - SECOND_MS);
  // One second is left here, and the five minutes are added to the old closing time, not to the
  // time of the bid.
  await auction.bid("rafi", 1_500);
  expect(movedBy()).toBe(5 * MINUTE_MS);
  // Now 5 minutes and 1 second are left, just outside the last five minutes, so this bid moves
  // nothing.
  await auction.bid("rafi", 1_800);
  // When the leader raises their maximum, nothing changes for the others.
  vi.setSystemTime(end + 4 * MINUTE_MS);
  await auction.bid("mina", 5_000);
  expect(movedBy()).toBe(5 * MINUTE_MS);
  vi.setSystemTime(end + 5 * MINUTE_MS);
  await expect(auction.bid("rafi", 9_000)).rejects.toThrow("Bidding has ended on this lot.");
});

const rating = (rating: number) => ({ kind: "auction", sellerId: "rafi", rating });
const ratings = (...stars: number[]) =>
  Object.fromEntries(stars.map((count, at) => [`v4Reviews/${at}`, rating(count)]));

// Each row holds a name, the arguments for openAuction, the bidder, their maximum and a part of
// the expected error. The 1e15 is still a whole number that JavaScript holds exactly, so it passes
// that check and reaches the upper limit.
test.each<[string, Parameters<typeof openAuction>, string | null, number, string]>([
  ["a visitor", [], null, 2_000, "Sign in to bid."],
  ["the seller", [], "tanvir", 2_000, "This is your own listing, so you can't bid on it."],
  [
    "the seller's second account",
    [{}, { "v4Users/tanvir": { phone: "01811000002" }, "v4Users/rafi": { phone: "01811000002" } }],
    ...(["rafi", 2_000, "Its seller has the same phone number"] as const),
  ],
  ["less than the start", [], "rafi", 999, "Enter at least ৳1,000."],
  ["a part of a Taka", [], "rafi", 1_000.5, "Enter your bid as a whole number of Taka."],
  ["too early a bid", [{ status: "pending_review" }], "rafi", 2_000, "could not be found"],
  ["a late bid", [{ closesAt: new Time(0) }], "rafi", 2_000, "Bidding has ended on this lot."],
  [
    "whom the seller has blocked",
    [{}, { "v4AuctionBlocks/tanvir__rafi": {} }],
    ...(["rafi", 2_000, "does not accept bids from your account"] as const),
  ],
  [
    "more bad ratings than good ones",
    [{ bidderLimits: { negativeScore: true, badRatio: false } }, ratings(5, 1, 1)],
    ...(["rafi", 2_000, "members with your ratings"] as const),
  ],
  [
    "too many bad ratings",
    [{ bidderLimits: { negativeScore: false, badRatio: true } }, ratings(5, 5, 5, 1, 1)],
    ...(["rafi", 2_000, "members with your ratings"] as const),
  ],
  [
    "a member without a phone number",
    [{ bidderLimits: { verifiedOnly: true } }],
    ...(["rafi", 2_000, "a confirmed email and a phone number"] as const),
  ],
  ["a maximum beyond all sums", [], ...(["rafi", 1e15, "Enter at most ৳100,000,000."] as const)],
])("%s is refused", async (_who, given, uid, maxBidBdt, sentence) => {
  auction = openAuction(...given);
  const bid = auction.call(uid, "placeV4AuctionBid", { listingId: "camera", maxBidBdt });
  await expect(bid).rejects.toThrow(sentence);
  expect(auction.bids()).toEqual([]);
});

// One bad rating of four is 25 percent and passes, whereas two of five, 40 percent, are refused
// above.
test("a single bad rating doesn't exclude a member", async () => {
  auction = openAuction({ bidderLimits: { badRatio: true } }, ratings(5, 5, 5, 1));
  await auction.bid("rafi", 2_000);
  expect(auction.bids()).toEqual(["rafi 1000"]);
});

test("a bid that is too low is refused with the current price", async () => {
  vi.useFakeTimers({ toFake: ["Date"] });
  auction = openAuction();
  await auction.bid("mina", 3_000);
  await auction.bid("rafi", 2_000);
  // Bids less than five seconds old don't raise the minimum for others, so without this step 2,099
  // would be accepted.
  vi.setSystemTime(Date.now() + 5 * SECOND_MS);
  await expect(auction.bid("shila", 2_099)).rejects.toThrow(
    "The price is now ৳2,050. Enter at least ৳2,100.",
  );
  await expect(auction.bid("mina", 2_500)).rejects.toThrow("Your maximum is already ৳3,000.");
});

test("a bid that arrives just after a higher one counts, and is listed below it", async () => {
  auction = openAuction();
  await auction.bid("mina", 5_000);
  await auction.bid("rafi", 2_000);
  // The price was already 2,050, but the earlier bids are less than five seconds old, so 2,020
  // counts. mina's maximum answers it with 2,020 + 50 = 2,070.
  expect(await auction.bid("shila", 2_020)).toMatchObject({ outcome: "outbid", priceBdt: 2_070 });
  expect(auction.bids()).toEqual([
    ...["mina 1000", "rafi 2000", "shila 2020", "mina 2050 auto", "mina 2070 auto"],
  ]);
});

test("removing a bidder restores the bidding as if they had never taken part", async () => {
  auction = openAuction();
  await auction.bid("mina", 3_000);
  await auction.bid("rafi", 1_200);
  await auction.bid("shila", 9_000);
  expect(auction.lot()).toMatchObject({ currentBidderId: "shila", currentBidBdt: 3_050 });
  const cancel = { op: "cancel_bidder", listingId: "camera", bidderId: "shila" } as const;
  await expect(
    auction.call("rafi", "auctionSellerTool", { ...cancel, block: true }),
  ).rejects.toThrow("This is not your lot.");
  // The second time repeats the first, whose answer was lost.
  for (const _try of [1, 2]) {
    await auction.call("tanvir", "auctionSellerTool", { ...cancel, block: true });
  }
  // There is one notice for two requests, since the second finds no bid left to cancel.
  expect(auction.noticesOf("shila")).toEqual(["auction_cancelled"]);
  // Without shila, rafi's 1,200 is the highest amount against mina's 3,000, so the price is 1,200
  // + 50 = 1,250 again.
  expect(auction.lot()).toMatchObject({ currentBidderId: "mina", currentBidBdt: 1_250 });
  expect(auction.bids()).toEqual(["mina 1000", "rafi 1200", "mina 1250 auto"]);
  expect(auction.lot().bidCount).toBe(3);
  await expect(auction.bid("shila", 9_000)).rejects.toThrow("does not accept bids");

  await auction.call("tanvir", "auctionSellerTool", { ...cancel, bidderId: "mina", block: false });
  await auction.call("tanvir", "auctionSellerTool", { ...cancel, bidderId: "rafi", block: false });
  expect(auction.lot()).toMatchObject({ currentBidderId: null, currentBidBdt: 1_000, bidCount: 0 });
});

test("a maximum revealed by a cancelled bid is used again only if its bidder confirms it", async () => {
  auction = openAuction();
  await auction.bid("mina", 9_000);
  await auction.bid("rafi", 50_000);
  expect(auction.bids()).toContain("mina 9000 auto");
  const cancel = { op: "cancel_bidder", listingId: "camera", bidderId: "rafi" } as const;
  await auction.call("tanvir", "auctionSellerTool", { ...cancel, block: false });
  // rafi's bid had brought mina's full 9,000 into public view, so it doesn't go on bidding for her
  // after the cancellation.
  expect(auction.lot()).toMatchObject({ currentBidderId: "mina", currentBidBdt: 1_000 });
  expect(auction.noticesOf("mina")).toContain("auction_max_shown");
  expect(auction.store.get("staffAlerts/cancelled-leader-camera")).toMatchObject({
    body: "Film camera · ৳9,100 → ৳1,000",
  });

  await auction.bid("shila", 8_900);
  // 8,900 is less than mina's old 9,000 and leads all the same, at one step of 50 above her 1,000.
  expect(auction.lot()).toMatchObject({ currentBidderId: "shila", currentBidBdt: 1_050 });
  // mina sends the same 9,000 as at first, and it must work as a new bid, not as a repeat.
  expect(await auction.bid("mina", 9_000)).toMatchObject({ leading: true, myMaxBdt: 9_000 });
});
