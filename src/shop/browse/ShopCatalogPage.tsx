import { Link } from "react-router";
import { ManagedBanner } from "../../banners/ManagedBanner";
import { serviceBannerPlacement } from "../../banners/placements";
import { proxyPaths, shopPaths, sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useSuppressAmbientRobotsMeta } from "../../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../../frame/PageFrame";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";
import { ServiceBand, ServiceButtonLink } from "../../widgets/ServiceBand";
import { CategoryChips } from "../cards/CategoryChips";
import { SHOP_DELIVERY_NOTE, SHOP_NO_PROXY_FEE_NOTE } from "../demo-records";
import { useActiveV4ShopProducts } from "../live-products";
import { ShopBrowse } from "./ShopBrowse";

const PLACEMENTS = [serviceBannerPlacement("shop")];

/** The home of the shop: everything that it has. */
export function ShopCatalogPage() {
  useSuppressAmbientRobotsMeta();
  return (
    <PageFrame activeService="shop">
      <SeoHead
        title="Zem Shop — Japanese Products in Ready Stock in Bangladesh | Zemora"
        description="Shop genuine Japanese skincare, electronics, cameras, watches, fashion, toys and more — in ready stock in Bangladesh, from Zemora-verified sellers. Pay in Taka, delivered within Bangladesh."
        canonical={shopPaths.home}
      />
      <ManagedBanner placements={PLACEMENTS} label="Zem Shop" />
      <ServiceBand
        service="shop"
        isShortOnPhones
        crumbs={[{ label: "Home", to: sitePaths.home }, { label: "Zem Shop" }]}
        title="Zem Shop"
        subtitle="Ready-stock items from Zemora sellers, held in Bangladesh. Fast 2–3 day delivery anywhere in Bangladesh."
        actions={
          <ServiceButtonLink service="shop" to={shopPaths.sell}>
            Sell on Zem Shop
          </ServiceButtonLink>
        }
      >
        <h2 className="mt-4 mb-1 font-body font-semibold text-shop-ink text-xs uppercase tracking-wide max-sm:sr-only">
          Shop by category
        </h2>
        <CategoryChips />
      </ServiceBand>
      <div className="mx-auto w-full max-w-content px-4 py-4 md:px-6 md:py-8">
        <ShopBrowse products={useActiveV4ShopProducts()} emptyAll={<NothingInStock />} />
        <div className="mt-10 space-y-1 rounded-card bg-image-surface p-4 text-muted text-sm">
          <p>{SHOP_DELIVERY_NOTE}</p>
          <p>{SHOP_NO_PROXY_FEE_NOTE}</p>
        </div>
      </div>
    </PageFrame>
  );
}

const NothingInStock = () => (
  <div className="rounded-card border border-line-strong border-dashed">
    <EmptyState
      title="No ready-stock products right now"
      text="New stock from Zemora sellers appears here as soon as it is listed. Meanwhile Zemora can buy what you need in Japan."
    >
      <Link to={proxyPaths.home} className={buttonClass("proxy")}>
        Get it from Japan
      </Link>
      <Link to={shopPaths.sell} className={buttonClass("plain")}>
        Sell on Zem Shop
      </Link>
    </EmptyState>
  </div>
);
