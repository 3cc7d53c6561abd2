import { asRecord } from "../lib/records";

/** The members whom a seller excludes from bidding. */
export type BidderLimits = {
  /** Members with more bad ratings than good ones. */
  negativeScore: boolean;
  /** Members with at least 5 ratings, more than 20% of them bad. */
  badRatio: boolean;
  /** Members without a confirmed email address and a phone number. */
  verifiedOnly: boolean;
};

export const DEFAULT_BIDDER_LIMITS: BidderLimits = {
  negativeScore: true,
  badRatio: true,
  verifiedOnly: false,
};

export function normaliseBidderLimits(stored: unknown): BidderLimits {
  const limits = asRecord(stored);
  return {
    negativeScore: limits.negativeScore !== false,
    badRatio: limits.badRatio !== false,
    verifiedOnly: limits.verifiedOnly === true,
  };
}
