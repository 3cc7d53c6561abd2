/** The least raise at each price, in Taka; the last holds for every higher price. */
export const AUCTION_BID_STEPS = [
  { belowBdt: 1_000, stepBdt: 10 },
  { belowBdt: 5_000, stepBdt: 50 },
  { belowBdt: 10_000, stepBdt: 100 },
  { belowBdt: 50_000, stepBdt: 500 },
  { belowBdt: Number.POSITIVE_INFINITY, stepBdt: 1_000 },
];

/** Where the seller has chosen so, a bid in the last minutes moves the end as many minutes on. */
export const AUCTION_EXTENSION_MINUTES = 5;
