/*
 * Shows the live catalogue as a filtered grid with category buttons, a filter column and a drawer
 * for small screens. Items flow one way: live rows get today's price, then the filters pick the
 * results, and the counts are taken from the priced rows. The filters have a single home in
 * usePickFilters, and the buttons, panels, toolbar and results all alter them through the same
 * change function. The head, with title and canonical address, is derived from those filters too.
 */
import { useMemo, useState } from "react";
import { useLang } from "../../base/lang";
import { proxyPaths, sitePaths, withQuery } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useSearchLog } from "../../base/search-log";
import { useSuppressAmbientRobotsMeta } from "../../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../../frame/PageFrame";
import { formatNumber } from "../../lib/numbers";
import { PRICING_CATEGORIES, PRICING_CATEGORY_LABELS } from "../../pricing/categories";
import { buttonClass } from "../../widgets/button-class";
import { Modal } from "../../widgets/Modal";
import { ServiceBand } from "../../widgets/ServiceBand";
import { useLivePicks } from "../live-picks";
import { usePriceToday } from "../use-price-today";
import { NewsletterSignupBox } from "./NewsletterSignupBox";
import { type CategoryChoice, PickFilterPanel } from "./PickFilterPanel";
import { PickResults } from "./PickResults";
import { PickToolbar } from "./PickToolbar";
import { countBy, filterPicks, type PickFilters } from "./pick-filters";
import { usePickFilters } from "./use-pick-filters";

/**
 * Serves as the last breadcrumb and as the heading when no search or category is chosen.
 */
const NAME = "Rudar'u Rovad";

/**
 * English only; the Bangla texts build their own count. One gives "1 result", zero gives "0
 * results".
 */
const resultsOf = (count: number): string =>
  `${formatNumber(count)} ${count === 1 ? "result" : "results"}`;

/** The catalogue of items that staff found in Japan, with prices including delivery. */
export function DailyItemsBrowse() {
  const live = useLivePicks();
  const { filters, change } = usePickFilters();
  // The drawer is plain page state and no filter, so opening it doesn't count as a change to the
  // list.
  const [isDrawerOpen, setIsDrawerOpen] = useState(false);
  const { t, named } = useLang();
  // Trimmed once for the title, the subtitle and the log, so a search of only spaces counts as no
  // search.
  const query = filters.q.trim();
  useSearchLog(query);
  useSuppressAmbientRobotsMeta();

  const { withPriceToday } = usePriceToday();
  // Prices come before filtering, because a price range has to compare the amount that the
  // customer sees. If the order were turned round, items would be filtered by the amount saved
  // with them. The function is a dependency as well, so a new one prices all rows again.
  const picks = useMemo(() => live.rows.map(withPriceToday), [live.rows, withPriceToday]);
  const results = useMemo(() => filterPicks(picks, filters), [picks, filters]);
  // Counted over all items and not over the results. Otherwise choosing one marketplace would make
  // the others vanish from the panel, and nobody could add a second one.
  const marketplaces = useMemo(() => countBy(picks, "marketplace"), [picks]);
  const counts = useMemo(() => countBy(picks, "category"), [picks]);
  // The order is that of PRICING_CATEGORIES, and a category without items is left out. "All"
  // counts every row, so it can exceed the sum of the others if a row has a category that isn't in
  // that list. While loading it has no number, since "(0)" would look like an empty shop.
  const categories: CategoryChoice[] = [
    { key: "all", label: t("All", "সব") + (live.loading ? "" : ` (${picks.length})`) },
    ...PRICING_CATEGORIES.filter((key) => counts.has(key)).map((key) => ({
      key,
      label: `${named(PRICING_CATEGORY_LABELS[key])} (${counts.get(key)})`,
    })),
  ];

  // The column and the drawer get the same props, so they can't disagree. A choice in the drawer
  // works at once, and the button in its footer only closes it.
  const panel = { filters, change, categories, marketplaces };
  return (
    <PageFrame>
      <PicksHead filters={filters} />
      <ServiceBand
        service="proxy"
        crumbs={[{ label: t("Home", "হোম"), to: sitePaths.home }, { label: NAME }]}
        title={`${query ? "🔍" : "🔥"} ${t(
          headingOf(filters),
          query ? `“${query}” খুঁজে যা পেলাম` : named(headingOf(filters)),
        )}`}
        subtitle={
          query && !live.loading
            ? t(
                `${resultsOf(results.length)} in Zemora's current stock`,
                `Zemora-র এখনকার স্টকে ${formatNumber(results.length)}টি`,
              )
            : t(
                "Real marketplace finds from Japan, ready to order today.",
                "জাপানের শপে পাওয়া আসল পণ্য, আজই অর্ডার করা যায়।",
              )
        }
      >
        <ul className="-mx-4 mt-3 flex gap-2 overflow-x-auto px-4 pb-1 [scrollbar-width:none] md:mx-0 md:px-0 md:[scrollbar-width:thin]">
          {categories.map(({ key, label }) => (
            <li key={key} className="shrink-0">
              <button
                type="button"
                aria-pressed={key === filters.category}
                onClick={() => change({ category: key })}
                className="min-h-11 whitespace-nowrap rounded-full border border-line-strong bg-white px-3.5 text-sm hover:border-ink aria-pressed:border-ink aria-pressed:bg-ink aria-pressed:text-white md:min-h-9"
              >
                {label}
              </button>
            </li>
          ))}
        </ul>
      </ServiceBand>
      <div className="mx-auto w-full max-w-content px-4 py-4 md:px-6 md:py-6 lg:grid lg:grid-cols-[232px_minmax(0,1fr)] lg:gap-8">
        <aside
          aria-label={t("Filters", "ফিল্টার")}
          className="grid content-start gap-6 max-lg:hidden"
        >
          <PickFilterPanel {...panel} />
          <NewsletterSignupBox />
        </aside>
        <section aria-label={t("Items", "পণ্য")} className="min-w-0">
          <PickToolbar filters={filters} change={change} onFilters={() => setIsDrawerOpen(true)} />
          <PickResults live={live} results={results} filters={filters} change={change} />
        </section>
      </div>
      <Modal
        open={isDrawerOpen}
        onClose={() => setIsDrawerOpen(false)}
        title={t("Filters", "ফিল্টার")}
        closeLabel={t("Close filters", "ফিল্টার বন্ধ করুন")}
        place="side"
        footer={
          <button
            type="button"
            onClick={() => setIsDrawerOpen(false)}
            className={`${buttonClass()} grow`}
          >
            {t(`Show ${resultsOf(results.length)}`, `${formatNumber(results.length)}টি পণ্য দেখুন`)}
          </button>
        }
      >
        <PickFilterPanel {...panel} />
      </Modal>
    </PageFrame>
  );
}

/**
 * A search wins over a category: with q " pen " and any category the heading is `Search results
 * for "pen"`. The text is English, and the page passes it through named() for the Bangla title
 * when there is no search.
 */
function headingOf({ q, category }: PickFilters): string {
  if (q.trim()) return `Search results for "${q.trim()}"`;
  return category === "all" ? NAME : PRICING_CATEGORY_LABELS[category];
}

/**
 * The canonical address holds either the search or the category, not both, and leaves out
 * condition, price, marketplace and sorting. Lists that differ only in those therefore share one
 * address.
 */
function PicksHead({ filters }: { filters: PickFilters }) {
  // Trimmed here as well, so that spaces alone don't switch on noindex, which is meant for search
  // results.
  const query = filters.q.trim();
  const heading = headingOf(filters);
  return (
    <SeoHead
      title={`${heading} — Zemora`}
      description={
        query
          ? `Search results for "${query}" — real Japan marketplace finds from Zemora, delivered to Bangladesh.`
          : `Browse ${heading} available now from Zemora — real Japan marketplace finds, delivered to Bangladesh.`
      }
      canonical={withQuery(
        proxyPaths.picks,
        query ? { q: query } : { category: filters.category === "all" ? null : filters.category },
      )}
      noindex={query !== ""}
    />
  );
}
