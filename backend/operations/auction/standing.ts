import { auctionBidIncrement } from "../../../src/auction/bid-steps";

/** The most that a member will pay for a lot. `seq` tells who has named it first. */
export type Maximum = { bidderId: string; maxBidBdt: number; seq: number };

export type Standing = { leaderId: string | null; priceBdt: number };

/** Of equal maximums the earlier one leads. */
const byRank = (a: Maximum, b: Maximum): number => b.maxBidBdt - a.maxBidBdt || a.seq - b.seq;

/**
 * Where the bidding stands. The maximums outbid each other until one is left, which is one step above
 * the next highest; if it reaches the seller's reserve, it is bid up to that.
 */
export function standingOf(
  maximums: readonly Maximum[],
  { startingBidBdt, reserveBdt }: { startingBidBdt: number; reserveBdt: number },
): Standing {
  const [first, second] = [...maximums].sort(byRank);
  if (!first) return { leaderId: null, priceBdt: startingBidBdt };
  const beaten = second ? second.maxBidBdt + auctionBidIncrement(second.maxBidBdt) : startingBidBdt;
  const wanted = first.maxBidBdt >= reserveBdt ? Math.max(beaten, reserveBdt) : beaten;
  return { leaderId: first.bidderId, priceBdt: Math.min(first.maxBidBdt, wanted) };
}
