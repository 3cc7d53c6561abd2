import { asRecord } from "../lib/records";

/** Whom a seller doesn't let bid. */
export type BidderLimits = {
  /** Members with more bad ratings than good ones. */
  negativeScore: boolean;
  /** Members with 5 or more ratings, of which more than 20 % are bad. */
  badRatio: boolean;
  /** Members without a confirmed e-mail address and a phone number. */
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
