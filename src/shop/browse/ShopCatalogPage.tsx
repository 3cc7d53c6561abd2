/*
 * Lays out the shop's landing page: search metadata, a banner, a band with a selling link and the
 * category chips, then the product list. The page keeps no state of its own. What useShopView
 * returns goes straight to ShopBrowse, together with the panel to use when the shop is empty. The
 * delivery and fee notes stand outside ShopBrowse, so they appear whatever the list shows. Both
 * components read the language themselves through useLang.
 */
import { Link } from "react-router";
import { ManagedBanner } from "../../banners/ManagedBanner";
import { serviceBannerPlacement } from "../../banners/placements";
import { useLang } from "../../base/lang";
import { proxyPaths, shopPaths, sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useSuppressAmbientRobotsMeta } from "../../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../../frame/PageFrame";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";
import { ServiceBand, ServiceButtonLink } from "../../widgets/ServiceBand";
import { CategoryChips } from "../cards/CategoryChips";
import { SHOP_DELIVERY_NOTE, SHOP_NO_PROXY_FEE_NOTE } from "../demo-records";
import { ShopBrowse } from "./ShopBrowse";
import { useShopView } from "./use-shop-view";

/**
 * Built once at module level, so each render passes the same array. An inline array would be a new
 * prop value every time and would rerun any effect or memo that depends on it.
 */
const PLACEMENTS = [serviceBannerPlacement("shop")];

/** The shop's home page, with all products. */
export function ShopCatalogPage() {
  // `t` takes the English and Bengali wording on the spot, while `say` takes a text that is
  // defined elsewhere, such as the two notes at the bottom.
  const { t, say } = useLang();
  useSuppressAmbientRobotsMeta();
  // The JSX below calls the useShopView hook inline, so this return must be reached on every
  // render. An early return above it would change the order of hooks, which React forbids.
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
        crumbs={[{ label: t("Home", "হোম"), to: sitePaths.home }, { label: "Zem Shop" }]}
        title="Zem Shop"
        subtitle={t(
          "Ready-stock items from Zemora sellers, held in Bangladesh. Fast 2–3 day delivery anywhere in Bangladesh.",
          "Zemora-র বিক্রেতাদের রেডি স্টক, পণ্য বাংলাদেশেই আছে। দেশের যেকোনো জায়গায় ২–৩ দিনে ডেলিভারি।",
        )}
        actions={
          <ServiceButtonLink service="shop" to={shopPaths.sell}>
            {t("Sell on Zem Shop", "Zem Shop-এ বিক্রি করুন")}
          </ServiceButtonLink>
        }
      >
        <div className="mt-2 items-center sm:flex">
          <h2 className="shrink-0 font-body font-semibold text-shop-ink text-xs uppercase tracking-wide max-sm:sr-only">
            {t("Shop by category", "ক্যাটাগরি দেখে কিনুন")}
          </h2>
          <div className="min-w-0 sm:ml-3 sm:overflow-hidden">
            <CategoryChips />
          </div>
        </div>
      </ServiceBand>
      <div className="mx-auto w-full max-w-content px-4 py-4 md:px-6">
        <ShopBrowse shop={useShopView()} emptyAll={<NothingInStock />} />
        <div className="mt-10 space-y-1 rounded-card bg-image-surface p-4 text-muted text-sm">
          <p>{say(SHOP_DELIVERY_NOTE)}</p>
          <p>{say(SHOP_NO_PROXY_FEE_NOTE)}</p>
        </div>
      </div>
    </PageFrame>
  );
}

/**
 * The page creates this element on every render, but the function runs only when ShopBrowse places
 * it in its output. It offers one way on for buyers and one for sellers.
 */
function NothingInStock() {
  const { t } = useLang();
  return (
    <div className="rounded-card border border-line-strong border-dashed">
      <EmptyState
        title={t("No ready-stock products right now", "এখন রেডি স্টকে কিছু নেই")}
        text={t(
          "New stock from Zemora sellers appears here as soon as it is listed. Meanwhile Zemora can buy what you need in Japan.",
          "বিক্রেতারা নতুন পণ্য দিলেই এখানে দেখবেন। ততক্ষণে যা লাগবে, Zemora জাপানে কিনে দিতে পারে।",
        )}
      >
        <Link to={proxyPaths.home} className={buttonClass("proxy")}>
          {t("Get it from Japan", "জাপান থেকে আনুন")}
        </Link>
        <Link to={shopPaths.sell} className={buttonClass("plain")}>
          {t("Sell on Zem Shop", "Zem Shop-এ বিক্রি করুন")}
        </Link>
      </EmptyState>
    </div>
  );
}
