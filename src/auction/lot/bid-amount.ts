import { formatTaka } from "../../lib/money";
import { parseWholeNumber } from "../../lib/numbers";
import type { AuctionListing } from "../auction-listing";
import { auctionBidIncrement, auctionNextMinimumBid } from "../bid-steps";
import { hasBids } from "../lot-state";

/** What a bidder is about to promise: a maximum, or to buy at once. */
export type Offer = { amountBdt: number; isPurchase: boolean };

/**
 * The least that somebody can offer now. Who leads can only raise the own maximum; it is null until
 * it has been read.
 */
export const minimumBid = (
  lot: AuctionListing,
  isLeading: boolean,
  ownMaxBdt: number | null,
): number =>
  isLeading
    ? (ownMaxBdt ?? lot.currentBidBdt) + 1
    : auctionNextMinimumBid(hasBids(lot), lot.currentBidBdt, lot.startingBidBdt);

/** The minimum, and that with one step and with four; a step grows with the price. */
export function quickAmounts(minimum: number): number[] {
  const amounts = [minimum];
  for (let steps = 0; steps < 4; steps++) {
    const last = amounts[steps] ?? minimum;
    amounts.push(last + auctionBidIncrement(last));
  }
  return [0, 1, 4].map((steps) => amounts[steps] ?? minimum);
}

/** What somebody has typed, with or without commas; else why it is no bid. */
export function readBid(typed: string, minimum: number): { amountBdt: number } | { error: string } {
  const amountBdt = parseWholeNumber(typed.replaceAll(",", ""));
  if (!amountBdt) return { error: "Enter your maximum bid as a whole number of Taka." };
  if (amountBdt < minimum) return { error: `Enter at least ${formatTaka(minimum)}.` };
  return { amountBdt };
}
