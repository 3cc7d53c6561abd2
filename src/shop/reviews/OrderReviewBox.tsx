/*
 * Decides what a buyer sees under an order: nothing, the review already given, or a button that
 * opens the form. OrderReviewBox looks up the user's review first and hands over to GivenReview or
 * ReviewOffer. ReviewOffer owns the draft, including whether the form is open, and loads the
 * form's code when it is first needed.
 */
import { useV4UserProfile } from "../../account/live-profile";
import { useLang } from "../../base/lang";
import { usePhotoDraft } from "../../base/use-draft-files";
import { useLazyModule } from "../../lib/hooks";
import { isReviewable, type OrderReview } from "../../order/order-review";
import { RATING_LEVEL_LABELS, ratingLevelOf } from "../../order/rating-levels";
import type { ReviewableOrder } from "../../order/submit-review";
import { useAuthUser } from "../../platform/session";
import { buttonClass } from "../../widgets/button-class";
import { useOwnReview } from "./own-reviews";

const loadForm = () => import("./OrderReviewForm");

/** The buyer's review of an order, or the form to write one. */
export function OrderReviewBox({ order }: { order: ReviewableOrder }) {
  const { user } = useAuthUser();
  const isOffered = user !== null && isReviewable(order);
  // Hooks must run on every render, so the lookup is called with an empty id when no review is
  // offered.
  const { value: review, loading, failed } = useOwnReview(isOffered ? order.id : "");
  // Showing nothing until the answer is known keeps the button from appearing on an order that
  // already has a review. The same holds after a failed lookup.
  if (!isOffered || loading || failed) return null;
  if (review) return <GivenReview review={review} />;
  return <ReviewOffer order={order} uid={user.uid} accountName={user.displayName ?? ""} />;
}

function GivenReview({ review: { kind, rating, comment } }: { review: OrderReview }) {
  const { t, say } = useLang();
  return (
    <p className="text-sm">
      {t("You rated this order", "আপনার রেটিং:")}{" "}
      {kind === "auction" ? say(RATING_LEVEL_LABELS[ratingLevelOf(rating)]) : `${rating}/5`}
      {comment && `: "${comment}"`}
    </p>
  );
}

/**
 * Five stars are preselected, so a buyer who changes nothing submits a 5.
 */
const NO_REVIEW = { isOpen: false, rating: 5, comment: "" };

type ReviewOfferProps = { order: ReviewableOrder; uid: string; accountName: string };

function ReviewOffer({ order, uid, accountName }: ReviewOfferProps) {
  const { t } = useLang();
  const { value: profile } = useV4UserProfile(uid);
  // Keyed by order, so that drafts for several orders on one page stay apart.
  const typed = usePhotoDraft(`review ${order.id}`, NO_REVIEW);
  const open = typed.draft.isOpen;
  const form = useLazyModule(loadForm, open);
  // After the click the button remains, disabled, until the form's code has arrived.
  if (!open || !form) {
    return (
      <button
        type="button"
        disabled={open}
        onClick={() => typed.change({ isOpen: true })}
        className={buttonClass("plain", "small")}
      >
        {t("Leave a review", "রিভিউ দিন")}
      </button>
    );
  }
  // `||` rather than `??`, so a profile name that is blank after trimming also falls back to the
  // account name. Closing changes only `isOpen`; stars, text and photos stay in the draft.
  return (
    <form.OrderReviewForm
      order={order}
      uid={uid}
      buyerName={profile?.fullName.trim() || accountName}
      typed={typed}
      onClose={() => typed.change({ isOpen: false })}
    />
  );
}
