/*
 * Introduces the seller at the top of the page: logo, name, ratings, number sold and approval. It
 * only displays what the caller has loaded, and a press on the rating is handed back through
 * onRatings. A second box with the shop's texts and a link to the shop appears only if the store
 * has a tagline or a description.
 */
import { ChevronRight } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { roundHalfUp } from "../../lib/money";
import { counted } from "../../lib/words";
import { averageRating, type OrderReview } from "../../order/order-review";
import type { LiveDocument, LiveList } from "../../platform/live";
import type { SellerStore } from "../../shop/seller-store";
import { Stars } from "../../widgets/Stars";
import { SellerLogo } from "../SellerLogo";

/** The percentage of positive reviews. */
const positiveShare = (reviews: readonly OrderReview[]): number =>
  roundHalfUp((reviews.filter(({ rating }) => rating >= 4).length / reviews.length) * 100);

/**
 * The store and the reviews come as live reads, because the header can be drawn before they hold
 * anything.
 */
type SellerHeaderProps = {
  sellerId: string;
  /**
   * Expected to be filled in already, with a general name if need be; this component has no
   * fallback for an empty one.
   */
  name: string;
  /**
   * The value is null when there is no store to show, which hides the second box. While it loads,
   * "…" takes the place of the name.
   */
  store: LiveDocument<SellerStore>;
  reviews: LiveList<OrderReview>;
  /**
   * Counted by the caller from the seller's lots, so it covers auctions and not sales in the shop.
   */
  soldCount: number;
  /** Zemora approved the seller's store or one of the lots. */
  isApproved: boolean;
  /**
   * Called when the average is pressed. The seller page answers by switching to the ratings tab.
   */
  onRatings: () => void;
};

export function SellerHeader({
  sellerId,
  name,
  store: { value: store, loading },
  reviews: { rows: reviews },
  soldCount,
  isApproved,
  onRatings,
}: SellerHeaderProps) {
  const { t } = useLang();
  // Null stands for no ratings and picks the text that says so. That branch also keeps
  // positiveShare away from an empty list, where 0 / 0 would show as "NaN%". Ratings of 5, 4 and 2
  // give two positive out of three, 66.7, shown as 67%.
  const average = averageRating(reviews);
  return (
    <header className="grid gap-4 rounded-card border border-line p-4 md:p-6 lg:grid-cols-2">
      <div className="flex items-center gap-4">
        <SellerLogo
          logoUrl={store?.logoUrl}
          name={loading ? "…" : name}
          className="size-16 text-xl"
        />
        <div className="min-w-0">
          <h1 className="text-lg md:text-xl">{loading ? "…" : name}</h1>
          <p className="flex flex-wrap items-center gap-x-3 text-muted text-sm">
            {average === null ? (
              t("No ratings yet", "এখনো রেটিং নেই")
            ) : (
              <>
                <button
                  type="button"
                  onClick={onRatings}
                  className="inline-flex min-h-11 items-center gap-1.5 underline-offset-4 hover:underline md:min-h-8"
                >
                  <Stars value={average} text={average.toFixed(1)} />
                  {average.toFixed(1)} ·{" "}
                  {t(counted(reviews.length, "rating"), `${reviews.length}টি রেটিং`)}
                </button>
                <span>
                  {t(`${positiveShare(reviews)}% positive`, `${positiveShare(reviews)}% ভালো`)}
                </span>
              </>
            )}
            <span>{t(`${soldCount} sold`, `${soldCount}টি বিক্রি`)}</span>
            {isApproved && (
              <span className="text-success">
                {t("✔ Zemora-approved seller", "✔ Zemora-র অনুমোদিত বিক্রেতা")}
              </span>
            )}
          </p>
        </div>
      </div>
      {store && (store.tagline || store.description) && (
        <div className="rounded-card bg-alt px-4 pt-3 text-sm">
          {store.tagline && <p className="font-semibold">{store.tagline}</p>}
          {store.description && <p className="line-clamp-3">{store.description}</p>}
          <Link
            to={shopPaths.storefront(sellerId)}
            className="inline-flex min-h-11 items-center gap-1 font-semibold underline-offset-4 hover:underline"
          >
            {t("Seller's shop", "বিক্রেতার শপ")}
            <ChevronRight size={16} aria-hidden="true" />
          </Link>
        </div>
      )}
    </header>
  );
}
