/*
 * Draws a shop list page from the state in `shop`. `ShopBrowse` waits for the data and picks the
 * caller's empty message or `Listing`, which arranges the toolbar, chips, cards and filters. The
 * controls call `change` or `showMore` from `shop`, and the new view comes back through the props;
 * only the open state of the sheet is held here. The side panel and the sheet are separate
 * modules, each requested when the screen or a press calls for it.
 */
import { memo, type ReactNode, useDeferredValue, useState } from "react";
import { Link } from "react-router";
import { isFirstPage } from "../../base/is-first-page";
import { useLang } from "../../base/lang";
import { proxyPaths, withQuery } from "../../base/paths";
import { formatShortBengaliDate, formatShortDate } from "../../lib/dhaka-dates";
import { translateBengaliSearch } from "../../lib/goods-in-bengali";
import { useLazyModule, useMediaQuery, useNow } from "../../lib/hooks";
import { formatNumber } from "../../lib/numbers";
import { estimateDelivery } from "../../order/delivery-estimate";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { ShopProductCard } from "../cards/ShopProductCard";
import type { ShopProduct } from "../shop-product";
import { ActiveFilterChips } from "./ActiveFilterChips";
import { BROWSE_LAYOUT, BrowseSkeleton, FIRST_CARDS, PRODUCT_GRID } from "./BrowseSkeleton";
import { BrowseToolbar } from "./BrowseToolbar";
import { CLEARED_FILTERS, countActiveFilters } from "./browse-filters";
import { browseProducts } from "./browse-products";
import type { ShopView } from "./shop-view";
import type { ShownShop } from "./use-shop-view";

/**
 * The sheet's module imports the panel itself, so small screens get the panel along with it. Both
 * loaders are defined outside the components, which gives the hook the same function on each
 * render.
 */
const loadSheet = () => import("./FilterSheet");
/** Loaded only when needed, because phones show the filters in a sheet. */
const loadPanel = () => import("./FilterPanel");

type ShopBrowseProps = {
  /**
   * With an empty view and no `emptyAll`, the normal listing is still drawn.
   */
  shop: ShownShop;
  /** Shown instead of the list when there are no products at all. */
  emptyAll?: ReactNode;
};

/**
 * The list of shop products, used on every page that has one. Filters, sorting and page are in
 * the URL.
 */
export const ShopBrowse = ({ shop, emptyAll }: ShopBrowseProps) => (
  <WhenLoaded
    of={shop}
    // The page shell draws the first products here before the scripts have loaded.
    skeleton={
      <div data-early="products">
        <BrowseSkeleton />
      </div>
    }
    failure={{ en: "Could not load products", bn: "পণ্য লোড করা যায়নি" }}
  >
    {shop.view?.isEmpty && emptyAll
      ? emptyAll
      : shop.view && <Listing {...shop} view={shop.view} />}
  </WhenLoaded>
);

/** Most cards stay the same when a filter changes. */
const BrowseCard = memo(ShopProductCard);

type CardsProps = { products: ShopProduct[]; now: number };

/** On the first page of a visit, the visible cards are rendered before the others. */
function Cards({ products, now }: CardsProps) {
  const { bn } = useLang();
  // The function is passed without calling it, so React runs it once on mount and the answer stays
  // the same for the life of the list.
  const [isFirst] = useState(isFirstPage);
  // The second argument is used for the first render only. On a first page with 20 products, 8
  // cards are drawn at once and a deferred render adds the other 12. Elsewhere the full list is
  // drawn straight away. Later changes of `products` are deferred as well, so the old cards can
  // stay for a moment while the new ones are prepared.
  const drawn = useDeferredValue(products, isFirst ? products.slice(0, FIRST_CARDS) : products);
  const { latest } = estimateDelivery(now);
  // Passed to the cards as text, which `memo` compares by value. A newer `now` that leads to the
  // same delivery date therefore doesn't redraw cards whose product is unchanged.
  const deliveryBy = bn ? formatShortBengaliDate(latest) : formatShortDate(latest);
  return (
    <ul className={PRODUCT_GRID}>
      {drawn.map((product) => (
        <li key={product.id}>
          <BrowseCard product={product} deliveryBy={deliveryBy} />
        </li>
      ))}
    </ul>
  );
}

/**
 * `results` are the products to draw now and `total` counts all matches, so the difference between
 * them decides whether “Show more” appears.
 */
function Listing({
  view: { results, total, facets, instead, meant },
  products,
  filters,
  isLocked,
  change,
  showMore,
}: ShownShop & { view: ShopView }) {
  const { t } = useLang();
  // One time for the search check and the delivery estimate, so both work from the same moment.
  const now = useNow();
  // Tells whether other search words would find something while the remaining filters stay as they
  // are, so that a suggestion doesn't lead to another empty page. It searches the products again,
  // and is handed on only when `total` is 0.
  const finds = (q: string) => browseProducts(products, { ...filters, q }, now, 1).total > 0;
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  // Empty until the module has loaded. `isSheetOpen` is already true by then, so the sheet opens
  // by itself after the first press.
  const sheet = useLazyModule(loadSheet, isSheetOpen);
  // Must stay equal to the width at which the `lg:` classes apply, 1024px by default. Otherwise
  // the column could be visible without its panel, or the panel be loaded while hidden.
  const isWide = useMediaQuery("(min-width: 1024px)");
  const side = useLazyModule(loadPanel, isWide);

  // Shared by the side panel, the chips and the sheet, so that all three show the same filters and
  // change them in the same way.
  const panel = { filters, facets, change, isLocked };
  // The `aside` is drawn even before its panel has loaded, which keeps the products in the second
  // grid column. The translated suggestion comes first and `meant` is the fallback. With 24 of 60
  // products drawn, “Show more” appears; at 60 of 60, or with none found, it doesn't.
  return (
    <div className={BROWSE_LAYOUT}>
      <aside
        aria-label={t("Filters", "ফিল্টার")}
        className="max-lg:hidden lg:sticky lg:top-40 lg:max-h-[calc(100dvh-11rem)] lg:self-start lg:overflow-y-auto lg:overscroll-contain lg:pr-2 lg:[scrollbar-width:thin]"
      >
        {isWide && side && <side.FilterPanel {...panel} />}
      </aside>

      <section aria-label={t("Products", "পণ্য")} className="min-w-0">
        <BrowseToolbar
          filters={filters}
          instead={instead}
          shown={results.length}
          total={total}
          activeFilters={countActiveFilters(filters, isLocked)}
          onSort={(sort) => change({ sort })}
          onFilters={() => setIsSheetOpen(true)}
        />
        <ActiveFilterChips {...panel} />
        {total === 0 ? (
          <NothingFound
            q={filters.q.trim()}
            meant={translateBengaliSearch(filters.q, finds) ?? meant}
            onMeant={(q) => change({ q })}
            onClear={countActiveFilters(filters, isLocked) > 0 && (() => change(CLEARED_FILTERS))}
          />
        ) : (
          <Cards products={results} now={now} />
        )}
        {results.length < total && (
          <div className="mt-8 flex flex-col items-center gap-3">
            <p className="text-muted text-sm tabular-nums">
              {t(
                `Showing ${formatNumber(results.length)} of ${formatNumber(total)}`,
                `${formatNumber(total)}টির মধ্যে ${formatNumber(results.length)}টি দেখানো হচ্ছে`,
              )}
            </p>
            <button type="button" onClick={showMore} className={`${buttonClass("plain")} min-w-52`}>
              {t("Show more", "আরও দেখুন")}
            </button>
          </div>
        )}
      </section>

      {sheet && (
        <sheet.FilterSheet
          {...panel}
          open={isSheetOpen}
          onClose={() => setIsSheetOpen(false)}
          total={total}
        />
      )}
    </div>
  );
}

type NothingFoundProps = {
  /**
   * Already trimmed. When it is empty, the filters alone ruled everything out, and the title says
   * so instead of quoting a search.
   */
  q: string;
  /** The suggested spelling of the search. */
  meant: string | null;
  /**
   * Receives the suggestion as the new search; the other filters are kept.
   */
  onMeant: (q: string) => void;
  /**
   * `false` when no filter is active, which hides the button, as there would be nothing to clear.
   */
  onClear: false | (() => void);
};

function NothingFound({ q, meant, onMeant, onClear }: NothingFoundProps) {
  const { t } = useLang();
  // The two buttons depend on `meant` and `onClear`, but the request link is always offered, with
  // `q` as the title to start from.
  return (
    <div className="rounded-card border border-line-strong border-dashed">
      <EmptyState
        title={
          q
            ? t(`No Zem Shop products match “${q}”`, `“${q}” নামে Zem Shop-এ কোনো পণ্য নেই`)
            : t("No products match these filters", "এই ফিল্টারে কোনো পণ্য নেই")
        }
        text={t(
          "Try fewer filters, or let Zemora buy it for you in Japan — send us the name or a link and we quote you a price in Taka.",
          "কিছু ফিল্টার বাদ দিন, অথবা পণ্যের নাম বা লিংক পাঠান — জাপান থেকে কিনে দেব, দাম জানাব টাকায়।",
        )}
      >
        {meant && (
          <button type="button" onClick={() => onMeant(meant)} className={buttonClass("shop")}>
            {t(`Search for “${meant}”`, `“${meant}” খুঁজুন`)}
          </button>
        )}
        {onClear && (
          <button type="button" onClick={onClear} className={buttonClass("plain")}>
            {t("Clear all filters", "সব ফিল্টার মুছুন")}
          </button>
        )}
        <Link to={withQuery(proxyPaths.request, { title: q })} className={buttonClass("proxy")}>
          {t("Get it from Japan", "জাপান থেকে আনুন")}
        </Link>
      </EmptyState>
    </div>
  );
}
