/*
 * Checks the small rules around bidding and paying, each called directly with fixed amounts and
 * times: the minimum raise, the choice of the next bidder, the steps of a deal, payment deadlines,
 * masked names and ratings.
 */
import { expect, test } from "vitest";
import { DAY_MS, HOUR_MS, MINUTE_MS, SECOND_MS } from "../lib/time";
import type { OrderStatus } from "../order/status";
import { auctionBidIncrement, auctionNextMinimumBid } from "./bid-steps";
import { bidderLabelForSeller, maskBidderId } from "./bidder-names";
import { auctionDealStep } from "./deal-step";
import { pickNextBidder } from "./next-bidder";
import { isDeadlinePassed, timeLeftUntil } from "./payment-deadline";
import { goodRatingPercent } from "./rating-counts";

// A price equal to a limit already takes the larger step. The raise depends on the price before
// it: 9,950 grows by 100 to 10,050, although the result is in the 500 range. Without bids, the
// starting bid itself is enough.
test("each step belongs to the price that it is added to", () => {
  const prices = [999, 1_000, 4_999, 5_000, 9_999, 10_000, 49_999, 50_000];
  expect(prices.map(auctionBidIncrement)).toEqual([10, 50, 50, 100, 100, 500, 500, 1_000]);
  expect(auctionNextMinimumBid(true, 9_950, 500)).toBe(10_050);
  expect(auctionNextMinimumBid(false, 500, 500)).toBe(500);
});

const bid = (bidderId: string, amountBdt: number, createdAt: number) => ({
  bidderId,
  amountBdt,
  createdAt,
});

// The bid of 950 has no bidder and the one of 0 has no amount, so neither can win. Shila's first
// 900 at time 3 precedes Rafi's at 4, and her repeat at 9 doesn't set her back.
test("the next bidder is whoever bid highest, and of two the earlier", () => {
  const bids = [
    bid("mina", 500, 1),
    bid("rafi", 900, 4),
    bid("shila", 900, 3),
    bid("shila", 900, 9),
    bid("", 950, 2),
    bid("imran", 0, 2),
  ];
  expect(pickNextBidder(bids, [])).toEqual({ bidderId: "shila", amountBdt: 900 });
  expect(pickNextBidder(bids, ["shila"])).toEqual({ bidderId: "rafi", amountBdt: 900 });
  expect(pickNextBidder(bids, ["shila", "rafi", "mina"])).toBeNull();
});

// An unknown status falls back to "details", even with an address. After "completed", the review
// decides between "rate" and "done".
test.each<[OrderStatus, boolean, boolean, string]>([
  ["awaiting_bkash_confirmation", false, false, "details"],
  ["awaiting_shurjopay", true, false, "payment"],
  ["confirmed", false, false, "shipping"],
  ["delivered", true, false, "receive"],
  ["completed", true, false, "rate"],
  ["completed", true, true, "done"],
  ["refunded", true, false, "cancelled"],
  ["unheard_of" as OrderStatus, true, false, "details"],
])("after %s (address %s, review %s) comes %s", (status, hasDetails, isReviewed, step) => {
  expect(auctionDealStep(status, hasDetails, isReviewed)).toBe(step);
});

// Less than a minute still reads as 1 min, and whole days keep their "0 hours".
test.each([
  [0, "Overdue"],
  [59 * SECOND_MS, "1 min left"],
  [HOUR_MS + 5 * MINUTE_MS, "1 hour 5 min left"],
  [DAY_MS + HOUR_MS, "1 day 1 hour left"],
  [2 * DAY_MS, "2 days 0 hours left"],
])("with %i ms to pay one reads %s", (left, text) => {
  expect(timeLeftUntil(1_000 + left, 1_000)).toBe(text);
});

// Null and 0 stand for no deadline, and a deadline equal to the current time isn't passed yet.
test("a deadline is passed only after it", () => {
  expect([null, 0, 5, 6].map((deadline) => isDeadlinePassed(deadline, 6))).toEqual([
    ...[false, false, true, false],
  ]);
});

// The first and last letter would give away the whole of "ab", so it becomes stars only.
test("bidders are masked, for others and for the seller", () => {
  expect(["ab", "abc"].map(maskBidderId)).toEqual(["***", "a***c"]);
  expect(bidderLabelForSeller("kx81mw").en).toBe("Bidder KX***MW");
});

// Two good of three counted ratings make 66.7; with neutral ones alone there is no percentage,
// rather than 0.
test("neutral ratings don't count among the good ones", () => {
  expect(goodRatingPercent({ good: 2, neutral: 5, bad: 1 })).toBe(66.7);
  expect(goodRatingPercent({ good: 0, neutral: 5, bad: 0 })).toBeNull();
});
