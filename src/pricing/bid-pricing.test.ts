/*
 * Checks the bid rules with worked amounts: the raise at each price step, the deposit, and the
 * estimated cost of a won bid.
 */
import { expect, it } from "vitest";
import { bidDeposit, bidIncrement, estimateBid, nextMinimumBid } from "./bid-pricing";
import { MASTER_PRICING_DEFAULTS as PRICING } from "./master-pricing";

// Pairs such as 999 and 1000 show that a step begins exactly at its limit.
it.each([
  [999, 10],
  [1000, 100],
  [4999, 100],
  [5000, 250],
  [9999, 250],
  [10000, 500],
  [49999, 500],
  [50000, 1000],
])("raises a bid of ¥%d by ¥%d", (price, step) => {
  expect(bidIncrement(price)).toBe(step);
});

it("asks for a raise only once there is a bid", () => {
  expect(nextMinimumBid({ currentPriceJpy: 4900, bids: 3 })).toBe(5000);
  expect(nextMinimumBid({ currentPriceJpy: 4900, bids: 0 })).toBe(4900);
});

// The deposit is 20%, rounded up to a full 100: 12345 gives 2469, so 2500. For 2550 that would be
// 600, so the minimum of 1000 applies.
it.each([
  [8500, 1700],
  [12345, 2500],
  [2550, 1000],
])("takes for a bid of ৳%d a deposit of ৳%d", (bid, deposit) => {
  expect(bidDeposit(PRICING, bid)).toBe(deposit);
});

it("estimates a won bid with its shipping inside Japan", () => {
  // (10000 + 1000) × 0.85 = 9350; the fee of 1402.5 rounds to 1403, and delivery brings the total
  // to 13178. The deposit counts the bid alone.
  expect(estimateBid(PRICING, 10000, "default", 0.85, true)).toMatchObject({
    jpShippingJpy: 1000,
    line: { itemBdt: 9350, feePct: 15, feeBdt: 1403, deliveryBdt: 2425 },
    deliveryKnown: true,
    totalBdt: 13178,
    bidBdt: 8500,
    depositBdt: 1700,
  });
  // The stated shipping of 800 is ignored, since the winner doesn't pay it.
  expect(estimateBid(PRICING, 40000, "mobile", 0.85, false, 800)).toMatchObject({
    jpShippingJpy: 0,
    deliveryKnown: false,
    totalBdt: 39100,
    depositBdt: 6800,
  });
});

it("estimates nothing without a bid, whatever the shipping costs", () => {
  expect(estimateBid(PRICING, 0, "default", 0.85, true)).toBeNull();
  expect(estimateBid(PRICING, 10000, "default", 0, true)).toBeNull();
});
