import { number, type ReadBy, record, text, time } from "../lib/record-table";

export const MAX_BUYER_COMMENT = 1_000;

/** A seller's rating of the buyer of an order, `v4BuyerRatings/{orderId}`. */
export const BUYER_RATING = record({
  orderId: text(),
  sellerId: text(),
  buyerId: text(),
  itemTitle: text(),
  /** 5, 3 or 1 star. */
  rating: number(),
  comment: text(MAX_BUYER_COMMENT),
  createdAt: time,
});

export type BuyerRating = ReadBy<typeof BUYER_RATING>;
