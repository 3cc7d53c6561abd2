/*
 * Sums up an item's reviews in one line of stars, average and count.
 */
import { useLang } from "../../base/lang";
import { counted } from "../../lib/words";
import type { LiveList } from "../../platform/live";
import { Stars } from "../../widgets/Stars";
import { type ItemReview, summarizeRatings } from "../item-review";

/** Such as "4.5 (2 reviews)". */
export function RatingRow({ reviews }: { reviews: LiveList<ItemReview> }) {
  const { t } = useLang();
  const { average, count } = summarizeRatings(reviews.rows);
  // Zero rows can also mean that loading isn't finished or has failed. "No reviews yet" is
  // therefore hidden in those cases.
  if (count === 0) {
    return (
      // The line reserves its space while it loads.
      <p
        className={`flex items-center gap-2 text-muted text-sm ${reviews.loading || reviews.failed ? "invisible" : ""}`}
      >
        <Stars value={0} />
        {t("No reviews yet", "এখনো রিভিউ নেই")}
      </p>
    );
  }
  // The number keeps one decimal while the stars take a whole value: an average of 4.5 reads "4.5"
  // beside five stars.
  const rating = average.toFixed(1);
  return (
    <p className="flex items-center gap-2 text-sm">
      <Stars value={Math.round(average)} text={rating} />
      <span>
        <b>{rating}</b> ({t(counted(count, "review"), `${count}টি রিভিউ`)})
      </span>
    </p>
  );
}
