/*
 * Resolves the product id in the address to one of four views: a skeleton while loading, the
 * product, an example, or a not-found message. The product comes from a hook that keeps following
 * it, so an open page can move from one view to another. WhenLoaded chooses between skeleton,
 * empty view and children.
 */
import { Link, useParams } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useSuppressAmbientRobotsMeta } from "../../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../../frame/PageFrame";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { buttonClass } from "../../widgets/button-class";
import { Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";

import { SAMPLE_SHOP_PRODUCT, SAMPLE_SHOP_PRODUCTS } from "../demo-records";
import { useShownShopProduct } from "../shown-product";
import { ExampleProduct } from "./ExampleProduct";
import { ProductDetailView } from "./ProductDetailView";

export function ShopProductDetailPage() {
  const { productId } = useParams();
  const product = useShownShopProduct(productId);
  // Anything but the sample's id gives false, which leads to the not-found view. The example is
  // used only as the empty view, so a stored product with the same id takes precedence.
  const example =
    productId === SAMPLE_SHOP_PRODUCT.id && SAMPLE_SHOP_PRODUCTS.find(({ id }) => id === productId);
  useSuppressAmbientRobotsMeta();
  // The children are built on every render, even while WhenLoaded shows the skeleton, so they must
  // check that there is a value before reading its id. Because of the key, moving from one product
  // to another mounts a fresh view, while an update of the same product keeps the buyer's
  // selection.
  return (
    <PageFrame activeService="shop">
      <WhenLoaded
        of={product}
        skeleton={<ProductSkeleton />}
        empty={example ? <ExampleProduct product={example} /> : <ProductNotFound />}
      >
        {product.value && (
          // The key resets the selected options for another product.
          <ProductDetailView key={product.value.id} product={product.value} />
        )}
      </WhenLoaded>
    </PageFrame>
  );
}

/** The page shell shows the title and photo in these places before the scripts load. */
const ProductSkeleton = () => (
  <div className="mx-auto w-full max-w-content px-4 pt-11 pb-12 md:px-6">
    <div className="flex flex-col gap-4 md:grid md:grid-cols-2 md:gap-x-8 lg:grid-cols-[minmax(0,5fr)_minmax(0,4fr)_20rem]">
      <div className="grid content-start gap-1 md:col-start-2">
        <Skeleton className="h-7 w-32" />
        <div data-early="title" className="text-pretty font-bold font-display text-lg lg:text-xl">
          <Skeleton className="h-14" />
        </div>
        <Skeleton className="my-2 h-5 w-40" />
      </div>
      <div
        data-early="picture"
        className="aspect-square overflow-hidden rounded-card bg-image-surface md:col-start-1 md:row-start-1"
      >
        <Skeleton className="h-full" />
      </div>
      <Skeleton className="h-64 lg:col-start-3 lg:row-start-1" />
    </div>
  </div>
);

/**
 * Shown when there is neither a product nor an example for the id, which includes a product that
 * is delisted while the page is open. The alert role lets screen readers announce that change.
 */
function ProductNotFound() {
  const { t } = useLang();
  // The address still answers with a page, so `noindex` asks search engines not to list it.
  return (
    <>
      <SeoHead title={`Product Not Found — Zem Shop — ${PRODUCT_DOMAIN}`} noindex />
      <div
        role="alert"
        className="m-auto flex max-w-lg flex-col items-center gap-6 px-4 py-16 text-center"
      >
        <h1 className="text-xl">{t("Product not found", "পণ্যটি পাওয়া যায়নি")}</h1>
        <p>
          {t(
            "This product could not be found. It may have been removed, sold out and delisted, or the link may be incorrect.",
            "পণ্যটি হয়তো সরিয়ে নেওয়া হয়েছে, স্টক শেষ, অথবা লিংকে ভুল আছে।",
          )}
        </p>
        <Link to={shopPaths.home} className={buttonClass()}>
          {t("Back to Zem Shop", "Zem Shop-এ ফিরে যান")}
        </Link>
      </div>
    </>
  );
}
