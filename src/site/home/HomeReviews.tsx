/*
 * Shows a section with two parts: picked customer reviews under a summary of the ratings, and a
 * list of reasons for trust. Recent reviews are loaded once; the cards use a selection from them,
 * while the summary uses all the loaded rows. If nothing is picked, the first part is dropped with
 * its heading, and the section gets a spoken label in its place.
 */
import { BadgeCheck, ClipboardCheck, Headset, type LucideIcon, PlaneLanding } from "lucide-react";
import { TRUST_POINTS } from "../../banners/marketing-samples";
import { useLang } from "../../base/lang";
import { initialsOf } from "../../lib/names";
import { counted } from "../../lib/words";
import { useRecentV4Reviews } from "../../order/live-reviews";
import { averageRating, pickHomepageReviews } from "../../order/order-review";
import { Stars } from "../../widgets/Stars";

/**
 * The keys are the icon names used in the trust points. A name that is missing here isn't an
 * error: it gets the headset.
 */
const TRUST_ICONS: Record<string, LucideIcon> = {
  verified: BadgeCheck,
  rule: ClipboardCheck,
  flight: PlaneLanding,
};

/** Customer reviews, and the reasons to trust Zemora. */
export function HomeReviews() {
  // Texts written here go through t as a pair of languages; the trust points carry their texts as
  // one value each, which goes through say.
  const { t, say } = useLang();
  // The average and the count in the summary come from these rows and not from the few cards
  // below, so changing the 60 can change the published numbers as well as the choice of cards.
  const { rows } = useRecentV4Reviews(60);
  const picked = pickHomepageReviews(rows);
  const hasReviews = picked.length > 0;
  return (
    <section
      aria-label={
        hasReviews ? undefined : t("Why buyers trust Zemora", "ক্রেতারা কেন Zemora-কে ভরসা করেন")
      }
      className="border-line border-y bg-alt"
    >
      <div className="mx-auto max-w-content px-4 py-7 md:px-6 md:py-10">
        {hasReviews && (
          <>
            <h2 className="text-lg md:text-xl">
              {t("What buyers wrote after delivery", "ডেলিভারির পর ক্রেতারা যা লিখেছেন")}
            </h2>
            <ReviewSummary ratings={rows} />
            <ul className="mt-5 grid grid-cols-1 gap-3 sm:grid-cols-2 md:gap-4 lg:grid-cols-4">
              {picked.map((review) => (
                <li key={review.orderId}>
                  <ReviewCard review={review} />
                </li>
              ))}
            </ul>
          </>
        )}
        <ul
          className={`grid grid-cols-1 gap-x-6 gap-y-5 sm:grid-cols-2 lg:grid-cols-4 ${hasReviews ? "mt-8 border-line border-t pt-8" : ""}`}
        >
          {TRUST_POINTS.map(({ icon, title, body }) => {
            // The capital letter is needed: JSX would take a lowercase name for an HTML element.
            const Icon = TRUST_ICONS[icon] ?? Headset;
            return (
              <li key={icon} className="flex gap-3">
                <Icon size={24} aria-hidden="true" className="mt-0.5 shrink-0 text-accent" />
                <div>
                  <p className="font-display font-bold">{say(title)}</p>
                  <p className="mt-0.5 text-muted text-sm">{say(body)}</p>
                </div>
              </li>
            );
          })}
        </ul>
      </div>
    </section>
  );
}

/**
 * Needs only the ratings, so it accepts the loaded rows as they are. The number is shown with two
 * decimals but the stars are rounded to whole ones: an average of 4.4 gives four stars and the
 * text 4.40, and 4.67 gives five stars and 4.67.
 */
function ReviewSummary({ ratings }: { ratings: readonly { rating: number }[] }) {
  const { t } = useLang();
  const average = averageRating(ratings);
  // Without an average there is nothing to format or round, so the whole line is left out. The
  // comparison is with null, so an average of 0 would still be shown.
  if (average === null) return null;
  return (
    <p className="mt-1 flex flex-wrap items-center gap-x-2 text-muted">
      <Stars value={Math.round(average)} text={average.toFixed(2)} />
      <span>
        <b className="text-ink">{average.toFixed(2)}</b>
        {t(
          ` / 5.0 from ${counted(ratings.length, "verified review")}`,
          ` / 5.0, ${ratings.length}টি আসল রিভিউ থেকে`,
        )}
      </span>
    </p>
  );
}

/**
 * Holds only the kinds with a name of their own; the caption uses the shop's name for any other
 * kind.
 */
const SERVICE_NAMES: Record<string, string> = { auction: "Zem Auction", proxy: "Zem Proxy" };

/**
 * Indexed by the number of photos: one photo needs no column class, two get two columns and three
 * get three. The list ends at three, so allowing more photos on a card needs more entries here.
 */
const PHOTO_COLUMNS = ["", "", "grid-cols-2", "grid-cols-3"];

/**
 * Derived from the function that picks the reviews, so a change to its result reaches the card's
 * type without an edit here.
 */
type ReviewCardProps = { review: ReturnType<typeof pickHomepageReviews>[number] };

/**
 * The photo's address is its key, so the photos of one review must differ. The first photo's
 * description has no number, and the second one's ends its name part with (2), so that they can be
 * told apart when read aloud. If the buyer's name gives no initials, the circle shows a Z.
 */
function ReviewCard({ review }: ReviewCardProps) {
  const { t } = useLang();
  const { shownPhotos, buyerName, itemTitle, rating, kind } = review;
  // A comment of spaces only becomes empty here, so the card shows no empty quotation marks.
  const comment = review.comment.trim();
  return (
    <figure className="flex h-full flex-col gap-3 rounded-card border border-line bg-white p-4">
      {shownPhotos.length > 0 && (
        <div className={`grid gap-1.5 ${PHOTO_COLUMNS[shownPhotos.length]}`}>
          {shownPhotos.map((photo, at) => (
            <img
              key={photo}
              src={photo}
              alt={`${t(`Photo from ${buyerName}`, `${buyerName}-এর তোলা ছবি`)}${at > 0 ? ` (${at + 1})` : ""}: ${itemTitle}`}
              loading="lazy"
              decoding="async"
              className="aspect-square w-full rounded-lg bg-image-surface object-cover"
            />
          ))}
        </div>
      )}
      <Stars value={rating} />
      {comment && <blockquote className="line-clamp-6 text-sm">“{comment}”</blockquote>}
      <figcaption className="mt-auto flex items-center gap-3 text-sm">
        <span
          aria-hidden="true"
          className="flex size-9 shrink-0 items-center justify-center rounded-full bg-accent-surface font-semibold text-accent text-xs"
        >
          {initialsOf(buyerName) || "Z"}
        </span>
        <span className="min-w-0">
          <b className="block">{buyerName}</b>
          <span className="block truncate text-muted text-xs">
            {SERVICE_NAMES[kind] ?? "Zem Shop"} · {itemTitle}
          </span>
        </span>
      </figcaption>
    </figure>
  );
}
