import { flag, number, type ReadBy, record, text, time } from "../lib/record-table";

/** One bid on a lot, `v4AuctionBids/{id}`. Only the back end writes it. */
export const AUCTION_BID = record({
  listingId: text(),
  bidderId: text(),
  amountBdt: number(),
  bidderNote: text(),
  /** An automatic bid within the bidder's maximum. */
  auto: flag,
  /** The sequence of bids with the same time. */
  seq: number(),
  createdAt: time,
});

export type AuctionBid = ReadBy<typeof AUCTION_BID> & { id: string };

export const latestBidFirst = (a: AuctionBid, b: AuctionBid): number =>
  b.createdAt - a.createdAt || b.seq - a.seq || b.amountBdt - a.amountBdt;
