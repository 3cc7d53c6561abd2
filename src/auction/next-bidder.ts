import type { AuctionBid } from "./auction-bid";

type Bid = Pick<AuctionBid, "bidderId" | "amountBdt" | "createdAt">;

/** Sorts higher bids first, and equal ones by time. */
const byRank = (a: Bid, b: Bid): number => b.amountBdt - a.amountBdt || a.createdAt - b.createdAt;

/** The next bidder when the winner doesn't pay, with that bidder's highest bid as the price. */
export function pickNextBidder(
  bids: readonly Bid[],
  excludedIds: readonly string[],
): Pick<Bid, "bidderId" | "amountBdt"> | null {
  const [next] = bids
    .filter(
      ({ bidderId, amountBdt }) => bidderId && !excludedIds.includes(bidderId) && amountBdt > 0,
    )
    .sort(byRank);
  return next ? { bidderId: next.bidderId, amountBdt: next.amountBdt } : null;
}
