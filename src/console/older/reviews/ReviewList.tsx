/*
 * Lists customer reviews as cards with rating, order details and photos, and lets staff with the
 * right to manage hide or republish them. WhenLoaded covers loading, failure and an empty list, so
 * the card list itself deals with rows alone. A press writes the new status, and the card shows it
 * when the live rows bring it back.
 */
import { formatDhakaDate } from "../../../lib/dhaka-dates";
import { resolveHttpUrl } from "../../../lib/links";
import type { ItemReview } from "../../../picks/item-review";
import { setReviewStatus } from "../../../picks/moderate-reviews";
import type { LiveList } from "../../../platform/live";
import { CardList } from "../../../staff/kit/CardList";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { Pill } from "../../../staff/kit/Pill";
import { RED } from "../../../staff/kit/pill-colors";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { Stars } from "../../../widgets/Stars";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { HideButton } from "./HideButton";
import { ModerationCard } from "./ModerationCard";

type ReviewListProps = { reviews: LiveList<ItemReview>; canManage: boolean };

export const ReviewList = ({ reviews, canManage }: ReviewListProps) => (
  <WhenLoaded
    of={reviews}
    skeleton={<LoadingQueue />}
    failure="Could not load the reviews."
    empty={<EmptyCard text="No reviews yet." />}
  >
    <CardList
      rows={reviews.rows}
      rowKey={({ id }) => id}
      card={(review) => <ReviewCard review={review} canManage={canManage} />}
    />
  </WhenLoaded>
);

/**
 * Any status other than hidden counts as shown. Unhiding goes straight to published, as a review
 * has no waiting state to return to here, unlike a question.
 */
function ReviewCard({ review, canManage }: { review: ItemReview; canManage: boolean }) {
  const { id, rating, customerName, status, itemId, orderNumber, createdAt, text } = review;
  const isHidden = status === "hidden";
  return (
    <ModerationCard
      isHidden={isHidden}
      actions={
        canManage && (
          <HideButton
            isHidden={isHidden}
            onPress={() => setReviewStatus(id, isHidden ? "published" : "hidden")}
          />
        )
      }
    >
      <p className="flex flex-wrap items-center gap-2">
        <Stars value={rating} />
        <b className="font-semibold text-console-heading">{customerName}</b>
        {isHidden && <Pill label="Hidden" {...RED} />}
      </p>
      <p className="text-console-muted text-xs">
        Item {itemId} · Order {orderNumber} · {formatDhakaDate(createdAt)}
      </p>
      <p className="whitespace-pre-line">{text}</p>
      <Photos addresses={review.photoUrls} />
    </ModerationCard>
  );
}

/**
 * Addresses that cannot be shown leave no list item behind. If none remain, the list has no
 * children and the empty variant hides it, so it takes no space in the card.
 */
const Photos = ({ addresses }: { addresses: readonly string[] }) => (
  <ul aria-label="Photos" className="flex flex-wrap gap-2 empty:hidden">
    {addresses.map((address) => {
      // Turns a stored address into a full one: "/images/pen.webp" becomes the site's origin
      // followed by that path. An address such as "javascript:alert(1)" gives no result, so it
      // becomes neither a link nor an image source.
      const url = resolveHttpUrl(address, location.origin);
      return (
        url && (
          <li key={address}>
            <ExternalLink href={url}>
              <img
                src={url}
                alt="Sent by the customer"
                loading="lazy"
                className="size-20 rounded-card border border-line bg-image-surface object-cover"
              />
            </ExternalLink>
          </li>
        )
      );
    })}
  </ul>
);
