import { ChevronRight } from "lucide-react";
import { Link } from "react-router";
import { auctionPaths } from "../../base/paths";
import { useV4ReviewsForSeller } from "../../order/live-reviews";
import { averageRating } from "../../order/order-review";
import { useV4PublicSellerStore } from "../../shop/store";
import { useAuctionRatings } from "../member-ratings";
import { SellerLogo } from "../SellerLogo";

/** Who sells the lot, and how others have found it to deal with them. */
export function SellerBox({ sellerId }: { sellerId: string }) {
  const { value: store } = useV4PublicSellerStore(sellerId);
  const name = store?.displayName.trim();
  const storefront = auctionPaths.seller(sellerId);
  return (
    <section aria-label="Seller" className="rounded-card border border-line p-4 pb-1">
      <div className="flex items-center gap-3">
        <SellerLogo logoUrl={store?.logoUrl} name={name || "S"} />
        <div className="min-w-0">
          <p className="text-muted text-xs">Seller</p>
          <Link to={storefront} className="font-semibold underline-offset-4 hover:underline">
            {name || "Zemora seller"}
          </Link>
          <RatingLine sellerId={sellerId} />
        </div>
      </div>
      <Link
        to={storefront}
        className="mt-1 flex min-h-11 items-center gap-1 text-sm underline-offset-4 hover:underline"
      >
        See this seller's other lots
        <ChevronRight size={16} aria-hidden="true" />
      </Link>
    </section>
  );
}

function RatingLine({ sellerId }: { sellerId: string }) {
  const { value: ratings, loading } = useAuctionRatings(sellerId);
  const { rows: reviews } = useV4ReviewsForSeller(sellerId);
  if (ratings) {
    const { score, goodPct } = ratings.summary;
    return (
      <Link
        to={auctionPaths.ratings(sellerId)}
        className="block text-muted text-sm underline-offset-4 hover:underline"
      >
        Rating <b className={score < 0 ? "text-live" : "text-ink"}>{score}</b> ·{" "}
        {goodPct === null ? "no ratings yet" : `${goodPct}% good`}
      </Link>
    );
  }
  const average = averageRating(reviews);
  return (
    <p className={`text-muted text-sm ${loading ? "invisible" : ""}`}>
      {average === null
        ? "No ratings yet"
        : `★ ${average.toFixed(1)} · ${reviews.length} ${reviews.length === 1 ? "rating" : "ratings"}`}
    </p>
  );
}
