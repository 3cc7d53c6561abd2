/*
 * Brings together the open lots, the categories, a clock, the visitor's watch list and the filters
 * in the address, and lays out the catalogue from them. The address is the state that the search
 * box, chips, category list and filters share: each receives it with its change function, so what
 * one control sets the others show. It also decides the main view, which is search results, rails
 * of lots, or a notice when no lot is open.
 */
import { ManagedBanner } from "../../banners/ManagedBanner";
import { serviceBannerPlacement } from "../../banners/placements";
import { useLang } from "../../base/lang";
import { auctionPaths, sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useSuppressAmbientRobotsMeta } from "../../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../../frame/PageFrame";
import { useAuthUser } from "../../platform/session";
import { ServiceBand } from "../../widgets/ServiceBand";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { useAuctionNow } from "../auction-clock";
import { LotGridSkeleton } from "../LotGrid";
import { useOpenAuctionListings, useV4AuctionCategories } from "../live-lots";
import { isSearch } from "../lot-filters";
import { useLotAddress } from "../use-lot-address";
import { useAuctionWatchlist } from "../watch-list";
import { CatalogSearch } from "./CatalogSearch";
import { AuctionCategoryChips, CategoryList, SellBox, SideFilters } from "./CatalogSide";
import { catalogCategories } from "./catalog-categories";
import { JapanAuctionsLink } from "./JapanAuctionsLink";
import { LotRails } from "./LotRails";
import { LotResults } from "./LotResults";
import { NoOpenLots } from "./NoOpenLots";

/**
 * Built once outside the component, so the banner gets the same array on each render.
 */
const PLACEMENTS = [serviceBannerPlacement("auction")];

/** The catalogue of open lots. */
export function AuctionCatalogPage() {
  const { t } = useLang();
  const { user } = useAuthUser();
  // The one clock value serves the filter below as well as the results and rails, so they agree on
  // the time.
  const now = useAuctionNow();
  const listed = useOpenAuctionListings();
  const { categories: offered } = useV4AuctionCategories();
  // Visitors can browse without signing in, in which case the uid passed here is undefined.
  const watched = useAuctionWatchlist(user?.uid);
  const asked = useLotAddress();
  useSuppressAmbientRobotsMeta();

  // The loaded rows may still hold a lot whose time has run out, so the clock has the last word.
  // The comparison is strict: a lot that closes exactly now is already gone. Counts, categories
  // and views below build on this list and not on listed.rows.
  const lots = listed.rows.filter(({ closesAt }) => closesAt > now);
  // Takes the filtered lots, so that a lot that has just closed doesn't count towards its
  // category.
  const categories = catalogCategories(offered, lots);
  // Used twice below, so that the side filters appear exactly when the results do.
  const searches = isSearch(asked.address);
  // Chips and side column are both rendered, and the screen width decides which one is visible.
  // Inside WhenLoaded the three conditions exclude each other: a search shows results even with no
  // open lots, and only without a search does the number of lots choose between the notice and the
  // rails. The scroll margin leaves room above the lots when a link jumps to their id.
  return (
    <PageFrame activeService="auction">
      <SeoHead
        title="Zem Auction — Bid on Real Lots from Japan | Zemora"
        description="Bid on real items from Japan on Zem Auction — automatic bidding, buy-it-now, delivered to Bangladesh by Zem Logistics."
        canonical={auctionPaths.home}
      />
      <ManagedBanner placements={PLACEMENTS} label="Zem Auction" />
      <ServiceBand
        service="auction"
        isShortOnPhones
        badge={t("Zem Live Auction", "জেম লাইভ নিলাম")}
        crumbs={[{ label: t("Home", "হোম"), to: sitePaths.home }, { label: "Zem Auction" }]}
        title="Zem Auction"
        subtitle={t(
          "Bid on Japanese and Bangladeshi lots from anywhere in Bangladesh. Every lot passes Zemora’s safety check before it goes live, and Zemora delivers the win with Zem Logistics.",
          "বাংলাদেশের যেকোনো জায়গা থেকে জাপানি ও দেশি লটে বিড করুন। প্রতিটি লট আগে Zemora দেখে নেয়, জিতলে Zem Logistics দিয়ে পৌঁছে দেয়।",
        )}
      >
        <CatalogSearch {...asked} categories={categories} />
      </ServiceBand>
      <div className="mx-auto w-full max-w-content px-4 py-4 md:px-6 lg:grid lg:grid-cols-[232px_minmax(0,1fr)] lg:gap-8">
        <AuctionCategoryChips {...asked} categories={categories} loading={listed.loading} />
        <aside aria-label={t("Categories and filters", "ক্যাটাগরি ও ফিল্টার")} className="max-lg:hidden">
          <CategoryList
            {...asked}
            categories={categories}
            total={lots.length}
            loading={listed.loading}
          />
          <SideFilters {...asked} isSearch={searches} />
        </aside>
        <div id="lots" className="min-w-0 scroll-mt-4 md:scroll-mt-44">
          <WhenLoaded of={listed} skeleton={<LotGridSkeleton />}>
            {searches && <LotResults {...asked} lots={lots} now={now} watched={watched} />}
            {!searches && lots.length === 0 && <NoOpenLots />}
            {!searches && lots.length > 0 && (
              <LotRails lots={lots} categories={categories} now={now} />
            )}
          </WhenLoaded>
          <JapanAuctionsLink className="mt-6 sm:hidden" />
          {lots.length > 0 && <SellBox className="mt-3 sm:hidden" />}
        </div>
      </div>
    </PageFrame>
  );
}
