import { useDeferredValue } from "react";
import { useOpenAuctionListings } from "../../auction/open-listings";
import { sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useSuppressAmbientRobotsMeta } from "../../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../../chrome/PageFrame";
import { useNow } from "../../lib/hooks";
import { SECOND_MS } from "../../lib/time";
import { HomeSections } from "./HomeSections";
import { HomeHero } from "./hero/HomeHero";
import { IntroOverlay } from "./intro/IntroOverlay";
import { ServiceStrip } from "./ServiceStrip";

/** What everybody sees first: what Zemora does, what there is today, and what it would cost. */
export function ZemoraV4Home() {
  useSuppressAmbientRobotsMeta();
  const now = useNow(30 * SECOND_MS);
  const { rows } = useOpenAuctionListings();
  const openLots = rows.filter(({ closesAt }) => closesAt > now);
  // The top of the page is drawn first, all that lies below the fold a moment later.
  const isWhole = useDeferredValue(true, false);
  return (
    <>
      <IntroOverlay />
      <PageFrame>
        <SeoHead
          title="Zemora — Japanese Products in Bangladesh | Zem Shop, Zem Proxy & Zem Auction"
          description="Zemora brings Japan to Bangladesh: shop ready stock on Zem Shop, buy anything from Mercari, Rakuten, Yahoo! Auctions or Amazon Japan with Zem Proxy, and bid on real lots on Zem Auction. Pay in Taka."
          canonical={sitePaths.home}
        />
        <HomeHero openLots={openLots.length} now={now} />
        <ServiceStrip />
        {isWhole ? <HomeSections openLots={openLots} now={now} /> : <div className="h-[400vh]" />}
      </PageFrame>
    </>
  );
}
