import { formatTaka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { parseTypedTaka } from "../../lib/typed-numbers";
import type { AuctionListing } from "../auction-listing";
import { auctionBidIncrement, auctionNextMinimumBid } from "../bid-steps";
import { hasBids } from "../lot-state";

/** A binding offer: a maximum bid, or an immediate purchase. */
export type BidOffer = { amountBdt: number; isPurchase: boolean };

/**
 * The lowest possible bid. The leading bidder can only raise their own maximum, so it is null
 * until that has loaded.
 */
export const minimumBid = (
  lot: AuctionListing,
  isLeading: boolean,
  ownMaxBdt: number | null,
): number =>
  isLeading
    ? (ownMaxBdt ?? lot.currentBidBdt) + 1
    : auctionNextMinimumBid(hasBids(lot), lot.currentBidBdt, lot.startingBidBdt);

/** Suggested amounts: the minimum, then one and four steps more. A step grows with the price. */
export function quickAmounts(minimum: number): number[] {
  const amounts = [minimum];
  for (let steps = 0; steps < 4; steps++) {
    const last = amounts[steps] ?? minimum;
    amounts.push(last + auctionBidIncrement(last));
  }
  return [0, 1, 4].map((steps) => amounts[steps] ?? minimum);
}

/** Reads a typed bid; returns the reason when it is invalid. */
export function readBid(
  typed: string,
  minimum: number,
): { amountBdt: number } | { error: Sentence } {
  const amountBdt = parseTypedTaka(typed);
  if (!amountBdt) {
    return {
      error: {
        en: "Enter your maximum bid as a whole number of Taka.",
        bn: "ম্যাক্স বিড টাকার পূর্ণ সংখ্যায় লিখুন।",
      },
    };
  }
  if (amountBdt < minimum) {
    const least = formatTaka(minimum);
    return { error: { en: `Enter at least ${least}.`, bn: `কমপক্ষে ${least} লিখুন।` } };
  }
  return { amountBdt };
}
