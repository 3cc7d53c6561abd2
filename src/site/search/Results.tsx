import { type ReactNode, useMemo } from "react";
import { Link } from "react-router";
import type { AuctionListing } from "../../auction/auction-listing";
import { useOpenAuctionListings } from "../../auction/live-lots";
import { useLang } from "../../base/lang";
import { auctionPaths, proxyPaths } from "../../base/paths";
import type { ServiceKind } from "../../base/services";
import { findByWords, suggestSearch } from "../../lib/find-by-words";
import { useElapsed } from "../../lib/hooks";
import { SECOND_MS } from "../../lib/time";
import { useLivePicks } from "../../picks/live-picks";
import { pickText } from "../../picks/pick-text";
import { combineStates } from "../../platform/live";
import { ShopBrowse } from "../../shop/browse/ShopBrowse";
import { useShopView } from "../../shop/browse/use-shop-view";
import { searchAddress } from "../../shop/search-address";
import { buttonClass } from "../../widgets/button-class";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { PickCard } from "../home/cards/PickCard";
import { SearchLotCard } from "./SearchLotCard";
import { SmallLotCard, SmallPickCard } from "./SmallCard";

const PICKS_READ = 500;
const PICKS_SHOWN = 8;
const PICKS_SHOWN_ALONE = 60;

const lotText = ({ title, description, brand, model, category, keywords }: AuctionListing) =>
  [title, description, brand, model, category, ...keywords].join(" ");

type ResultsProps = {
  query: string;
  /** The service to search; null for all. */
  scope: ServiceKind | null;
  isFromProxy: boolean;
};

/** The search results of each service. */
export function Results({ query, scope, isFromProxy }: ResultsProps) {
  const { t } = useLang();
  const allPicks = useLivePicks(PICKS_READ);
  const allLots = useOpenAuctionListings();
  const isIn = (service: ServiceKind) => scope === null || scope === service;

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
  const isWaiting = scope === null && !isLate && combineStates(allPicks, allLots).loading;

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

  const wayTo = (meant: string | null): Way | null => {
    const from = isFromProxy ? "proxy" : null;
    return meant === null
      ? null
      : {
          text: t(`Search for “${meant}”`, `“${meant}” খুঁজুন`),
          to: searchAddress({ q: meant, in: scope, from }),
        };
  };
  const lotSection = isIn("auction") && lots.length > 0 && (
    <Shelf
      key="lots"
      title={t(`On Zem Auction (${lots.length})`, `Zem Auction-এ (${lots.length})`)}
      more={scope === null && { text: t("All auctions", "সব নিলাম"), to: auctionPaths.home }}
      isAlone={scope === "auction"}
      items={lots}
      card={(lot) => (scope === null ? <SmallLotCard lot={lot} /> : <SearchLotCard lot={lot} />)}
    />
  );
  const pickSection = isIn("proxy") && picks.length > 0 && (
    <Shelf
      key="picks"
      title={t(
        `In the Zem Proxy shop — priced to your door (${picks.length})`,
        `জাপানের পণ্য, ডেলিভারিসহ দাম (${picks.length})`,
      )}
      more={
        scope === null && {
          text: t("All Zem Proxy shop items", "জাপানের সব পণ্য"),
          to: proxyPaths.picks,
        }
      }
      isAlone={scope === "proxy"}
      items={picks.slice(0, scope === "proxy" ? PICKS_SHOWN_ALONE : PICKS_SHOWN)}
      card={(pick) => (scope === null ? <SmallPickCard pick={pick} /> : <PickCard pick={pick} />)}
    />
  );
  const shelves = isWaiting ? [] : [lotSection, pickSection];
  return (
    <div className="space-y-4 md:space-y-6">
      <div className="grid gap-x-8 gap-y-2 empty:hidden lg:grid-cols-2">
        {isFromProxy ? shelves.reverse() : shelves}
      </div>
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
      <p className="text-muted text-sm">
        {t(
          "Not here? Zemora can buy it from any Japanese shop.",
          "এখানে নেই? Zemora যেকোনো জাপানি শপ থেকে কিনে দেবে।",
        )}{" "}
        <Link
          to={proxyPaths.request}
          className="font-semibold text-proxy-ink underline underline-offset-4"
        >
          {t("Paste the link", "লিংক দিন")}
        </Link>
      </p>
    </div>
  );
}

function ShopResults({ isWaiting }: { isWaiting: boolean }) {
  const shop = useShopView();
  return <ShopBrowse shop={{ ...shop, loading: shop.loading || isWaiting }} />;
}

type Way = { text: string; to: string };

type ShelfProps<Item> = {
  title: string;
  more: Way | false;
  /** Shows the results in rows over the whole page, instead of one row that scrolls sideways. */
  isAlone: boolean;
  items: readonly Item[];
  card: (item: Item) => ReactNode;
};

const Shelf = <Item extends { id: string }>({
  title,
  more,
  isAlone,
  items,
  card,
}: ShelfProps<Item>) => (
  <section className="min-w-0 only:col-span-full">
    <div className="mb-1 flex items-center justify-between gap-x-4">
      <h2 className="text-sm md:text-lg">{title}</h2>
      {more && (
        <Link
          to={more.to}
          className="inline-flex min-h-11 items-center text-right font-semibold text-sm underline underline-offset-4 hover:no-underline"
        >
          {more.text}
        </Link>
      )}
    </div>
    <ul
      className={
        isAlone
          ? "grid grid-cols-2 gap-2 sm:gap-4 md:grid-cols-3 lg:grid-cols-5"
          : "relative -mx-4 flex snap-x scroll-px-4 gap-3 overflow-x-auto px-4 pb-2 md:mx-0 md:px-0"
      }
    >
      {items.map((item) => (
        <li key={item.id} className={isAlone ? "" : "w-64 shrink-0 snap-start"}>
          {card(item)}
        </li>
      ))}
    </ul>
  </section>
);

type NothingHereProps = { text: string; meant: Way | null; action: Way };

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
