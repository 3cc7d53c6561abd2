/*
 * Shows order reviews as a grid of quotes with stars, a mark for the verified order and a line of
 * facts. WhenLoaded receives the whole live list along with a skeleton and an empty text, while
 * the quotes are cut and shortened here.
 */
import { BadgeCheck } from "lucide-react";
import { useLang } from "../../base/lang";
import { cutText } from "../../lib/words";
import type { OrderReview } from "../../order/order-review";
import type { LiveList } from "../../platform/live";
import { Stars } from "../../widgets/Stars";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { reviewMonth } from "./positive-reviews";
import { QUOTE_GRID, QuoteSkeleton, ReviewQuote } from "./ReviewQuote";
import { ReviewsHeading } from "./ReviewsHeading";

/**
 * The first rows in the order given; nothing is sorted here.
 */
const SHOWN = 12;
const TITLE_LENGTH = 50;

/**
 * Gives "Anna" for "  Anna  Lee ". A blank name gives an empty string, which the caller replaces
 * with "Customer".
 */
const firstWord = (name: string): string => name.trim().split(/\s+/)[0] ?? "";

/** Buyers' reviews of their orders. */
export function VerifiedReviews({ reviews }: { reviews: LiveList<OrderReview> }) {
  // The quotes are built as children before WhenLoaded decides what to show, so rows must be a
  // list even during loading. Facts that turn out empty are skipped by ReviewQuote.
  const { bn, t } = useLang();
  return (
    <section aria-labelledby="verified-h">
      <ReviewsHeading
        id="verified-h"
        title={t("Verified Zemora buyers", "Zemora থেকে যাঁরা কিনেছেন")}
        subtitle={t("Left on real Zemora orders after delivery.", "আসল অর্ডার, ডেলিভারির পর লেখা।")}
      />
      <WhenLoaded
        of={reviews}
        skeleton={<QuoteSkeleton />}
        empty={
          <p className="text-muted">
            {t(
              "Order reviews appear here once customers leave them on their delivered orders.",
              "ডেলিভারি পাওয়ার পর কাস্টমাররা রিভিউ দিলে এখানে দেখবেন।",
            )}
          </p>
        }
      >
        <ul className={QUOTE_GRID}>
          {reviews.rows.slice(0, SHOWN).map(({ orderId, rating, comment, ...review }) => (
            <ReviewQuote
              key={orderId}
              head={
                <>
                  <Stars value={rating} />
                  <span className="inline-flex items-center gap-1 text-success">
                    <BadgeCheck size={16} aria-hidden="true" />
                    {t("Verified order", "আসল অর্ডার")}
                  </span>
                </>
              }
              text={comment.trim()}
              facts={[
                firstWord(review.buyerName) || t("Customer", "কাস্টমার"),
                cutText(review.itemTitle, TITLE_LENGTH),
                reviewMonth(review.createdAt, bn),
              ]}
            />
          ))}
        </ul>
      </WhenLoaded>
    </section>
  );
}
