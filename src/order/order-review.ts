import { publicText } from "../base/contact-details";
import { firstNameOf } from "../lib/names";
import { sumOf } from "../lib/numbers";
import { flag, type ReadBy, record, text, texts, time } from "../lib/record-table";
import { asNumber, asText, asTexts } from "../lib/records";
import { cutText } from "../lib/words";
import { storedFilePath } from "../platform/stored-files";
import type { Order } from "./order";
import { DELIVERED_ORDER_STATUSES, isAt } from "./status";

export const MAX_REVIEW_PHOTOS = 3;
export const MAX_REVIEW_LENGTH = 5_000;
const NAMELESS_REVIEWER = "Zemora customer";

/** The buyer's name as shown to others: the first name only. */
export const reviewerName = (fullName: string): string =>
  fullName === NAMELESS_REVIEWER ? fullName : firstNameOf(fullName) || NAMELESS_REVIEWER;

/** A buyer's review of an order and its seller, `v4Reviews/{orderId}`. */
export const ORDER_REVIEW = record({
  orderId: text(),
  kind: text(),
  buyerId: text(),
  buyerName: (stored) => cutText(reviewerName(asText(stored)), 100),
  sellerId: text(),
  itemId: text(),
  itemTitle: text(),
  /** 1 to 5 stars; auctions use 5, 3 and 1. */
  rating: (stored) => Math.min(5, Math.max(1, Math.round(asNumber(stored)))),
  comment: publicText(MAX_REVIEW_LENGTH),
  /** As stored; `reviewPhotosToShow` returns those that may be shown. */
  photos: texts,
  /** Hidden by staff, with the reason. */
  hidden: flag,
  hiddenReason: text(),
  /** Selected by staff for the home page. */
  featured: flag,
  createdAt: time,
});

export type OrderReview = ReadBy<typeof ORDER_REVIEW>;

export const toOrderReview = (orderId: string, data: Record<string, unknown>): OrderReview => ({
  ...ORDER_REVIEW(data),
  orderId,
});

/** Only the buyer of a delivered order knows what arrived. */
export const isReviewable = (order: Pick<Order, "status">): boolean =>
  isAt(DELIVERED_ORDER_STATUSES, order);

/** The unrounded mean; null without reviews. */
export const averageRating = (reviews: readonly { rating: number }[]): number | null =>
  reviews.length > 0 ? sumOf(reviews, ({ rating }) => rating) / reviews.length : null;

export const reviewPhotoFolder = (buyerId: string): string => `v4-review-photos/${buyerId}/`;

/** The photos that the buyer uploaded for reviews; any other address is left out. */
export function reviewPhotosToShow({
  buyerId,
  photos,
}: {
  buyerId: string;
  photos?: unknown;
}): string[] {
  if (!buyerId) return [];
  const isOwn = (address: string) =>
    storedFilePath(address)?.startsWith(reviewPhotoFolder(buyerId)) ?? false;
  return asTexts(photos).filter(isOwn).slice(0, MAX_REVIEW_PHOTOS);
}

const MIN_HOMEPAGE_COMMENT = 12;

/** Reviews for the home page: those selected by staff first, then other positive ones. */
export function pickHomepageReviews(
  reviews: readonly OrderReview[],
  count = 4,
): (OrderReview & { shownPhotos: string[] })[] {
  const shown = reviews.filter(({ hidden }) => !hidden);
  const featured = shown.filter((review) => review.featured);
  const praising = shown.filter(
    ({ featured, rating, comment }) =>
      !featured && rating >= 4 && comment.trim().length >= MIN_HOMEPAGE_COMMENT,
  );
  return [...featured, ...praising].slice(0, count).map((review) => ({
    ...review,
    shownPhotos: review.featured ? reviewPhotosToShow(review) : [],
  }));
}
