/*
 * Shows recent reviews with their figures, narrows them by a filter kept in the page address, and
 * carries out what staff choose in a row. Figures, counts and the shown rows all derive from the
 * one loaded list, so they change together when it does. An action first asks whatever it needs to
 * ask, then sends the request and puts the result above the rows. One busy flag covers all rows,
 * so actions run one after another.
 */
import { useState } from "react";
import { useAddressChoice } from "../../../base/address-choices";
import { useBusy } from "../../../lib/hooks";
import { useRecentV4Reviews } from "../../../order/live-reviews";
import { averageRating, type OrderReview, reviewPhotosToShow } from "../../../order/order-review";
import { toMessage } from "../../../staff/kit/DeskNotice";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { OutcomeText } from "../../../staff/kit/OutcomeText";
import { QueueRows } from "../../../staff/kit/QueueRows";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { STAT_LINE_CLASS, StatTile } from "../../../staff/kit/StatTile";
import { sendModeration } from "../../../staff/moderate";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { ModeratedReviewRow, type ModerateReview } from "./ModeratedReviewRow";

/**
 * The average and the counts cover no more than this many reviews, not all that were ever written.
 */
const RECENT = 150;

/**
 * Includes 2 itself, so a rating of 2 is low and 3 is not. The tile and the filter share this test
 * and can't disagree.
 */
const isLow = ({ rating }: OrderReview): boolean => rating <= 2;

/**
 * The order here is the order of the tabs. Filters overlap: a hidden one-star review with photos
 * appears under four of the five. `isCounted` is off where the tiles above already give the
 * number.
 */
const FILTERS = {
  all: { label: "All", has: () => true, isCounted: false },
  photos: {
    label: "With photos",
    // The same function picks the photos a row displays, so a review counts as having photos only
    // if some would be shown.
    has: (review) => reviewPhotosToShow(review).length > 0,
    isCounted: true,
  },
  homepage: { label: "On homepage", has: ({ featured }) => featured, isCounted: true },
  low: { label: "1–2 stars", has: isLow, isCounted: false },
  hidden: { label: "Hidden", has: ({ hidden }) => hidden, isCounted: true },
} as const satisfies Record<
  string,
  { label: string; has: (review: OrderReview) => boolean; isCounted: boolean }
>;

type Filter = keyof typeof FILTERS;

/**
 * The cast is needed because `Object.keys` is typed as plain strings.
 */
const FILTER_KEYS = Object.keys(FILTERS) as Filter[];

/**
 * The `Record` type makes the compiler demand a text for each action, also for one added later.
 */
const DONE: Record<ModerateReview, string> = {
  hide: "Hidden from shoppers.",
  show: "Shown again.",
  feature: "Now on the homepage (with its photos).",
  unfeature: "Removed from the homepage.",
  delete: "Review deleted.",
};

/** Reviews of orders, and where each is visible. */
export function ReviewsDesk() {
  const reviews = useRecentV4Reviews(RECENT, true);
  const { rows } = reviews;
  const [filter, setFilter] = useAddressChoice("reviews", FILTER_KEYS);
  const { busy, run } = useBusy();
  const [outcome, setOutcome] = useState({ ok: true, text: "" });
  const shown = rows.filter(FILTERS[filter].has);
  const low = rows.filter(isLow).length;

  // Questions to the staff come before `run`, so a cancelled dialog sends nothing and leaves the
  // previous outcome in place.
  function act(orderId: string, action: ModerateReview) {
    const reason = action === "hide" ? prompt("Why hide it? (only staff see this)") : "";
    // Only `null` means cancelled. A hide confirmed with no reason goes ahead, and so do the other
    // actions, which have an empty one; a plain falsy check would stop them all.
    if (reason === null) return;
    if (action === "delete" && !confirm("Delete this review for good?")) return;
    run(async () => {
      // Clears the last outcome, so an old success isn't taken for the result of the request now
      // under way.
      setOutcome({ ok: true, text: "" });
      const answer = await sendModeration({ kind: "review", id: orderId, action, reason });
      setOutcome(toMessage(answer, DONE[action]));
    });
  }

  // Ratings of 5 and 2 give "3.50 ★"; if there is no average, the tile reads "— ★". The low tile
  // turns red only above zero.
  return (
    <WhenLoaded of={reviews} failure="Could not load the reviews.">
      <div className={STAT_LINE_CLASS}>
        <StatTile label="Recent reviews" value={rows.length} />
        <StatTile label="Average" value={`${averageRating(rows)?.toFixed(2) ?? "—"} ★`} />
        <StatTile label="1–2 stars" value={low} {...(low > 0 && { color: "#B91C1C" })} />
      </div>
      <SegmentedTabs
        label="Reviews"
        value={filter}
        onChange={setFilter}
        options={FILTER_KEYS.map((key) => {
          const { label, has, isCounted } = FILTERS[key];
          // Spreading `false` adds nothing, so an uncounted filter has no `count` at all, whereas
          // a counted one without matches gets 0.
          return { key, label, ...(isCounted && { count: rows.filter(has).length }) };
        })}
      />
      <OutcomeText outcome={outcome} />
      {shown.length > 0 ? (
        <QueueRows>
          {shown.map((review) => (
            <ModeratedReviewRow
              key={review.orderId}
              review={review}
              busy={busy}
              onAct={(action) => act(review.orderId, action)}
            />
          ))}
        </QueueRows>
      ) : (
        <EmptyCard text="No reviews here." />
      )}
    </WhenLoaded>
  );
}
