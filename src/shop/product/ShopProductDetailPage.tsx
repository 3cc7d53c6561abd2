import { Link, useParams } from "react-router";
import { shopPaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useSuppressAmbientRobotsMeta } from "../../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../../chrome/PageFrame";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { buttonClass } from "../../widgets/button-class";
import { Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { SAMPLE_SHOP_PRODUCT, SAMPLE_SHOP_PRODUCTS } from "../demo-records";
import { useV4ShopProduct } from "../live-products";
import { ExampleProduct } from "./ExampleProduct";
import { ProductDetailView } from "./ProductDetailView";

export function ShopProductDetailPage() {
  const { productId } = useParams();
  const product = useV4ShopProduct(productId);
  const example =
    productId === SAMPLE_SHOP_PRODUCT.id && SAMPLE_SHOP_PRODUCTS.find(({ id }) => id === productId);
  useSuppressAmbientRobotsMeta();
  return (
    <PageFrame activeService="shop">
      <WhenLoaded
        of={product}
        skeleton={<ProductSkeleton />}
        empty={example ? <ExampleProduct product={example} /> : <ProductNotFound />}
      >
        {product.value && (
          // Another product starts afresh, with its own options.
          <ProductDetailView key={product.value.id} product={product.value} />
        )}
      </WhenLoaded>
    </PageFrame>
  );
}

const ProductSkeleton = () => (
  <div className="mx-auto grid w-full max-w-content gap-4 px-4 py-11 md:grid-cols-2 md:gap-8 md:px-6">
    <Skeleton className="h-16 md:hidden" />
    <Skeleton className="aspect-square" />
    <div className="grid content-start gap-4">
      <Skeleton className="h-20 max-md:hidden" />
      <Skeleton className="h-10 w-40" />
      <Skeleton className="h-64" />
    </div>
  </div>
);

const ProductNotFound = () => (
  <>
    <SeoHead title={`Product Not Found — Zem Shop — ${PRODUCT_DOMAIN}`} noindex />
    <div
      role="alert"
      className="m-auto flex max-w-lg flex-col items-center gap-6 px-4 py-16 text-center"
    >
      <p>
        This product could not be found. It may have been removed, sold out and delisted, or the
        link may be incorrect.
      </p>
      <Link to={shopPaths.home} className={buttonClass()}>
        Back to Zem Shop
      </Link>
    </div>
  </>
);
