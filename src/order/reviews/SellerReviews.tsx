/*
 * Lists the reviews of a seller's orders, newest first, or a note when there are none. WhenLoaded
 * chooses between the states and is told that the list hasn't failed, whatever the list itself
 * says. The rows are copied before sorting, because sort changes an array in place and this one
 * belongs to the caller.
 */
import { newestFirst } from "../../lib/time";
import type { LiveList } from "../../platform/live";
import { Stars } from "../../widgets/Stars";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import type { OrderReview } from "../order-review";

/**
 * A time of 0 counts as no date and gives an empty text; otherwise it would read 01/01/1970 or the
 * day before, depending on the time zone.
 */
const formatDate = (ms: number): string => (ms ? new Date(ms).toLocaleDateString("en-GB") : "");

/** What buyers have said after their orders. */
export const SellerReviews = ({ reviews }: { reviews: LiveList<OrderReview> }) => (
  <WhenLoaded
    of={{ ...reviews, failed: false }}
    empty={
      <p className="py-12 text-center text-muted">
        No ratings yet. Ratings appear after buyers receive their items.
      </p>
    }
  >
    <ul className="max-w-3xl">
      {[...reviews.rows]
        .sort(newestFirst)
        .map(({ orderId, rating, buyerName, createdAt, comment, itemTitle }) => (
          <li key={orderId} className="grid gap-1 border-line border-b py-4">
            <p className="flex flex-wrap items-center gap-x-3 text-sm">
              <Stars value={rating} />
              <b>{buyerName || "Buyer"}</b>
              <span className="text-muted">{formatDate(createdAt)}</span>
            </p>
            {comment && <p className="whitespace-pre-line">{comment}</p>}
            {itemTitle && <p className="text-muted text-sm">Item: {itemTitle}</p>}
          </li>
        ))}
    </ul>
  </WhenLoaded>
);
