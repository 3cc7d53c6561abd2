/*
 * Pins down the bidding arithmetic and the reading of typed amounts with tables of examples, using
 * a listing built from a few stored fields.
 */
import { expect, test } from "vitest";
import { toAuctionListing } from "../auction-listing";
import { minimumBid, quickAmounts, readBid } from "./bid-amount";

const bidOn = { bidCount: 3, currentBidderId: "rafi", startingBidBdt: 1_000 };

// Against another leader the least is a step above the price: 4,990 becomes 5,040. A leader only
// has to beat their own maximum by 1, so 9,000 gives 9,001, and the current price stands in while
// that maximum is null.
test.each([
  ["nobody has bid", { startingBidBdt: 1_000, currentBidBdt: 1_000 }, false, null, 1_000],
  ["another one leads", { ...bidOn, currentBidBdt: 4_990 }, false, 4_000, 5_040],
  ["the bidder leads", { ...bidOn, currentBidBdt: 6_000 }, true, 9_000, 9_001],
  ["the own maximum hasn't come yet", { ...bidOn, currentBidBdt: 6_000 }, true, null, 6_001],
])("the least to offer when %s", (_, stored, isLeading, ownMaxBdt, least) => {
  expect(minimumBid(toAuctionListing("lamp", stored), isLeading, ownMaxBdt)).toBe(least);
});

test("the steps of the quick amounts grow on the way", () => {
  expect(quickAmounts(990)).toEqual([990, 1_000, 1_150]);
});

const NO_NUMBER = {
  error: {
    en: "Enter your maximum bid as a whole number of Taka.",
    bn: "ম্যাক্স বিড টাকার পূর্ণ সংখ্যায় লিখুন।",
  },
};

// Commas, outer spaces and Bengali digits are accepted. A whole number that is merely too low,
// like 999, gets its own message naming the minimum.
test.each([
  ["12,500", { amountBdt: 12_500 }],
  [" 1000 ", { amountBdt: 1_000 }],
  ["১২০০", { amountBdt: 1_200 }],
  ["999", { error: { en: "Enter at least ৳1,000.", bn: "কমপক্ষে ৳1,000 লিখুন।" } }],
  ["12.5", NO_NUMBER],
  ["0", NO_NUMBER],
  ["-5", NO_NUMBER],
  ["", NO_NUMBER],
  ["99999999999999999999", NO_NUMBER],
])("%j, typed where ৳1,000 is the least", (typed, bid) => {
  expect(readBid(typed, 1_000)).toEqual(bid);
});
