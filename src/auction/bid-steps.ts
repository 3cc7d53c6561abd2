/** The minimum raise for each price range, in Taka. The last one applies to all higher prices. */
export const AUCTION_BID_STEPS = [
  { belowBdt: 1_000, stepBdt: 10 },
  { belowBdt: 5_000, stepBdt: 50 },
  { belowBdt: 10_000, stepBdt: 100 },
  { belowBdt: 50_000, stepBdt: 500 },
  { belowBdt: Number.POSITIVE_INFINITY, stepBdt: 1_000 },
];

export const auctionBidIncrement = (priceBdt: number): number =>
  AUCTION_BID_STEPS.find(({ belowBdt }) => priceBdt < belowBdt)?.stepBdt ?? 0;

/** The lowest bid for somebody who isn't leading. */
export const auctionNextMinimumBid = (
  hasBids: boolean,
  currentBidBdt: number,
  startingBidBdt: number,
): number => (hasBids ? currentBidBdt + auctionBidIncrement(currentBidBdt) : startingBidBdt);
