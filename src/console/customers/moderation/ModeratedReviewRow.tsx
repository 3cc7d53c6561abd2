/*
 * Shows one review as a card that folds, with the buttons that fit its present state and the
 * rights of the signed-in member. The row changes nothing itself: a click passes the action's name
 * to the parent, which sends it. The new state then comes back through the `review` prop, and the
 * pills and buttons follow from it. The only state held here is whether the card is open.
 */
import { Trash2 } from "lucide-react";
import { useState } from "react";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { formatDateTime } from "../../../lib/time-text";
import { type OrderReview, reviewPhotosToShow } from "../../../order/order-review";
import { Button } from "../../../staff/kit/Button";
import { Pill } from "../../../staff/kit/Pill";
import { GREEN, GREY } from "../../../staff/kit/pill-colors";
import {
  QUEUE_ACTIONS_CLASS,
  QUEUE_TEXT_CLASS,
  QUEUE_TOGGLE_CLASS,
  QueueCard,
} from "../../../staff/kit/QueueCard";
import { useSectionAccess } from "../../../staff/section-access";
import { Stars } from "../../../widgets/Stars";

/**
 * The names are sent as they are, and the reviews desk has a success text for each. "hide" and
 * "show" undo each other, as do "feature" and "unfeature"; "delete" has no counterpart.
 */
export type ModerateReview = "hide" | "show" | "feature" | "unfeature" | "delete";

type ModeratedReviewRowProps = {
  review: OrderReview;
  /**
   * Shared by all rows of the desk, so while one review is being changed the moderating buttons of
   * the others are disabled too. Unfolding still works.
   */
  busy: boolean;
  /**
   * Returns nothing to wait for; progress comes back as `busy`, and the parent shows the outcome.
   */
  onAct: (action: ModerateReview) => void;
};

/** A review, with buttons that choose where it is visible. */
export function ModeratedReviewRow({ review, busy, onAct }: ModeratedReviewRowProps) {
  // Both rights matter for deleting: its button sits inside the `canManage` block, so `isMaster`
  // alone doesn't bring it up.
  const { canManage, isMaster } = useSectionAccess("marketplace");
  // Belongs to this row, so opening one review leaves the others folded.
  const [isOpen, setOpen] = useState(false);
  const { orderId, rating, itemTitle, comment, hidden, hiddenReason, featured } = review;
  // Builds the plain moderating buttons, so that they share the busy lock and the callback. Only
  // "feature" gets a tooltip, because it also makes the customer's photos public on the homepage.
  const button = (action: ModerateReview, label: string, primary = false) => (
    <Button
      primary={primary}
      disabled={busy}
      title={
        action === "feature" ? "Shows this review — and its photos — on the homepage" : undefined
      }
      onClick={() => onAct(action)}
    >
      {label}
    </Button>
  );
  // The buttons follow from two flags. A visible review that is featured offers "Off homepage" and
  // "Hide"; one that isn't offers "Show on homepage" and "Hide". A hidden review offers just
  // "Show", even if it is still featured, so it must be shown again before its place on the
  // homepage can change. `data-step` joins both flags, so it goes from "false false" to "true
  // false" when a plain review is hidden.
  return (
    <QueueCard isPicked={false} isFolded={!isOpen}>
      <div className={`grid grid-cols-1 gap-1.5 lg:gap-0.5 ${QUEUE_TEXT_CLASS}`}>
        <p className="flex flex-wrap items-center gap-2">
          <Stars value={rating} name={`${rating} of 5 stars`} />
          <b className="min-w-0 lg:truncate">{itemTitle}</b>
          {hidden && (
            <span className="min-w-0">
              <Pill label="Hidden" {...GREY} />
              {hiddenReason && `: ${hiddenReason}`}
            </span>
          )}
          {featured && <Pill label="On homepage" {...GREEN} />}
        </p>
        <p className="whitespace-pre-line">
          {comment && `“${comment}” `}
          <span className="text-console-muted text-xs">
            {review.buyerName || "Customer"} · {formatDateTime(review.createdAt)} ·{" "}
            <Link to={consolePaths.order(encodeURIComponent(orderId))} className="underline">
              order
            </Link>
          </span>
        </p>
        <ReviewPhotos photos={reviewPhotosToShow(review)} />
      </div>
      <div data-step={`${hidden} ${featured}`} className={QUEUE_ACTIONS_CLASS}>
        {canManage && (
          <>
            {!hidden &&
              (featured
                ? button("unfeature", "Off homepage")
                : button("feature", "Show on homepage", true))}
            {hidden ? button("show", "Show") : button("hide", "Hide")}
            {isMaster && (
              <Button
                aria-label="Delete review"
                disabled={busy}
                onClick={() => onAct("delete")}
                className="text-live!"
              >
                <Trash2 size={16} aria-hidden="true" />
              </Button>
            )}
          </>
        )}
        <Button
          aria-expanded={isOpen}
          onClick={() => setOpen(!isOpen)}
          className={`max-lg:hidden ${QUEUE_TOGGLE_CLASS}`}
        >
          {isOpen ? "Less" : "More"}
        </Button>
      </div>
    </QueueCard>
  );
}

/**
 * With no photos this yields `false`, which React renders as nothing, so no empty paragraph is
 * left. The address of each photo is its key and must not repeat within a review. `at` counts from
 * 0, hence the + 1 in the labels: the first photo is "photo 1".
 */
const ReviewPhotos = ({ photos }: { photos: readonly string[] }) =>
  photos.length > 0 && (
    <p className="flex gap-2">
      {photos.map((photo, at) => (
        <a
          key={photo}
          href={photo}
          target="_blank"
          rel="noopener noreferrer"
          aria-label={`Open photo ${at + 1} full size`}
        >
          <img
            src={photo}
            // biome-ignore lint/a11y/noRedundantAlt: the text says whose photo it is.
            alt={`Customer photo ${at + 1}`}
            loading="lazy"
            className="size-16 rounded-card border border-line object-cover"
          />
        </a>
      ))}
    </p>
  );
