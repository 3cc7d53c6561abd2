/*
 * Shows order reviews as a list, newest first, with a message in its place when there are none.
 * The live list's state decides what `WhenLoaded` renders, while the rows are drawn from a copy:
 * `sort` reorders an array in place, and these rows belong to the caller. Empty comments and item
 * titles leave no element behind, and a missing buyer name becomes a general word.
 */
import { useLang } from "../../base/lang";
import { newestFirst } from "../../lib/time";
import type { OrderReview } from "../../order/order-review";
import type { LiveList } from "../../platform/live";
import { Stars } from "../../widgets/Stars";
import { WhenLoaded } from "../../widgets/WhenLoaded";

/**
 * A time of 0 gives an empty string rather than 01/01/1970. The day is that of the viewer's own
 * time zone.
 */
const formatDate = (ms: number): string => (ms ? new Date(ms).toLocaleDateString("en-GB") : "");

export function SellerReviews({ reviews }: { reviews: LiveList<OrderReview> }) {
  const { t } = useLang();
  // `failed: false` stands after the spread, so it replaces the flag that came with the list.
  return (
    <WhenLoaded
      of={{ ...reviews, failed: false }}
      empty={
        <p className="py-12 text-center text-muted">
          {t(
            "No ratings yet. Ratings appear after buyers receive their items.",
            "এখনো রেটিং নেই। ক্রেতারা পণ্য হাতে পাওয়ার পর রেটিং দেখবেন।",
          )}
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
                <b>{buyerName || t("Buyer", "ক্রেতা")}</b>
                <span className="text-muted">{formatDate(createdAt)}</span>
              </p>
              {comment && <p className="whitespace-pre-line">{comment}</p>}
              {itemTitle && (
                <p className="text-muted text-sm">
                  {t("Item:", "পণ্য:")} {itemTitle}
                </p>
              )}
            </li>
          ))}
      </ul>
    </WhenLoaded>
  );
}
