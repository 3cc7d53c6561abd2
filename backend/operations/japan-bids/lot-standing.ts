import type { BidRequest } from "../../../src/japan-bids/bid-request";
import { bidIncrement, nextMinimumBid } from "../../../src/pricing/bid-pricing";

export type Contender = Pick<BidRequest, "id" | "maxBidJpy" | "buyerName"> & {
  /** Since when the maximum counts: of equal ones the earlier leads. */
  since: number;
};

export type LotStanding = {
  leader: Contender | null;
  /** One bid above what the others would pay; nobody learns what the leader would. */
  zemPriceJpy: number;
  minNextJpy: number;
  bidders: number;
};

/** How customers stand against each other on a lot, given how it stands in Japan. */
export function japanLotStanding(
  real: { currentPriceJpy: number; bids: number },
  contenders: readonly Contender[],
): LotStanding {
  const [leader, second] = [...contenders].sort(
    (a, b) => b.maxBidJpy - a.maxBidJpy || a.since - b.since,
  );
  const leastJpy = nextMinimumBid(real);
  const bidders = contenders.length;
  if (!leader) {
    return { leader: null, zemPriceJpy: real.currentPriceJpy, minNextJpy: leastJpy, bidders };
  }
  const aboveSecond = second ? second.maxBidJpy + bidIncrement(second.maxBidJpy) : 0;
  // The price in Japan may have gone past everybody's maximum.
  const zemPriceJpy = Math.max(leastJpy, Math.min(aboveSecond, leader.maxBidJpy));
  return { leader, zemPriceJpy, minNextJpy: zemPriceJpy + bidIncrement(zemPriceJpy), bidders };
}
