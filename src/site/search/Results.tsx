/*
 * Searches the live picks and the open lots in the browser and sets the matches above the shop's
 * own results. The scope decides which services are drawn, and whether their cards are large, for
 * one service alone, or small, for all together. Matching runs on the rows loaded so far, so the
 * results grow as the lists arrive. To keep late lists from pushing the page about, the lists
 * either wait for each other for up to a second or hold their place with counts known beforehand.
 * A search within one service that finds nothing offers a likelier word and another way on.
 */
import { useMemo } from "react";
import { Link } from "react-router";
import { type AuctionListing, lotText } from "../../auction/auction-listing";
import { useOpenAuctionListings } from "../../auction/live-lots";
import { useLang } from "../../base/lang";
import { auctionPaths, proxyPaths } from "../../base/paths";
import type { ServiceKind } from "../../base/services";
import { findByWords, suggestSearch } from "../../lib/find-by-words";
import { useElapsed } from "../../lib/hooks";
import { SECOND_MS } from "../../lib/time";
import type { DailyItem } from "../../picks/daily-item";
import { useLivePicks } from "../../picks/live-picks";
import { pickText } from "../../picks/pick-text";
import { combineStates } from "../../platform/live";
import { ShopBrowse } from "../../shop/browse/ShopBrowse";
import { usePreloadedCounts, useShopView } from "../../shop/browse/use-shop-view";
import { searchAddress } from "../../shop/search-address";
import { buttonClass } from "../../widgets/button-class";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { PickCard } from "../home/cards/PickCard";
import { SearchLists } from "./SearchFrame";
import { SearchLotCard } from "./SearchLotCard";
import { LotShelf, PickShelf } from "./Shelves";
import { SmallLotCard, SmallPickCard } from "./SmallCard";

/**
 * Matching happens after loading, so a pick that isn't among the rows read can't be found. That is
 * why far more are asked for than are shown.
 */
const PICKS_READ = 500;
/**
 * Limits the cards, not the count in the heading: 20 matches among small cards read "(20)" above 8
 * cards. The shelf for one service alone goes up to 60.
 */
const PICKS_SHOWN = 8;
const PICKS_SHOWN_ALONE = 60;

type ResultsProps = {
  query: string;
  /** The service to search; null for all. */
  scope: ServiceKind | null;
  /**
   * Puts the picks before the lots, and stays in the address of a suggested search.
   */
  isFromProxy: boolean;
};

/** The search results of each service. */
export function Results({ query, scope, isFromProxy }: ResultsProps) {
  const { t } = useLang();
  // These hooks run for every scope and also without a query, because React needs the same hooks
  // in the same order on each render. The early return for an empty query must stay below them.
  const allPicks = useLivePicks(PICKS_READ);
  const allLots = useOpenAuctionListings();
  const isIn = (service: ServiceKind) => scope === null || scope === service;

  // A new language or the end of the one-second wait renders this component again; the memo spares
  // the rows another search then.
  const picks = useMemo(
    () => findByWords(allPicks.rows, pickText, query, ({ name }) => name),
    [allPicks.rows, query],
  );
  const lots = useMemo(
    () => findByWords(allLots.rows, lotText, query, ({ title }) => title),
    [allLots.rows, query],
  );

  // Shows all lists together; otherwise a late one would push down those below it.
  const isLate = useElapsed(SECOND_MS);
  // With these counts a shelf that is still loading can show its number and grey cards at once, so
  // nothing has to wait for it.
  const beside = usePreloadedCounts();
  // Holds back all lists, but just for a search of all services without preloaded counts, and for
  // a second at most. After that each shelf shows what it has, even if the other is still loading.
  const isWaiting =
    scope === null && !beside && !isLate && combineStates(allPicks, allLots).loading;

  if (!query) {
    return (
      <p className="py-10 text-muted">
        {t(
          "Type what you are looking for — a product name, brand or model.",
          "যা খুঁজছেন লিখুন: পণ্যের নাম, ব্র্যান্ড বা মডেল।",
        )}
      </p>
    );
  }

  // Turns a suggested word into a button that keeps the scope and the origin of the search.
  // Without a suggestion it gives null, and NothingHere leaves the button out.
  const wayTo = (meant: string | null): Way | null => {
    const from = isFromProxy ? "proxy" : null;
    return meant === null
      ? null
      : {
          text: t(`Search for “${meant}”`, `“${meant}” খুঁজুন`),
          to: searchAddress({ q: meant, in: scope, from }),
        };
  };
  const isAlone = scope !== null;
  // The key belongs on the card itself, since the shelf reads it from there for its list item.
  const lotCard = (lot: AuctionListing) =>
    isAlone ? <SearchLotCard key={lot.id} lot={lot} /> : <SmallLotCard key={lot.id} lot={lot} />;
  const pickCard = (pick: DailyItem) =>
    isAlone ? <PickCard key={pick.id} pick={pick} /> : <SmallPickCard key={pick.id} pick={pick} />;
  // A service outside the scope, or one still held back, passes false and draws nothing. A shelf
  // with a count of 0 draws nothing either, so the messages for an empty result are separate
  // children. They sit in WhenLoaded and are tied to their own list, because no rows during
  // loading doesn't yet mean no match.
  return (
    <SearchLists
      isFromProxy={isFromProxy}
      lots={
        isIn("auction") &&
        !isWaiting && (
          <LotShelf
            isAlone={isAlone}
            {...(allLots.loading && beside
              ? { count: beside.lots, cards: null }
              : { count: lots.length, cards: lots.map(lotCard) })}
          />
        )
      }
      picks={
        isIn("proxy") &&
        !isWaiting && (
          <PickShelf
            isAlone={isAlone}
            {...(allPicks.loading && beside
              ? { count: beside.picks, cards: null }
              : {
                  count: picks.length,
                  cards: picks.slice(0, isAlone ? PICKS_SHOWN_ALONE : PICKS_SHOWN).map(pickCard),
                })}
          />
        )
      }
    >
      {scope === "proxy" && picks.length === 0 && (
        <WhenLoaded of={allPicks}>
          <NothingHere
            text={t(
              `Nothing in the Zem Proxy shop matches “${query}” yet. Paste the Japanese shop link and Zemora prices it to your door.`,
              `Zem Proxy-তে “${query}” এখনো নেই। জাপানি শপের লিংক দিন, Zemora ডেলিভারিসহ দাম জানাবে।`,
            )}
            meant={wayTo(suggestSearch(allPicks.rows, pickText, query))}
            action={{ text: t("Paste a Japanese link", "জাপানি লিংক দিন"), to: proxyPaths.request }}
          />
        </WhenLoaded>
      )}
      {scope === "auction" && lots.length === 0 && (
        <WhenLoaded of={allLots}>
          <NothingHere
            text={t(
              `No open Zem Auction lots match “${query}” right now.`,
              `Zem Auction-এ এখন “${query}”-এর কোনো লট নেই।`,
            )}
            meant={wayTo(suggestSearch(allLots.rows, lotText, query))}
            action={{ text: t("Browse Zem Auction", "Zem Auction দেখুন"), to: auctionPaths.home }}
          />
        </WhenLoaded>
      )}
      {isIn("shop") && <ShopResults isWaiting={isWaiting} />}
    </SearchLists>
  );
}

/**
 * A component of its own, so that the shop's hook runs just when the shop is in scope. While the
 * other lists are held back it reports the shop as loading too, so that all of them appear
 * together.
 */
function ShopResults({ isWaiting }: { isWaiting: boolean }) {
  const shop = useShopView();
  return <ShopBrowse shop={{ ...shop, loading: shop.loading || isWaiting }} />;
}

type Way = { text: string; to: string };

type NothingHereProps = { text: string; meant: Way | null; action: Way };

/**
 * The suggested search comes first where there is one; the service's own way on is there in any
 * case.
 */
const NothingHere = ({ text, meant, action }: NothingHereProps) => (
  <div className="flex flex-col items-center gap-4 rounded-card border border-line-strong border-dashed px-4 py-12 text-center">
    <p className="max-w-md">{text}</p>
    {meant && (
      <Link to={meant.to} className={buttonClass("shop")}>
        {meant.text}
      </Link>
    )}
    <Link to={action.to} className={buttonClass()}>
      {action.text}
    </Link>
  </div>
);
