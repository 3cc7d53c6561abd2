/** The least raise at each price, in Taka; the last holds for every higher price. */
export const AUCTION_BID_STEPS = [
  { belowBdt: 1_000, stepBdt: 10 },
  { belowBdt: 5_000, stepBdt: 50 },
  { belowBdt: 10_000, stepBdt: 100 },
  { belowBdt: 50_000, stepBdt: 500 },
  { belowBdt: Number.POSITIVE_INFINITY, stepBdt: 1_000 },
];

export const auctionBidIncrement = (priceBdt: number): number =>
  AUCTION_BID_STEPS.find(({ belowBdt }) => priceBdt < belowBdt)?.stepBdt ?? 0;

/** What somebody who isn't leading has to offer at least. */
export const auctionNextMinimumBid = (
  hasBids: boolean,
  currentBidBdt: number,
  startingBidBdt: number,
): number => (hasBids ? currentBidBdt + auctionBidIncrement(currentBidBdt) : startingBidBdt);
