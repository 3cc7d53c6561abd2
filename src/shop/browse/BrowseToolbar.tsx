/*
 * Draws the bar above the product list from its props alone. The left part states how many
 * products match and for which search, and offers a link to request the item when other words were
 * searched. The filter button and the sort menu only report to `onFilters` and `onSort`; the
 * parent owns the sheet and the filters, and passes the new values back down.
 */
import { SlidersHorizontal } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { proxyPaths, withQuery } from "../../base/paths";
import { formatNumber } from "../../lib/numbers";
import { buttonClass } from "../../widgets/button-class";
import { Select } from "../../widgets/Select";
import {
  BROWSE_SORT_LABELS,
  BROWSE_SORTS,
  type BrowseFilters,
  type BrowseSort,
  resultCountLabel,
} from "./browse-filters";

type BrowseToolbarProps = {
  filters: BrowseFilters;
  /** The Bengali words that were searched because the visitor typed Bengali in Latin letters. */
  instead: string | null;
  /**
   * The number of products drawn so far, at most `total`. The English count label uses both
   * numbers, the Bengali one just `total`.
   */
  shown: number;
  /**
   * Matches on all pages. At 0 the note about `instead` is left out, since those words found
   * nothing either.
   */
  total: number;
  /**
   * Drawn as a badge on the filter button, and left out at 0.
   */
  activeFilters: number;
  onSort: (sort: BrowseSort) => void;
  onFilters: () => void;
};

/** The number of results, the sort order and, on small screens, the filter button. */
export function BrowseToolbar({
  filters,
  instead,
  shown,
  total,
  activeFilters,
  onSort,
  onFilters,
}: BrowseToolbarProps) {
  const { bn, t, say } = useLang();
  // Trimmed so that a search of only spaces counts as no search and doesn't show empty quotes.
  const q = filters.q.trim();
  // The status role lets screen readers announce a new count after a filter changes. In the note
  // about `instead`, the link passes on `q`, the words as the visitor typed them, and not the
  // translated ones.
  return (
    <div className="mb-4 flex flex-wrap items-center gap-2">
      <div role="status" className="mr-auto min-w-0 text-sm max-lg:basis-full">
        <p>
          {bn ? (
            <>
              {q && <b>“{q}”: </b>}
              {formatNumber(total)}টি পণ্য
            </>
          ) : (
            <>
              {resultCountLabel(shown, total)}
              {q && (
                <>
                  {" "}
                  for <b>“{q}”</b>
                </>
              )}
            </>
          )}
        </p>
        {instead && total > 0 && (
          <p className="text-muted">
            {t(`We searched for “${instead}” instead.`, `“${instead}” দিয়ে খোঁজা হয়েছে।`)}{" "}
            <Link
              to={withQuery(proxyPaths.request, { title: q })}
              className="font-semibold text-proxy-ink underline underline-offset-4"
            >
              {t(`Get “${q}” from Japan`, `জাপান থেকে “${q}” আনুন`)}
            </Link>
          </p>
        )}
      </div>

      <button
        type="button"
        aria-haspopup="dialog"
        onClick={onFilters}
        className={`${buttonClass("plain", "small")} flex-1 lg:hidden`}
      >
        <SlidersHorizontal size={18} aria-hidden="true" />
        {t("Filters", "ফিল্টার")}
        {activeFilters > 0 && (
          <span className="min-w-5 rounded-full bg-ink px-1.5 text-white text-xs tabular-nums">
            {activeFilters}
          </span>
        )}
      </button>

      <Select
        isInline
        label={<span className="text-muted max-lg:sr-only">{t("Sort by", "সাজান")}</span>}
        value={filters.sort}
        options={BROWSE_SORTS.map((sort) => [sort, say(BROWSE_SORT_LABELS[sort])])}
        onChange={onSort}
        className="flex-1 lg:flex-none max-lg:[&>:first-child]:pr-0 [&>span]:grow [&_select]:font-semibold"
      />
    </div>
  );
}
