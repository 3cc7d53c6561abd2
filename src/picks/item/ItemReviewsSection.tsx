/*
 * Shows the ratings and reviews of an item, together with a way to write a new one. The rows of
 * one live list feed two places: they are summarised into an average with a bar per star value,
 * and they are listed below one by one. The summary goes through the loading wrapper, which also
 * gets the text for an empty list, while the form and the list of reviews stand outside it. The
 * form's code is fetched after a press on its button. A review keeps its own state for the photo
 * that is open in the dialog.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { formatMonthDayYear } from "../../lib/dhaka-dates";
import { useLazyModule } from "../../lib/hooks";
import { counted } from "../../lib/words";
import type { LiveList } from "../../platform/live";
import { buttonClass } from "../../widgets/button-class";
import { Modal } from "../../widgets/Modal";
import { STAR_COLOR, Stars } from "../../widgets/Stars";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { type ItemReview, type RatingSummary, summarizeRatings } from "../item-review";

/**
 * Stands outside the component so that the function keeps one identity across renders. The dynamic
 * import lets the bundler keep the form out of the code loaded with the page.
 */
const loadWriter = () => import("./WriteItemReview");

type ItemReviewsSectionProps = { itemId: string; reviews: LiveList<ItemReview> };

/** The reviews of the item, and a form to write one. */
export function ItemReviewsSection({ itemId, reviews }: ItemReviewsSectionProps) {
  const { t } = useLang();
  // The form sits between the summary and the list and doesn't depend on the loading state. The
  // summarizeRatings call runs on each render of this section, even while there are no rows,
  // because its result is computed before WhenLoaded decides what to show.
  return (
    <section aria-labelledby="item-reviews" className="grid gap-4">
      <h2 id="item-reviews" className="text-lg">
        {t("Ratings & Reviews", "রেটিং ও রিভিউ")}
      </h2>
      <WhenLoaded
        of={reviews}
        empty={
          <div className="grid gap-1">
            <Stars value={0} />
            <p className="font-semibold">{t("No reviews yet", "এখনো রিভিউ নেই")}</p>
            <p className="text-muted text-sm">
              {t(
                "Be the first to review this item after your order arrives.",
                "পণ্য হাতে পেয়ে আপনিই প্রথম রিভিউ দিন।",
              )}
            </p>
          </div>
        }
      >
        <Summary summary={summarizeRatings(reviews.rows)} />
      </WhenLoaded>
      <ReviewWriter itemId={itemId} />
      {reviews.rows.length > 0 && (
        <ul>
          {reviews.rows.map((review) => (
            <Review key={review.id} review={review} />
          ))}
        </ul>
      )}
    </section>
  );
}

/**
 * A press sets isOpen, which tells useLazyModule to load the form. Until the module is there the
 * button stays in place but disabled, so a second press does nothing; then the form replaces it.
 * Nothing sets isOpen back to false, so the form stays for as long as this component is mounted.
 */
function ReviewWriter({ itemId }: { itemId: string }) {
  const { t } = useLang();
  const [isOpen, setIsOpen] = useState(false);
  const writer = useLazyModule(loadWriter, isOpen);
  // This return must stay below the hooks, because React needs the same hooks in the same order on
  // each render.
  if (writer) return <writer.WriteItemReview itemId={itemId} />;
  return (
    <div>
      <button
        type="button"
        disabled={isOpen}
        onClick={() => setIsOpen(true)}
        className={buttonClass("plain")}
      >
        {t("Write a Review", "রিভিউ লিখুন")}
      </button>
    </div>
  );
}

/**
 * Needs a count above zero: with no reviews the bar width would be 0 / 0, which gives "NaN%". With
 * 3 of 8 reviews at five stars, that bar is 37.5% rounded to 38% wide. The bars are rounded
 * separately, so their widths needn't add up to exactly 100%. The stars take a whole number while
 * the text keeps one decimal: an average of 4.46 reads "4.5" beside four stars.
 */
function Summary({ summary: { average, count, breakdown } }: { summary: RatingSummary }) {
  const { t } = useLang();
  return (
    <div className="flex flex-wrap items-center gap-x-10 gap-y-4">
      <div>
        <p className="font-bold font-display text-2xl">{average.toFixed(1)}</p>
        <Stars value={Math.round(average)} text={average.toFixed(1)} />
        <p className="text-muted text-sm">{t(counted(count, "review"), `${count}টি রিভিউ`)}</p>
      </div>
      <ul className="grid min-w-60 max-w-sm flex-1 gap-1 text-sm tabular-nums">
        {([5, 4, 3, 2, 1] as const).map((stars) => (
          <li key={stars} className="flex items-center gap-3">
            <span className="w-8">
              {stars}
              <span className={STAR_COLOR}>★</span>
            </span>
            <span className="h-2 flex-1 overflow-hidden rounded-full bg-line">
              <span
                className="block h-full bg-amber-600"
                style={{ width: `${Math.round((breakdown[stars] / count) * 100)}%` }}
              />
            </span>
            <span className="w-6 text-right text-muted">{breakdown[stars]}</span>
          </li>
        ))}
      </ul>
    </div>
  );
}

/**
 * An empty customer name falls back to the general label, as a missing one does. The text keeps
 * its line breaks through whitespace-pre-line.
 */
function Review({ review }: { review: ItemReview }) {
  // The address of the photo shown large, or null while the dialog is closed. One value holds both
  // facts, so the dialog can't be open without a photo.
  const [enlarged, setEnlarged] = useState<string | null>(null);
  const { rating, customerName, verified, createdAt, text, photoUrls } = review;
  // Shared by the dialog's own closing and by the button that fills the dialog around the photo.
  const close = () => setEnlarged(null);
  const { bn, t } = useLang();
  return (
    <li className="grid gap-2 border-line border-b py-4">
      <div className="flex flex-wrap items-center gap-x-3 gap-y-1 text-sm">
        <Stars value={Math.round(rating)} />
        <b>{customerName || t("Zemora Customer", "Zemora-র কাস্টমার")}</b>
        {verified && (
          <span className="text-success text-xs">{t("✓ Verified Purchase", "✓ কিনেছেন")}</span>
        )}
        <span className="ml-auto text-muted text-xs">{formatMonthDayYear(createdAt, bn)}</span>
      </div>
      <p className="whitespace-pre-line">{text}</p>
      {photoUrls.length > 0 && (
        <ul className="flex flex-wrap gap-2">
          {photoUrls.map((url) => (
            <li key={url}>
              <button
                type="button"
                aria-label={t("Review photo", "রিভিউয়ের ছবি")}
                onClick={() => setEnlarged(url)}
                className="block size-20 overflow-hidden rounded-card bg-image-surface"
              >
                <img src={url} alt="" loading="lazy" className="size-full object-cover" />
              </button>
            </li>
          ))}
        </ul>
      )}
      {enlarged && (
        <Modal
          open
          onClose={close}
          title={t("Review photo enlarged", "রিভিউয়ের ছবি, বড় করে")}
          place="screen"
          className="bg-[#0B0B0C]!"
        >
          {/* A click anywhere closes the photo. */}
          <button
            type="button"
            aria-label={t("Close", "বন্ধ করুন")}
            onClick={close}
            className="flex size-full items-center justify-center p-2"
          >
            <img src={enlarged} alt="" className="max-h-full max-w-full object-contain" />
          </button>
        </Modal>
      )}
    </li>
  );
}
