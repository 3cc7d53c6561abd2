import type { AuctionBid } from "./auction-bid";

type Bid = Pick<AuctionBid, "bidderId" | "amountBdt" | "createdAt">;

/** The higher bid stands first; of equal ones, the earlier. */
const byRank = (a: Bid, b: Bid): number => b.amountBdt - a.amountBdt || a.createdAt - b.createdAt;

/** Who gets the lot when the winner doesn't pay, and the price: the highest bid of their own. */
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
