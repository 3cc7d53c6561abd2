/*
 * Shows the filtered items a page at a time, or one of three messages when there are none. The
 * number of open cards is kept in the history entry together with the filters it belongs to, so
 * coming back restores the list's length and a new filter starts afresh. Until the live list has
 * loaded, placeholder cards stand in the same grid.
 */
import { Link } from "react-router";
import { useHistoryState } from "../../base/history-state";
import { useLang } from "../../base/lang";
import { proxyPaths } from "../../base/paths";
import { formatNumber } from "../../lib/numbers";
import { asNumber, asRecord, asText } from "../../lib/records";
import type { LiveList } from "../../platform/live";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState, LoadingStatus } from "../../widgets/ListStates";
import { ProductCardSkeleton } from "../../widgets/ProductCardSkeleton";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import type { DailyItem } from "../daily-item";
import { PicksGridCard } from "./PicksGridCard";
import { ProductRequestBox } from "./ProductRequestBox";
import { hasFilters, NO_FILTERS, PICKS_PAGE_SIZE, type PickFilters } from "./pick-filters";

/**
 * Shared by the list and its placeholders, so the columns don't jump when the items arrive.
 */
const GRID = "grid grid-cols-2 gap-2 sm:gap-4 md:grid-cols-3 xl:grid-cols-4";

/** The number of visible items. It starts again for a different list. */
function useShown(filters: PickFilters): [shown: number, showMore: () => void] {
  // The filters as text identify the list. Any changed field, even the sorting, gives another text
  // and so another list.
  const list = JSON.stringify(filters);
  // What comes out of the history entry has no known type, so both fields are read through
  // converters.
  const [grown, setGrown] = useHistoryState("shown", (kept) => ({
    list: asText(asRecord(kept).list),
    shown: asNumber(asRecord(kept).shown),
  }));
  // With 48 cards open, a changed filter no longer matches the saved text and the count falls back
  // to one page. No effect is needed to reset it.
  const shown = grown.list === list ? grown.shown : PICKS_PAGE_SIZE;
  // The text is saved along with the count; without it the next render couldn't tell whose count
  // it is.
  return [shown, () => setGrown({ list, shown: shown + PICKS_PAGE_SIZE })];
}

/**
 * Both lists are needed: live holds every item and results only those that pass the filters.
 * Comparing them tells an empty shop from filters that are too narrow.
 */
type PickResultsProps = {
  live: LiveList<DailyItem>;
  results: readonly DailyItem[];
  filters: PickFilters;
  change: (changes: Partial<PickFilters>) => void;
};

export function PickResults({ live, results, filters, change }: PickResultsProps) {
  const [shown, showMore] = useShown(filters);
  const { t } = useLang();
  const total = results.length;
  // The size of the next step. With 30 items and 24 shown it is 6, as the button says. It is zero
  // or negative once everything is shown, and the button then disappears.
  const rest = Math.min(PICKS_PAGE_SIZE, total - shown);
  // Decides which message an empty list gets. A search without results offers a request, whose key
  // gives each search a fresh form. Without a search, the message depends on whether the shop has
  // any items at all.
  const query = filters.q.trim();
  return (
    <div className="mt-3">
      <WhenLoaded of={live} skeleton={<CardSkeletons />}>
        <p role="status" className="mb-3 text-muted text-sm tabular-nums">
          {t(
            `${formatNumber(total)} ${total === 1 ? "item" : "items"}`,
            `${formatNumber(total)}টি পণ্য`,
          )}
        </p>
        {total > 0 && (
          <ul className={GRID}>
            {results.slice(0, shown).map((pick) => (
              <li key={pick.id}>
                <PicksGridCard pick={pick} />
              </li>
            ))}
          </ul>
        )}
        {total === 0 && query && <ProductRequestBox key={query} searchTerm={query} />}
        {live.rows.length === 0 && !query && <NoPicks />}
        {live.rows.length > 0 && total === 0 && !query && (
          <div className="rounded-card border border-line-strong border-dashed">
            <EmptyState
              icon="🔍"
              title={t("No items match these filters", "এমন কিছু পাওয়া যায়নি")}
              text={t(
                "Try widening your price range or clearing a filter.",
                "দামের সীমা বাড়ান, অথবা কোনো ফিল্টার মুছে দেখুন।",
              )}
            >
              {hasFilters(filters) && (
                <button
                  type="button"
                  onClick={() => change(NO_FILTERS)}
                  className={buttonClass("plain")}
                >
                  {t("Clear all filters", "সব ফিল্টার মুছুন")}
                </button>
              )}
            </EmptyState>
          </div>
        )}
        {rest > 0 && (
          <div className="mt-8 text-center">
            <button type="button" onClick={showMore} className={`${buttonClass("plain")} min-w-52`}>
              {t(`Load ${rest} more`, `আরও ${rest}টি দেখুন`)}
            </button>
          </div>
        )}
      </WhenLoaded>
    </div>
  );
}

/**
 * Offers a way to order instead of a button to clear filters, because clearing them wouldn't bring
 * up any item.
 */
function NoPicks() {
  const { t } = useLang();
  return (
    <div className="rounded-card border border-line-strong border-dashed">
      <EmptyState
        title={t("No finds from Japan right now", "জাপানের পণ্য এখন নেই")}
        text={t(
          "New ones appear here as soon as the team adds them. Meanwhile Zemora can buy what you want from any Japanese shop.",
          "টিম নতুন পণ্য দিলেই এখানে দেখবেন। ততক্ষণে যা চান, Zemora যেকোনো জাপানি শপ থেকে কিনে দিতে পারে।",
        )}
      >
        <Link to={proxyPaths.request} className={buttonClass("proxy")}>
          {t("Paste a Japanese link", "জাপানি লিংক দিন")}
        </Link>
      </EmptyState>
    </div>
  );
}

/** The page shell shows the first item's photo in this place. */
const FIRST_PHOTO = (
  <div data-early="picture" className="aspect-square rounded-t-[9px] bg-image-surface" />
);

/**
 * Eight cards in all. Only the first gets the special photo area; the numbers 2 to 8 serve as
 * keys.
 */
const CardSkeletons = () => (
  <>
    <LoadingStatus en="Loading items from Japan…" />
    <div className={`${GRID} pt-8`}>
      <ProductCardSkeleton photo={FIRST_PHOTO} />
      {[2, 3, 4, 5, 6, 7, 8].map((card) => (
        <ProductCardSkeleton key={card} />
      ))}
    </div>
  </>
);
