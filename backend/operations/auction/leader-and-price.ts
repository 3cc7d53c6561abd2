import { auctionBidIncrement } from "../../../src/auction/bid-steps";

/**
 * The highest price that a member will pay for a lot. `seq` is the order in which maximums were
 * entered.
 */
export type Maximum = { bidderId: string; maxBidBdt: number; seq: number };

export type LeaderAndPrice = { leaderId: string | null; priceBdt: number };

/** Of equal maximums, the earlier one leads. */
const byRank = (a: Maximum, b: Maximum): number => b.maxBidBdt - a.maxBidBdt || a.seq - b.seq;

/**
 * Works out the leader and the price: one step above the second-highest maximum. If the leader's
 * maximum reaches the reserve, the price is at least the reserve.
 */
export function findLeaderAndPrice(
  maximums: readonly Maximum[],
  { startingBidBdt, reserveBdt }: { startingBidBdt: number; reserveBdt: number },
): LeaderAndPrice {
  const [first, second] = [...maximums].sort(byRank);
  if (!first) return { leaderId: null, priceBdt: startingBidBdt };
  const beaten = second ? second.maxBidBdt + auctionBidIncrement(second.maxBidBdt) : startingBidBdt;
  const wanted = first.maxBidBdt >= reserveBdt ? Math.max(beaten, reserveBdt) : beaten;
  return { leaderId: first.bidderId, priceBdt: Math.min(first.maxBidBdt, wanted) };
}
