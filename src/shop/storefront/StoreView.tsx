/*
 * Lays out a seller's store page: crumbs, a header with figures and actions, and two tabs. The
 * products feed the header's figures, the count on the tab and the goods list, while the reviews
 * feed the rating button and the About tab. Pressing the rating button changes the tab first and
 * then scrolls to the ratings.
 */
import { Share2 } from "lucide-react";
import { useAddressChoice } from "../../base/address-choices";
import { useLang } from "../../base/lang";
import { shopPaths, sitePaths } from "../../base/paths";
import { hasShareSheet, openShareSheet } from "../../lib/share";
import { useCopied } from "../../lib/use-copied";
import { counted } from "../../lib/words";
import { averageRating, type OrderReview } from "../../order/order-review";
import type { LiveList } from "../../platform/live";
import { buttonClass } from "../../widgets/button-class";
import { PageTabs } from "../../widgets/PageTabs";
import { Crumbs } from "../../widgets/ServiceBand";
import { Stars } from "../../widgets/Stars";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { StoreHeader } from "../StoreHeader";
import type { SellerStore } from "../seller-store";
import type { ShopProduct } from "../shop-product";
import { RATINGS_ID, StoreAbout } from "./StoreAbout";
import { StoreGoods } from "./StoreGoods";
import { storeStats } from "./store-goods";

type StoreViewProps = {
  store: SellerStore;
  products: LiveList<ShopProduct>;
  reviews: LiveList<OrderReview>;
};

export function StoreView({ store, products, reviews }: StoreViewProps) {
  // Only "about" is tested for below; the other value shows the products.
  const [tab, showTab] = useAddressChoice("tab", ["products", "about"]);
  // The tab must change first, because `StoreAbout` is rendered only on the About tab. The scroll
  // waits for the next animation frame so that React can add the element, and the optional calls
  // make it do nothing if the element isn't there.
  const showRatings = () => {
    showTab("about");
    requestAnimationFrame(() => document.getElementById(RATINGS_ID)?.scrollIntoView?.());
  };
  const { displayName, operatingLocation, ...look } = store;
  const { t, bn, place } = useLang();
  // The crumbs and header need a name to show, so they get this fallback. `StoreGoods` and
  // `ShareButton` get the plain `displayName`, and `StoreGoods` words its own placeholder when
  // that is empty.
  const name = displayName || t("Seller store", "বিক্রেতার স্টোর");
  // After a failed load, the header figures and the tab's count are left out, so that the store
  // doesn't seem to have 0 products.
  return (
    <div className="mx-auto w-full max-w-content pb-12 sm:px-4 md:px-6">
      <div className="max-sm:px-4">
        <Crumbs
          crumbs={[
            { label: t("Home", "হোম"), to: sitePaths.home },
            { label: "Zem Shop", to: shopPaths.home },
            { label: name },
          ]}
        />
      </div>
      <StoreHeader
        name={name}
        tagline={look.tagline}
        logoUrl={look.logoUrl}
        bannerUrl={look.bannerUrl}
        location={place(operatingLocation)}
        highlights={look.highlights}
        verified
        stats={products.failed ? [] : storeStats(store, products.rows, bn)}
        actions={
          <div className="flex flex-wrap items-center gap-x-4 gap-y-2">
            <RatingButton reviews={reviews.rows} onPress={showRatings} />
            <ShareButton name={displayName} />
          </div>
        }
      />
      <div className="max-sm:px-4">
        <PageTabs
          service="shop"
          tabs={{
            products: t("Products", "পণ্য") + (products.failed ? "" : ` (${products.rows.length})`),
            about: t("About", "স্টোর সম্পর্কে"),
          }}
          value={tab}
          onChange={showTab}
        />
        {tab === "about" ? (
          <StoreAbout store={store} reviews={reviews} />
        ) : (
          <WhenLoaded of={products}>
            <StoreGoods storeName={displayName} products={products.rows} />
          </WhenLoaded>
        )}
      </div>
    </div>
  );
}

type RatingButtonProps = { reviews: readonly OrderReview[]; onPress: () => void };

function RatingButton({ reviews, onPress }: RatingButtonProps) {
  const { t } = useLang();
  // Without an average there is no button. An average of 4.666 is written as 4.7, while `Stars`
  // gets the unrounded value.
  const average = averageRating(reviews);
  if (average === null) return null;
  return (
    <button
      type="button"
      onClick={onPress}
      className="inline-flex min-h-11 items-center gap-1.5 text-sm underline-offset-4 hover:underline"
    >
      <b>{average.toFixed(1)}</b>
      <Stars value={average} text={average.toFixed(1)} />
      {t(counted(reviews.length, "rating"), `${reviews.length}টি রেটিং`)}
    </button>
  );
}

function ShareButton({ name }: { name: string }) {
  const { copied, copy } = useCopied(1_800);
  const { t } = useLang();
  const share = () => {
    // Read at the press, not while rendering, so the link is the address as it stands at that
    // moment.
    const url = window.location.href;
    // Only the copy branch can lead to the "Link copied" label; with a share sheet, `copy` isn't
    // called.
    return hasShareSheet() ? openShareSheet({ title: name, url }) : copy(url);
  };
  return (
    <button type="button" onClick={share} className={buttonClass("plain", "small")}>
      <Share2 size={16} aria-hidden="true" />
      <span aria-live="polite">
        {copied ? t("Link copied", "লিংক কপি হয়েছে") : t("Share", "শেয়ার করুন")}
      </span>
    </button>
  );
}
