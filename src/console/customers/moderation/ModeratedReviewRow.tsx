import { Trash2 } from "lucide-react";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { formatDateTime } from "../../../lib/time-text";
import { type OrderReview, reviewPhotosToShow } from "../../../order/order-review";
import { Button } from "../../../staff/kit/Button";
import { Pill } from "../../../staff/kit/Pill";
import { GREEN, GREY } from "../../../staff/kit/pill-colors";
import { useSectionAccess } from "../../../staff/section-access";
import { Stars } from "../../../widgets/Stars";

export type ModerateReview = "hide" | "show" | "feature" | "unfeature" | "delete";

type ModeratedReviewRowProps = {
  review: OrderReview;
  busy: boolean;
  onAct: (action: ModerateReview) => void;
};

/** A review, with buttons that choose where it is visible. */
export function ModeratedReviewRow({ review, busy, onAct }: ModeratedReviewRowProps) {
  const { canManage, isMaster } = useSectionAccess("marketplace");
  const { orderId, rating, itemTitle, comment, hidden, hiddenReason, featured } = review;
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
  return (
    <li
      className={`wrap-anywhere grid grid-cols-1 gap-2 border-line p-4 not-first:border-t md:grid-cols-[minmax(0,1fr)_auto] ${hidden ? "bg-[#F9FAFB] text-console-muted" : ""}`}
    >
      <div className="grid min-w-0 grid-cols-1 gap-1.5">
        <p className="flex flex-wrap items-center gap-2">
          <Stars value={rating} name={`${rating} of 5 stars`} />
          <b>{itemTitle}</b>
          {hidden && (
            <span className="min-w-0">
              <Pill label="Hidden" {...GREY} />
              {hiddenReason && `: ${hiddenReason}`}
            </span>
          )}
          {featured && <Pill label="On homepage" {...GREEN} />}
        </p>
        {comment && <p className="whitespace-pre-line">“{comment}”</p>}
        <ReviewPhotos photos={reviewPhotosToShow(review)} />
        <p className="text-console-muted text-xs">
          {review.buyerName || "Customer"} · {formatDateTime(review.createdAt)} ·{" "}
          <Link to={consolePaths.order(encodeURIComponent(orderId))} className="underline">
            order
          </Link>
        </p>
      </div>
      {canManage && (
        <div data-step={`${hidden} ${featured}`} className="flex flex-wrap items-start gap-2">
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
        </div>
      )}
    </li>
  );
}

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
