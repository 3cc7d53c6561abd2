/*
 * Shows the average rating of an item and its reviews, at first a limited number of them. The list
 * comes from one hook, and WhenLoaded uses its state to choose between the reviews and the empty
 * text. Heading, average and button count the full list, while the visible part is cut from it on
 * each render.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { counted } from "../../lib/words";
import { useV4ReviewsForItem } from "../../order/live-reviews";
import { averageRating, type OrderReview } from "../../order/order-review";
import { buttonClass } from "../../widgets/button-class";
import { Stars } from "../../widgets/Stars";
import { WhenLoaded } from "../../widgets/WhenLoaded";

/** Further reviews are shown on request. */
const SHOWN_AT_FIRST = 8;

/** The reviews of a shop product or an auction lot. */
export function ProductReviewsSection({ itemId }: { itemId: string }) {
  const { t } = useLang();
  const list = useV4ReviewsForItem(itemId);
  const { rows: reviews } = list;
  // Goes from false to true only; there is no control to fold the list again.
  const [showsAll, setShowsAll] = useState(false);
  // The order of the hook's rows is kept. With 8 reviews they all appear and there is no button;
  // with 9, the first 8 appear and the button offers to show all 9.
  const shown = showsAll ? reviews : reviews.slice(0, SHOWN_AT_FIRST);
  // Taken over all loaded reviews, not just the visible ones, so the number stays the same when
  // the rest is shown. An average of 4.666 appears as 4.7. The value can be absent, hence the
  // optional call below.
  const average = averageRating(reviews);
  return (
    <section>
      <h2 className="text-lg">
        {t("Reviews", "রিভিউ")}
        {reviews.length > 0 && ` (${reviews.length})`}
      </h2>
      <WhenLoaded
        of={list}
        empty={
          <p className="mt-2 text-muted">
            {t(
              "No reviews yet — reviews appear here once a buyer leaves one on a confirmed order.",
              "এখনো রিভিউ নেই। যাঁরা কিনেছেন, তাঁদের রিভিউ এখানে দেখবেন।",
            )}
          </p>
        }
      >
        <p className="mt-2 text-muted text-sm">
          <b className="text-ink">{average?.toFixed(1)}</b>
          {t(
            ` / 5 average, from ${counted(reviews.length, "real review")}`,
            ` / 5 গড়, ${reviews.length}টি রিভিউ থেকে`,
          )}
        </p>
        <ul className="mt-2 grid gap-x-12 md:grid-cols-2">
          {shown.map((review) => (
            <Review key={review.orderId} review={review} />
          ))}
        </ul>
        {shown.length < reviews.length && (
          <button
            type="button"
            onClick={() => setShowsAll(true)}
            className={`mt-4 ${buttonClass("plain")}`}
          >
            {t(`Show all ${reviews.length} reviews`, `সব রিভিউ দেখুন (${reviews.length}টি)`)}
          </button>
        )}
      </WhenLoaded>
    </section>
  );
}

/**
 * An empty comment leaves out its paragraph, so a review with just a rating has no gap. Line
 * breaks typed by the buyer are kept by the styling.
 */
const Review = ({ review: { buyerName, rating, comment } }: { review: OrderReview }) => (
  <li className="border-line border-b py-4">
    <p className="flex items-center gap-3 text-sm">
      <b>{buyerName}</b>
      <Stars value={rating} />
    </p>
    {comment && <p className="mt-1 whitespace-pre-line">{comment}</p>}
  </li>
);
