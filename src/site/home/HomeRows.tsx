/*
 * Builds the three product rows of the home page: stock in Bangladesh, items from Japan and open
 * auction lots. Each row turns its live data into cards, has them filled up with example cards to
 * a fixed length, and tells the card row how many live ones there are, which decides its snapping
 * and scroll reset. The first two rows load their own data, while the auction row is given its
 * lots. All three share the header at the end.
 */
import { ArrowRight, Link2 } from "lucide-react";
import type { ReactNode } from "react";
import { Link } from "react-router";
import type { AuctionListing } from "../../auction/auction-listing";
import {
  HOME_SAMPLE_AUCTION_ITEMS,
  HOME_SAMPLE_PROXY_ITEMS,
  HOME_SAMPLE_SHOP_ITEMS,
} from "../../banners/marketing-samples";
import { useLang } from "../../base/lang";
import { auctionPaths, proxyPaths, shopPaths } from "../../base/paths";
import { counted } from "../../lib/words";
import { JAPAN_DELIVERY_DAYS } from "../../picks/japan-delivery";
import { useLivePicks } from "../../picks/live-picks";
import { CategoryChips } from "../../shop/cards/CategoryChips";
import { useNewestV4ShopProducts } from "../../shop/live-products";
import { buttonClass } from "../../widgets/button-class";
import { CardRow, filledRow, HOME_ROW_SIZE } from "./CardRow";
import { AuctionLotCard } from "./cards/AuctionLotCard";
import { AuctionExampleCard, ProxyExampleCard, ShopExampleCard } from "./cards/ExampleCards";
import { PickCard } from "./cards/PickCard";
import { StockCard } from "./cards/StockCard";
import { HomeSection } from "./HomeSection";
import { ServiceChip } from "./ServiceChip";

/** Products in stock in Bangladesh. */
export function ShopRow({ now }: { now: number }) {
  // The current time comes from the caller and is handed on to the live cards; the example cards
  // don't get it.
  const { t } = useLang();
  // Asks for no more products than the row can show, because the filled row is cut at the same
  // size. With three products, seven examples follow them if there are that many; during loading
  // the examples are grey placeholders. Live and example cards end up in one list, so their ids
  // must not clash as keys.
  const { rows, loading } = useNewestV4ShopProducts(HOME_ROW_SIZE);
  return (
    <HomeSection id="zem-shop-section">
      <HomeSectionHeader
        chip={
          <ServiceChip
            service="shop"
            note={t("held in Bangladesh, 2–3 day delivery", "বাংলাদেশে রাখা, ২–৩ দিনে ডেলিভারি")}
          />
        }
        title={t("In stock in Bangladesh", "বাংলাদেশে স্টকে আছে")}
        actions={
          <Link to={shopPaths.home} className={buttonClass("plain", "small")}>
            {t("All Zem Shop products", "সব জেম শপ পণ্য")}
          </Link>
        }
      />
      <div className="mb-3 md:mb-4">
        <CategoryChips />
      </div>
      <CardRow
        live={rows.length}
        cards={filledRow(
          rows.map((product) => <StockCard key={product.id} product={product} now={now} />),
          HOME_SAMPLE_SHOP_ITEMS.map((item) => <ShopExampleCard key={item.id} item={item} />),
          loading,
        )}
      />
    </HomeSection>
  );
}

/** Selected items from Japan. */
export function JapanRow() {
  // The subtitle has to change with the cards, because the two kinds of price differ: live items
  // include delivery to Bangladesh, and examples don't. It depends on the rows and not on the
  // loading state, so as long as there are no rows the text for examples is shown.
  const { t } = useLang();
  // The same size limits the request and the finished row, as for the shop products.
  const { rows, loading } = useLivePicks(HOME_ROW_SIZE);
  return (
    <HomeSection id="zem-proxy-section" isTinted>
      <HomeSectionHeader
        chip={<ServiceChip service="proxy" note="Mercari · Rakuten · Yahoo! · ZOZO" />}
        title={t("Buy anything from a Japanese shop", "যেকোনো জাপানি শপ থেকে কিনুন")}
        subtitle={
          rows.length > 0
            ? t(
                "Real items from Japanese shops — the Taka price already includes delivery to Bangladesh, so you can buy right away. For anything else, send us the link.",
                "জাপানি শপের আসল পণ্য — টাকার দামে বাংলাদেশে ডেলিভারি যুক্ত, তাই এখনই কিনতে পারবেন। অন্য কিছু চাইলে লিংক পাঠান।",
              )
            : t(
                `Example items with today’s Taka price before delivery. For anything else, send us the link — about ${JAPAN_DELIVERY_DAYS.en} to your door.`,
                `উদাহরণ পণ্য, আজকের রেটে টাকায় দাম (ডেলিভারি ছাড়া)। অন্য কিছু চাইলে লিংক পাঠান — দরজায় পৌঁছাতে প্রায় ${JAPAN_DELIVERY_DAYS.bn}।`,
              )
        }
        actions={
          <Link to={proxyPaths.request} className={buttonClass("proxy", "small")}>
            <Link2 size={16} aria-hidden="true" />
            {t("Paste a Japanese Link", "জাপানি লিংক দিন")}
          </Link>
        }
      />
      <CardRow
        live={rows.length}
        cards={filledRow(
          rows.map((pick) => <PickCard key={pick.id} pick={pick} />),
          HOME_SAMPLE_PROXY_ITEMS.map((item) => <ProxyExampleCard key={item.id} item={item} />),
          loading,
        )}
      />
    </HomeSection>
  );
}

/**
 * Lots, loading state and time all come from the caller, so this row starts no request of its own.
 */
type AuctionRowProps = { openLots: readonly AuctionListing[]; isLoading: boolean; now: number };

/** Open auction lots. */
export function AuctionRow({ openLots, isLoading, now }: AuctionRowProps) {
  // Only the first ten lots become cards, in the order in which the caller gives them, so sorting
  // has to happen before.
  const { t } = useLang();
  // Counts all open lots before the cut. With 14 lots the note says 14 while the row shows ten
  // cards and no examples. The card row also gets 14, which does no harm because it only asks
  // whether the number is above zero. At zero the note changes to a general sentence.
  const count = openLots.length;
  return (
    <HomeSection id="zem-auction-section">
      <HomeSectionHeader
        chip={
          <ServiceChip
            service="auction"
            note={
              count > 0
                ? t(`${counted(count, "lot")} open now`, `এখন ${count}টি লট খোলা`)
                : t("every lot checked by Zemora first", "প্রতিটি লট আগে Zemora যাচাই করে")
            }
          />
        }
        title={t("On Zem Auction", "জেম অকশনে")}
        subtitle={t(
          "Clear condition grades, every lot checked by Zemora before it opens, and delivery by Zem Logistics after you win.",
          "পণ্যের অবস্থা পরিষ্কার লেখা, প্রতিটি লট আগে Zemora দেখে নেয়, জিতলে Zem Logistics পৌঁছে দেয়।",
        )}
        actions={
          <>
            <Link to={auctionPaths.home} className={buttonClass("auction", "small")}>
              {t("See All Live Lots", "সব লট দেখুন")}
              <ArrowRight size={16} aria-hidden="true" />
            </Link>
            <Link to={auctionPaths.sell} className={buttonClass("plain", "small")}>
              {t("Sell a Lot", "লট বিক্রি করুন")}
            </Link>
          </>
        }
      />
      <CardRow
        live={count}
        cards={filledRow(
          openLots
            .slice(0, HOME_ROW_SIZE)
            .map((lot) => <AuctionLotCard key={lot.id} lot={lot} now={now} />),
          HOME_SAMPLE_AUCTION_ITEMS.map((item) => <AuctionExampleCard key={item.id} item={item} />),
          isLoading,
        )}
      />
    </HomeSection>
  );
}

/**
 * The texts are expected in the language of the page already; the header doesn't translate.
 */
type HomeSectionHeaderProps = {
  /** Shown above the title. */
  chip: ReactNode;
  title: string;
  /**
   * If missing or empty, its paragraph isn't drawn, so no gap is left below the title.
   */
  subtitle?: string;
  /**
   * Several links can come in one fragment; the header puts the space between them and lets them
   * wrap.
   */
  actions?: ReactNode;
};

/**
 * Defined below the rows that use it, which works because they run only on rendering, after the
 * whole module has been evaluated. The title and the actions stand side by side and share the
 * bottom edge; when the width isn't enough, the actions wrap below the title.
 */
const HomeSectionHeader = ({ chip, title, subtitle, actions }: HomeSectionHeaderProps) => (
  <div className="mb-4 flex flex-wrap items-end justify-between gap-x-8 gap-y-3 md:mb-5">
    <div className="min-w-0 max-w-3xl">
      {chip}
      <h2 className="mt-1 text-lg md:text-xl">{title}</h2>
      {subtitle && <p className="mt-1 text-muted max-md:text-sm">{subtitle}</p>}
    </div>
    {actions && <div className="flex flex-wrap gap-2">{actions}</div>}
  </div>
);
