/*
 * Puts the home page's lower sections in order and spreads the work of rendering them. The shop
 * row comes with the first render and the rest in a later one, and each block is wrapped so that
 * it can wait until it is near the window. The lots, their loading state and the time pass through
 * to the rows.
 */
import { useDeferredValue } from "react";
import type { AuctionListing } from "../../auction/auction-listing";
import { RenderWhenNear } from "../../widgets/RenderWhenNear";
import { ProxyPriceCalculator } from "./calculator/ProxyPriceCalculator";
import { HomeClosing } from "./HomeClosing";
import { HomeReviews } from "./HomeReviews";
import { AuctionRow, JapanRow, ShopRow } from "./HomeRows";
import { HomeSection } from "./HomeSection";
import { SellerInvitation } from "./SellerInvitation";
import { ServiceComparison } from "./ServiceComparison";
import { SupportedStores } from "./SupportedStores";

/**
 * Estimated heights for a row that isn't rendered yet. The wide one is larger because the cards
 * then form a grid of several lines.
 */
const ROW_HEIGHT = "[contain-intrinsic-size:auto_620px] md:[contain-intrinsic-size:auto_1120px]";

type HomeSectionsProps = { openLots: readonly AuctionListing[]; isLoading: boolean; now: number };

/** Everything below the first screen. In one step with the first row, it would hold up a slow phone. */
export function HomeSections(props: HomeSectionsProps) {
  // False on the first render, then true in a deferred one that React can interrupt. Until then a
  // tall empty block keeps the page long.
  const isRestDue = useDeferredValue(true, false);
  return (
    <>
      <RenderWhenNear name="home-shop" className={ROW_HEIGHT}>
        <ShopRow now={props.now} />
      </RenderWhenNear>
      {isRestDue ? <LowerSections {...props} /> : <div className="h-[400vh]" />}
    </>
  );
}

const LowerSections = ({ openLots, isLoading, now }: HomeSectionsProps) => (
  <>
    <RenderWhenNear name="home-japan" className={ROW_HEIGHT}>
      <JapanRow />
    </RenderWhenNear>
    <RenderWhenNear name="home-auction" className={ROW_HEIGHT}>
      <AuctionRow openLots={openLots} isLoading={isLoading} now={now} />
    </RenderWhenNear>
    <RenderWhenNear
      name="home-closing"
      className="[contain-intrinsic-size:auto_5450px] md:[contain-intrinsic-size:auto_2910px]"
    >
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
    </RenderWhenNear>
  </>
);
