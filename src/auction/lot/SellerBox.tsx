/*
 * Introduces the seller of a lot with logo, name and rating, and links to the seller's storefront.
 * Store details and ratings are fetched separately by seller id, so the box renders at once with
 * fallbacks and fills in as each arrives. The rating line prefers the auction rating and otherwise
 * uses the average of the order reviews.
 */
import { ChevronRight } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { counted } from "../../lib/words";
import { useV4ReviewsForSeller } from "../../order/live-reviews";
import { averageRating } from "../../order/order-review";
import { useV4PublicSellerStore } from "../../shop/store";
import { useAuctionRatings } from "../member-ratings";
import { SellerLogo } from "../SellerLogo";

/** The lot's seller, with ratings from earlier deals. */
export function SellerBox({ sellerId }: { sellerId: string }) {
  const { t } = useLang();
  const { value: store } = useV4PublicSellerStore(sellerId);
  // Undefined until the store is there, and an empty string when the name is only spaces. The `||`
  // fallbacks below cover both, which `??` would not.
  const name = store?.displayName.trim();
  const storefront = auctionPaths.seller(sellerId);
  return (
    <section
      aria-label={t("Seller", "বিক্রেতা")}
      className="rounded-card border border-line p-4 pb-1"
    >
      <div className="flex items-center gap-3">
        <SellerLogo logoUrl={store?.logoUrl} name={name || "S"} />
        <div className="min-w-0">
          <p className="text-muted text-xs">{t("Seller", "বিক্রেতা")}</p>
          <Link to={storefront} className="font-semibold underline-offset-4 hover:underline">
            {name || t("Zemora seller", "Zemora-র বিক্রেতা")}
          </Link>
          <RatingLine sellerId={sellerId} />
        </div>
      </div>
      <Link
        to={storefront}
        className="mt-1 flex min-h-11 items-center gap-1 text-sm underline-offset-4 hover:underline"
      >
        {t("See this seller's other lots", "এই বিক্রেতার অন্য লট দেখুন")}
        <ChevronRight size={16} aria-hidden="true" />
      </Link>
    </section>
  );
}

function RatingLine({ sellerId }: { sellerId: string }) {
  const { t } = useLang();
  const { value: ratings, loading } = useAuctionRatings(sellerId);
  // Fetched even when auction ratings exist, because a hook may not be called conditionally.
  const { rows: reviews } = useV4ReviewsForSeller(sellerId);
  if (ratings) {
    // A `goodPct` of null means nothing to take a share of, while 0 is a real result and reads "0%
    // good". Only a score below zero gets the warning colour; zero itself does not.
    const { score, goodPct } = ratings.summary;
    return (
      <Link
        to={auctionPaths.ratings(sellerId)}
        className="block text-muted text-sm underline-offset-4 hover:underline"
      >
        {t("Rating", "রেটিং")} <b className={score < 0 ? "text-live" : "text-ink"}>{score}</b> ·{" "}
        {goodPct === null
          ? t("no ratings yet", "এখনো রেটিং নেই")
          : t(`${goodPct}% good`, `${goodPct}% ভালো`)}
      </Link>
    );
  }
  // Reached while the auction ratings are loading as well as when there are none. During loading
  // the line is invisible but keeps its height, so the box does not jump and no premature text
  // flashes up. An average of 4.666 is shown as 4.7.
  const average = averageRating(reviews);
  return (
    <p className={`text-muted text-sm ${loading ? "invisible" : ""}`}>
      {average === null
        ? t("No ratings yet", "এখনো রেটিং নেই")
        : t(
            `★ ${average.toFixed(1)} · ${counted(reviews.length, "rating")}`,
            `★ ${average.toFixed(1)} · ${reviews.length}টি রেটিং`,
          )}
    </p>
  );
}
