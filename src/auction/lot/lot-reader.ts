import type { AuctionListing } from "../auction-listing";
import { hasBids } from "../lot-state";

/** How whoever looks at a lot stands to it. */
export type LotReader = {
  /** Null for a guest. */
  userId: string | null;
  isSeller: boolean;
  isLeading: boolean;
  /** The most that the reader will pay; null without a bid that counts, and until it has been read. */
  ownMaxBdt: number | null;
};

export const readerOf = (
  lot: AuctionListing,
  userId: string | null,
  ownMaxBdt: number | null,
): LotReader => ({
  userId,
  ownMaxBdt: hasBids(lot) ? ownMaxBdt : null,
  isSeller: userId !== null && userId === lot.sellerId,
  isLeading: userId !== null && hasBids(lot) && userId === lot.currentBidderId,
});

/** A maximum bid, or the purchase at the buy-it-now price. */
export type BidKind = "bid" | "buy_now";
