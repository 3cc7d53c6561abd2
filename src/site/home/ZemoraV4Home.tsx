/*
 * Puts the home page together: intro, search metadata, hero, service tiles and the lower sections.
 * The open lots and the clock are read once here and handed down, so the hero's count and the
 * sections' list agree.
 */
import { useOpenAuctionListings } from "../../auction/live-lots";
import { sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useSuppressAmbientRobotsMeta } from "../../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../../frame/PageFrame";
import { useLazyModule, useNow } from "../../lib/hooks";
import { SECOND_MS } from "../../lib/time";
import { HomeHero } from "./hero/HomeHero";
import { IntroOverlay } from "./intro/IntroOverlay";
import { ServiceStrip } from "./ServiceStrip";

/** The lower sections load after the top of the page has rendered. */
const loadSections = () => import("./HomeSections");

/** The main home page. */
export function ZemoraV4Home() {
  useSuppressAmbientRobotsMeta();
  // The clock moves every 30 seconds, and each tick filters the lots again, so a lot drops out
  // after closing even if the store sends no update.
  const now = useNow(30 * SECOND_MS);
  const { rows, loading } = useOpenAuctionListings();
  // A lot whose closing time equals now already counts as closed.
  const openLots = rows.filter(({ closesAt }) => closesAt > now);
  const sections = useLazyModule(loadSections, true);
  // Until the sections arrive, a tall empty block holds their space below the tiles.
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
        {sections ? (
          <sections.HomeSections openLots={openLots} isLoading={loading} now={now} />
        ) : (
          <div className="h-[400vh]" />
        )}
      </PageFrame>
    </>
  );
}
