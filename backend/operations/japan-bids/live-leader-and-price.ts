import type { BidRequest } from "../../../src/japan-bids/bid-request";
import { bidIncrement, nextMinimumBid } from "../../../src/pricing/bid-pricing";

export type Contender = Pick<BidRequest, "id" | "maxBidJpy" | "buyerName"> & {
  /** When the maximum was set. Of equal maximums, the earlier one leads. */
  since: number;
};

export type LiveLeaderAndPrice = {
  leader: Contender | null;
  /** One step above the second-highest maximum. It must not reveal the leader's own. */
  zemPriceJpy: number;
  minNextJpy: number;
  bidders: number;
};

/** Works out the leader and the price among customers, based on the current price in Japan. */
export function findLiveLeaderAndPrice(
  real: { currentPriceJpy: number; bids: number },
  contenders: readonly Contender[],
): LiveLeaderAndPrice {
  const [leader, second] = [...contenders].sort(
    (a, b) => b.maxBidJpy - a.maxBidJpy || a.since - b.since,
  );
  const leastJpy = nextMinimumBid(real);
  const bidders = contenders.length;
  if (!leader) {
    return { leader: null, zemPriceJpy: real.currentPriceJpy, minNextJpy: leastJpy, bidders };
  }
  const aboveSecond = second ? second.maxBidJpy + bidIncrement(second.maxBidJpy) : 0;
  // The price in Japan may exceed all maximums.
  const zemPriceJpy = Math.max(leastJpy, Math.min(aboveSecond, leader.maxBidJpy));
  return { leader, zemPriceJpy, minNextJpy: zemPriceJpy + bidIncrement(zemPriceJpy), bidders };
}
