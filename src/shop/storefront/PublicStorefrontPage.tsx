/*
 * Picks a seller's store or the layout preview by the URL and puts it in the shop's frame. For a
 * seller, the store, its products and its reviews are requested side by side. A store that turns
 * out to be absent ends in a notice; otherwise the page's title appears as soon as the store is
 * known, while the body waits for all three.
 */
import { Store } from "lucide-react";
import { Link, useParams } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useSuppressAmbientRobotsMeta } from "../../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../../frame/PageFrame";
import { useV4ReviewsForSeller } from "../../order/live-reviews";
import { buttonClass } from "../../widgets/button-class";
import { Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { useActiveV4ShopProductsBySeller } from "../live-products";
import type { SellerStore } from "../seller-store";
import { useV4PublicSellerStore } from "../store";
import { StorefrontLayoutPreview } from "./StorefrontLayoutPreview";
import { StoreView } from "./StoreView";

/** A seller's public store. Without a seller, it shows only the layout. */
export function PublicStorefrontPage() {
  const { sellerId } = useParams();
  // Called before the choice below, so it applies to the preview as well.
  useSuppressAmbientRobotsMeta();
  // The `key` makes React mount a new component for another seller, so nothing chosen in one store
  // carries over to the next.
  return (
    <PageFrame activeService="shop">
      {sellerId ? (
        <PublicStorefront key={sellerId} sellerId={sellerId} />
      ) : (
        <StorefrontLayoutPreview />
      )}
    </PageFrame>
  );
}

function PublicStorefront({ sellerId }: { sellerId: string }) {
  // All three hooks must stay above the early return, because React needs the same hooks in every
  // render. Products and reviews are therefore requested even if the store proves to be
  // unpublished.
  const store = useV4PublicSellerStore(sellerId);
  const products = useActiveV4ShopProductsBySeller(sellerId);
  const reviews = useV4ReviewsForSeller(sellerId);
  // A missing value means "no store" only once loading has ended; without the first condition, the
  // notice would flash up on each visit.
  if (!store.loading && !store.value) {
    // Spreading `false` adds no props, so an unpublished store, which isn't a failure, gets no
    // button to try again.
    return <NotAvailable {...(store.failed && { onRetry: store.retry })} />;
  }
  // Waits for all data, because each part that loads would move the products down.
  const loading = store.loading || products.loading || reviews.loading;
  // The head stays outside `WhenLoaded`, so that slow products or reviews don't hold back the
  // title. `failed` is false because a failed store has already returned above.
  return (
    <>
      {store.value ? <StoreHead store={store.value} /> : <LoadingHead />}
      <WhenLoaded of={{ loading, failed: false }} skeleton={<StorefrontSkeleton />}>
        {store.value && <StoreView store={store.value} products={products} reviews={reviews} />}
      </WhenLoaded>
    </>
  );
}

/**
 * Excluded from indexing, so that search engines don't keep this temporary title.
 */
const LoadingHead = () => (
  <SeoHead title="Loading Storefront — Zemora" description="Loading this storefront." noindex />
);

function StoreHead({ store }: { store: SellerStore }) {
  // Missing URLs are empty strings, so `||` rather than `??` is needed below to go from the banner
  // to the logo and then to no image. The canonical address uses the document's id, which
  // `readStore` puts into `sellerId`.
  const { displayName, bannerUrl, logoUrl, sellerId } = store;
  return (
    <SeoHead
      title={`${displayName || "Seller store"} — Zem Shop — Zemora`}
      description={`Shop ${displayName ? `${displayName}'s` : "a Zemora seller's"} real Zem Shop storefront on Zemora.`}
      canonical={shopPaths.storefront(sellerId)}
      ogImage={bannerUrl || logoUrl || undefined}
    />
  );
}

function StorefrontSkeleton() {
  const { t } = useLang();
  // The placeholder blocks say nothing to a screen reader, so a hidden heading and status tell it
  // that the store is loading.
  return (
    <div className="mx-auto w-full max-w-content pt-11 pb-12 sm:px-4 md:px-6">
      <h1 className="sr-only">{t("Loading storefront", "স্টোর খুলছে")}</h1>
      <p role="status" className="sr-only">
        {t("Loading this storefront…", "স্টোরটি খুলছে…")}
      </p>
      <Skeleton className="h-37.5 max-sm:rounded-none sm:h-55 md:h-65" />
      <div className="grid gap-3 p-4 sm:px-6">
        <Skeleton className="h-8 w-1/2" />
        <Skeleton className="h-5 w-3/4" />
        <Skeleton className="h-5 w-2/5" />
      </div>
    </div>
  );
}

/** Shown for unpublished stores, and with `onRetry` when a store couldn't be loaded. */
function NotAvailable({ onRetry }: { onRetry?: () => void }) {
  const { t } = useLang();
  // The notice replaces the skeleton without a page change; `role="alert"` has screen readers
  // announce it. Its words are the same for an unpublished store and a failed request, and only
  // the extra button differs.
  return (
    <div className="mx-auto w-full max-w-content px-4 py-10 md:px-6 md:py-16">
      <SeoHead
        title="Storefront Unavailable — Zemora"
        description="This seller storefront is not currently available."
        noindex
      />
      <div
        role="alert"
        className="mx-auto grid max-w-xl justify-items-center gap-2 rounded-card border border-line px-4 py-10 text-center"
      >
        <Store size={40} strokeWidth={1.5} aria-hidden="true" className="mb-1 text-muted" />
        <h1 className="text-lg">{t("Storefront not available", "স্টোরটি নেই")}</h1>
        <p className="text-muted">
          {t("This storefront isn't available right now.", "এই স্টোরটি এখন দেখা যাচ্ছে না।")}
        </p>
        <div className="mt-3 flex flex-wrap justify-center gap-2">
          {onRetry && (
            <button type="button" onClick={onRetry} className={buttonClass("plain")}>
              {t("Try again", "আবার চেষ্টা করুন")}
            </button>
          )}
          <Link to={shopPaths.home} className={buttonClass("shop")}>
            {t("Browse Zem Shop", "Zem Shop দেখুন")}
          </Link>
        </div>
      </div>
    </div>
  );
}
