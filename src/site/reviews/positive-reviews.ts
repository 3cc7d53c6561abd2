import { formatMonth } from "../../lib/dhaka-dates";
import { roundTo } from "../../lib/money";
import { averageRating, type OrderReview } from "../../order/order-review";

const MIN_COMMENT = 3;

/** Returns the reviews for the public page: at least four stars, with a text. */
export const positiveReviews = (reviews: readonly OrderReview[]): OrderReview[] =>
  reviews.filter(
    ({ hidden, rating, comment }) => !hidden && rating >= 4 && comment.trim().length >= MIN_COMMENT,
  );

/** The average rating, such as "4.3" or "5"; null without reviews. */
export function averageText(reviews: readonly OrderReview[]): string | null {
  const average = averageRating(reviews);
  return average === null ? null : String(roundTo(average, 1));
}

/** "Nov 2025"; empty without a date. */
export const reviewMonth = (ms: number | null, bn = false): string =>
  ms ? formatMonth(ms, bn) : "";
