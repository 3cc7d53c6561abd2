import type { AuctionListing } from "../../auction/auction-listing";
import { ProxyPriceCalculator } from "./calculator/ProxyPriceCalculator";
import { HomeClosing } from "./HomeClosing";
import { HomeReviews } from "./HomeReviews";
import { AuctionRow, JapanRow, ShopRow } from "./HomeRows";
import { HomeSection } from "./HomeSection";
import { SellerInvitation } from "./SellerInvitation";
import { ServiceComparison } from "./ServiceComparison";
import { SupportedStores } from "./SupportedStores";

type HomeSectionsProps = { openLots: readonly AuctionListing[]; now: number };

/** All that lies below the fold. */
export const HomeSections = ({ openLots, now }: HomeSectionsProps) => (
  <>
    <ShopRow now={now} />
    <JapanRow />
    <AuctionRow openLots={openLots} now={now} />
    <HomeSection id="proxy-calculator" isTinted>
      <div className="grid grid-cols-1 items-start gap-8 lg:grid-cols-12 lg:gap-10">
        <SupportedStores />
        <ProxyPriceCalculator />
      </div>
    </HomeSection>
    <SellerInvitation />
    <ServiceComparison />
    <HomeReviews />
    <HomeClosing />
  </>
);
