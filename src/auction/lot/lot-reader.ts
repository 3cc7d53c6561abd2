import type { AuctionListing } from "../auction-listing";
import { hasBids } from "../lot-state";

/** The visitor's relation to the lot. */
export type LotReader = {
  /** Null for a guest. */
  userId: string | null;
  isSeller: boolean;
  isLeading: boolean;
  /** The visitor's maximum bid; null without a valid bid, and while it loads. */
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

/** A maximum bid, or a purchase at the fixed price. */
export type BidKind = "bid" | "buy_now";
