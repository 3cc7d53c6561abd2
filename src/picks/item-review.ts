import { asNumber, asText, asTexts } from "../lib/records";
import { toMillis } from "../lib/time";

export const MAX_ITEM_REVIEW_PHOTOS = 6;
export const MAX_ITEM_REVIEW_PHOTO_BYTES = 8 * 1024 * 1024;

/** Buyers of an item from Japan say what they think of it, `reviews/{id}`. The worker writes it. */
export type ItemReview = {
  id: string;
  itemId: string;
  /** 1 to 5. */
  rating: number;
  text: string;
  customerName: string;
  /** Null for a guest. */
  customerUid: string | null;
  /** Everybody can read reviews, so only the end of the number is there. */
  orderNumber: string;
  photoUrls: string[];
  status: "published" | "hidden";
  verified: boolean;
  createdAt: number;
};

export const toItemReview = (id: string, data: Record<string, unknown>): ItemReview => ({
  id,
  itemId: asText(data.itemId),
  rating: asNumber(data.rating),
  text: asText(data.text),
  customerName: asText(data.customerName),
  customerUid: asText(data.customerUid) || null,
  orderNumber: asText(data.orderNumber),
  photoUrls: asTexts(data.photoUrls),
  status: data.status === "hidden" ? "hidden" : "published",
  verified: data.verified !== false,
  createdAt: toMillis(data.createdAt),
});

export type RatingSummary = {
  average: number;
  count: number;
  /** How many reviews gave each number of stars. */
  breakdown: Record<1 | 2 | 3 | 4 | 5, number>;
};

export function summarizeRatings(reviews: readonly Pick<ItemReview, "rating">[]): RatingSummary {
  const breakdown = { 1: 0, 2: 0, 3: 0, 4: 0, 5: 0 };
  for (const { rating } of reviews) {
    breakdown[Math.min(5, Math.max(1, Math.round(rating))) as 1 | 2 | 3 | 4 | 5]++;
  }
  const sum = reviews.reduce((total, { rating }) => total + rating, 0);
  const count = reviews.length;
  return { average: count && sum / count, count, breakdown };
}

export const itemReviewPhotoFolder = (itemId: string): string => `reviews/${itemId}/`;
