import { sumOf } from "../lib/numbers";
import { number, oneOf, orNull, type ReadBy, record, text, texts, time } from "../lib/record-table";

export const MAX_ITEM_REVIEW_PHOTOS = 6;
export const MAX_ITEM_REVIEW_PHOTO_BYTES = 8 * 1024 * 1024;

/** A buyer's review of an item from Japan, `reviews/{id}`. Only the worker writes it. */
export const ITEM_REVIEW = record({
  itemId: text(),
  /** 1 to 5. */
  rating: number(),
  text: text(),
  customerName: text(),
  /** Null for a guest. */
  customerUid: orNull(text()),
  /** Only the end of the number, because reviews are public. */
  orderNumber: text(),
  photoUrls: texts,
  status: oneOf("published", "hidden"),
  verified: (stored) => stored !== false,
  createdAt: time,
});

export type ItemReview = ReadBy<typeof ITEM_REVIEW> & { id: string };

export type RatingSummary = {
  average: number;
  count: number;
  /** The number of reviews for each rating. */
  breakdown: Record<1 | 2 | 3 | 4 | 5, number>;
};

export function summarizeRatings(reviews: readonly Pick<ItemReview, "rating">[]): RatingSummary {
  const breakdown = { 1: 0, 2: 0, 3: 0, 4: 0, 5: 0 };
  for (const { rating } of reviews) {
    breakdown[Math.min(5, Math.max(1, Math.round(rating))) as 1 | 2 | 3 | 4 | 5]++;
  }
  const sum = sumOf(reviews, ({ rating }) => rating);
  const count = reviews.length;
  return { average: count && sum / count, count, breakdown };
}

export const itemReviewPhotoFolder = (itemId: string): string => `reviews/${itemId}/`;
