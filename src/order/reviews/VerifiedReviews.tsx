/*
 * Renders order reviews as a grid of quotes, each with its stars and a badge. The rows are shown
 * in the order in which they come in; choosing and sorting them is up to the caller. WhenLoaded
 * picks the skeleton, the empty note or the grid from the state of the list.
 */
import { BadgeCheck } from "lucide-react";
import type { LiveList } from "../../platform/live";
import { Stars } from "../../widgets/Stars";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import type { OrderReview } from "../order-review";
import { reviewMonth } from "./praising-reviews";
import { QUOTE_GRID, QuoteSkeleton, ReviewQuote } from "./ReviewQuote";
import { SectionHeading } from "./SectionHeading";

/**
 * Limits the grid alone; a caller that counts or averages the same rows still has all of them.
 */
const SHOWN = 12;
/**
 * In characters, cut without an ellipsis: a title of 60 loses its last 10.
 */
const TITLE_LENGTH = 50;

/**
 * Keeps the rest of the name off the page. Trimming comes first, as a leading space would make the
 * first piece empty; a blank name gives "Customer".
 */
const firstWord = (name: string): string => name.trim().split(/\s+/)[0] || "Customer";

/** What buyers have said of their orders. */
export const VerifiedReviews = ({ reviews }: { reviews: LiveList<OrderReview> }) => (
  <section aria-labelledby="verified-h">
    <SectionHeading
      id="verified-h"
      title="Verified Zemora buyers"
      subtitle="Left on real Zemora orders after delivery."
    />
    <WhenLoaded
      of={reviews}
      skeleton={<QuoteSkeleton />}
      empty={
        <p className="text-muted">
          Order reviews appear here once customers leave them on their delivered orders.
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
                  Verified order
                </span>
              </>
            }
            text={comment.trim()}
            facts={[
              firstWord(review.buyerName),
              review.itemTitle.slice(0, TITLE_LENGTH),
              reviewMonth(review.createdAt),
            ]}
          />
        ))}
      </ul>
    </WhenLoaded>
  </section>
);
