/*
 * Puts together the public page of one seller from three live reads: lots, reviews and store. A
 * skeleton stands in until each read has either loaded or failed, and the header, the tabs and the
 * chosen tab's content follow. The address holds the tab as well as the search, filters and order
 * of the lots, and the same address object is handed to the tabs and the list. Both therefore work
 * on one shared state, which survives a reload.
 */
import { useParams } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { useV4ReviewsForSeller } from "../../order/live-reviews";
import { SellerReviews } from "../../shop/reviews/SellerReviews";
import { useV4PublicSellerStore } from "../../shop/store";
import { Skeleton } from "../../widgets/ListStates";
import { PageTabs } from "../../widgets/PageTabs";
import { Crumbs } from "../../widgets/ServiceBand";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { useAuctionNow } from "../auction-clock";
import { LotGridSkeleton } from "../LotGrid";
import { useSellerPublicListings } from "../live-lots";
import { type LotAddress, useLotAddress } from "../use-lot-address";
import { SellerHeader } from "./SellerHeader";
import { SellerLots } from "./SellerLots";

/** A seller's open lots and reviews. */
export function AuctionSellerPage() {
  const { t } = useLang();
  // The router types the parameter as optional, so the default keeps it a string for the reads
  // below.
  const { sellerId = "" } = useParams();
  const now = useAuctionNow();
  const lots = useSellerPublicListings(sellerId);
  const reviews = useV4ReviewsForSeller(sellerId);
  const store = useV4PublicSellerStore(sellerId);
  const asked = useLotAddress();

  // The time is compared as well as the status, because a lot can be past its closing time while
  // its stored status is still "open". A lot that closes exactly now is already left out. The
  // unfiltered rows are still needed further down, for the number sold and for the approval mark.
  const open = lots.rows.filter(({ status, closesAt }) => status === "open" && closesAt > now);
  // A store that is missing or not loaded yet, and a name made of spaces, all end up as the
  // general name.
  const name = store.value?.displayName.trim() || t("Zemora seller", "Zemora-র বিক্রেতা");
  // Waits for all data, because each part that loads would move the lots down.
  const loading = [lots, reviews, store].some((read) => read.loading && !read.failed);
  // Anything but "ratings" shows the lots, so an unknown tab in the address does no harm.
  // SellerTabs uses the same test, and the two must agree for the marked tab to match the content.
  const showsReviews = asked.address.get("tab") === "ratings";
  return (
    <PageFrame activeService="auction">
      <SeoHead
        title={`${name} — Zem Auction seller — Zemora`}
        description={`Auction lots from ${name} on Zem Auction.`}
        canonical={auctionPaths.seller(sellerId)}
      />
      <div className="mx-auto w-full max-w-content px-4 pb-12 md:px-6">
        <Crumbs
          crumbs={[
            { label: "Zem Auction", to: auctionPaths.home },
            { label: t("Seller", "বিক্রেতা") },
          ]}
        />
        <WhenLoaded
          of={{ loading, failed: false }}
          skeleton={
            <div className="grid gap-4">
              <Skeleton className="h-36" />
              <LotGridSkeleton />
            </div>
          }
        >
          <SellerHeader
            sellerId={sellerId}
            name={name}
            store={store}
            reviews={reviews}
            soldCount={lots.rows.filter(({ status }) => status === "sold").length}
            isApproved={store.value !== null || lots.rows.length > 0}
            onRatings={() => asked.change({ tab: "ratings" })}
          />
          <SellerTabs {...asked} lotCount={open.length} reviewCount={reviews.rows.length} />
          {showsReviews ? (
            <SellerReviews reviews={reviews} />
          ) : (
            <WhenLoaded of={lots} skeleton={<LotGridSkeleton />}>
              <SellerLots {...asked} lots={open} now={now} />
            </WhenLoaded>
          )}
        </WhenLoaded>
      </div>
    </PageFrame>
  );
}

/**
 * The counts cover the whole tab: open lots before any search or filter, and all loaded reviews.
 */
type SellerTabsProps = LotAddress & { lotCount: number; reviewCount: number };

/**
 * The lots tab has the empty string as its key, so an address without a tab selects it. Choosing a
 * tab only changes the address; the page then renders the content that belongs to it.
 */
function SellerTabs({ address, change, lotCount, reviewCount }: SellerTabsProps) {
  const { t } = useLang();
  return (
    <PageTabs
      service="auction"
      tabs={{
        "": t(`Auction lots (${lotCount})`, `নিলামের লট (${lotCount})`),
        ratings: t(`Ratings (${reviewCount})`, `রেটিং (${reviewCount})`),
      }}
      value={address.get("tab") === "ratings" ? "ratings" : ""}
      onChange={(tab) => change({ tab })}
    />
  );
}
