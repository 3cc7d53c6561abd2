/*
 * Replays a lot's maximum bids one by one, as if they had come in live. Each round stores the
 * bidder's new maximum, lets findLeaderAndPrice work out leader and price from all maximums so
 * far, and collects the public bids that follow from the change. The caller gets the last standing
 * together with both lists.
 */
import { findLeaderAndPrice, type Maximum } from "../../operations/auction/leader-and-price";
import { type VisibleBid, visibleBids } from "../../operations/auction/visible-bids";
import type { SampleLot } from "./lots";

/** Places members' bids on a lot at equal intervals, under the normal bidding rules. */
export function placeSampleBids(
  { startingBidBdt, reserveBdt = 0, bids = [] }: SampleLot,
  { from, to }: { from: number; to: number },
) {
  let standing = findLeaderAndPrice([], { startingBidBdt, reserveBdt });
  let maximums: Maximum[] = [];
  const visible: VisibleBid[] = [];
  for (const [at, [bidderId, maxBidBdt]] of bids.entries()) {
    // Spreads the bids strictly between the two ends: 3 bids from 0 to 100 fall on 25, 50 and 75.
    const now = Math.round(from + ((at + 1) / (bids.length + 1)) * (to - from));
    const leader = maximums.find((maximum) => maximum.bidderId === standing.leaderId);
    const mine = { bidderId, maxBidBdt, seq: at + 1 };
    // Takes the price before this bid counts, so it has to be read before `standing` is replaced
    // below.
    const lot = { currentBidBdt: standing.priceBdt };
    // Keeps one maximum per bidder. A repeated bid replaces the earlier one and takes the later
    // `seq`: five bids by three members leave three maximums.
    maximums = [...maximums.filter((maximum) => maximum.bidderId !== bidderId), mine];
    standing = findLeaderAndPrice(maximums, { startingBidBdt, reserveBdt });
    visible.push(...visibleBids(lot, mine, leader, standing, { bids: visible, now }));
  }
  return { ...standing, maximums, visible };
}
