/*
 * Stacks the heading of a product page: a brand or store link, the condition badge, the title, and
 * a line with the rating and the number sold. Each part decides from its own data whether it
 * appears, so an unknown brand or condition leaves no gap. The reviews arrive as a live list, so
 * the rating line also has to handle loading and failure.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths, sitePaths, withQuery } from "../../base/paths";
import { formatNumber } from "../../lib/numbers";
import { counted } from "../../lib/words";
import { averageRating, type OrderReview } from "../../order/order-review";
import type { LiveList } from "../../platform/live";
import { ConditionBadge } from "../../pricing/ItemBadges";
import { conditionBadgeLabel } from "../../pricing/price-words";
import { Stars } from "../../widgets/Stars";
import { formatBrandName, productTitle } from "../product-texts";
import type { SellerStore } from "../seller-store";
import type { ShopProduct } from "../shop-product";

type ProductTitleBlockProps = {
  product: ShopProduct;
  store: SellerStore | null;
  reviews: LiveList<OrderReview>;
};

export function ProductTitleBlock({ product, store, reviews }: ProductTitleBlockProps) {
  // An empty label means that no badge is shown.
  const condition = conditionBadgeLabel(product.condition);
  return (
    <div className="grid justify-items-start gap-1">
      <BrandLink product={product} store={store} />
      {condition && <ConditionBadge label={condition} />}
      <h1 className="text-pretty text-lg lg:text-xl">{productTitle(product)}</h1>
      <RatingLine reviews={reviews} soldCount={product.soldCount} />
    </div>
  );
}

/**
 * A brand leads to a search for that brand. Without one the link goes to the seller's store, and
 * without a store nothing is rendered.
 */
function BrandLink({ product, store }: Omit<ProductTitleBlockProps, "reviews">) {
  const { t } = useLang();
  const look =
    "-my-1 inline-flex min-h-9 items-center text-muted text-sm hover:text-ink hover:underline";
  // The formatted name is both the link text and the search term, so visitors search for exactly
  // what they read.
  const brand = formatBrandName(product.brand);
  if (brand) {
    return (
      <Link to={withQuery(sitePaths.search, { q: brand })} className={look}>
        {t("Brand:", "ব্র্যান্ড:")} {brand}
      </Link>
    );
  }
  // A null store has no name to show, so the link is dropped even though the seller's id is known.
  if (!store) return null;
  return (
    <Link to={shopPaths.storefront(product.sellerId)} className={look}>
      {t(
        `Visit ${store.displayName.trim() || "this seller"} store`,
        `${store.displayName.trim() || "বিক্রেতা"}-এর স্টোর দেখুন`,
      )}
    </Link>
  );
}

type RatingLineProps = { reviews: LiveList<OrderReview>; soldCount: number };

/**
 * The sold count doesn't depend on the reviews, so it shows even while they load or after they
 * fail.
 */
function RatingLine({ reviews: { rows, loading, failed }, soldCount }: RatingLineProps) {
  const { t } = useLang();
  // The text is rounded to one decimal but the stars get the exact value: 4.67 reads "4.7" while
  // Stars receives 4.67. With a null average, "No ratings yet" is visible only once loading has
  // ended without failure, because before that the claim might be false.
  const average = averageRating(rows);
  return (
    <p className="flex min-h-9 flex-wrap items-center gap-x-2 text-muted text-sm">
      {average !== null ? (
        <Link
          to="#reviews"
          className="inline-flex min-h-9 items-center gap-1.5 underline-offset-2 hover:underline"
        >
          <b className="text-ink">{average.toFixed(1)}</b>
          <Stars value={average} text={average.toFixed(1)} />
          {t(counted(rows.length, "rating"), `${rows.length}টি রেটিং`)}
        </Link>
      ) : (
        // The line reserves its space while it loads.
        <span className={loading || failed ? "invisible" : ""}>
          {t("No ratings yet", "এখনো রেটিং নেই")}
        </span>
      )}
      {soldCount > 0 && (
        <span>
          ·{" "}
          {t(
            `${formatNumber(soldCount)} sold on Zemora`,
            `Zemora-এ ${formatNumber(soldCount)}টি বিক্রি`,
          )}
        </span>
      )}
    </p>
  );
}
