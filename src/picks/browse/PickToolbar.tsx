/*
 * Puts the search box, the button for the filter drawer and the sorting in one row that wraps on
 * narrow screens. Search and sorting report their change directly, while the button only asks the
 * page to open the drawer.
 */
import { SlidersHorizontal } from "lucide-react";
import { useLang } from "../../base/lang";
import { buttonClass } from "../../widgets/button-class";
import { Select } from "../../widgets/Select";
import { PickSearchBox } from "./PickSearchBox";
import { hasFilters, PICK_SORTS, type PickFilters, type PickSort } from "./pick-filters";

type PickToolbarProps = {
  filters: PickFilters;
  change: (changes: Partial<PickFilters>) => void;
  /**
   * Opens the drawer. The button is hidden on large screens, where the filter column is visible.
   */
  onFilters: () => void;
};

export function PickToolbar({ filters, change, onFilters }: PickToolbarProps) {
  const { t, say } = useLang();
  // The dot for active filters is hidden from screen readers, which get the word instead. The sort
  // options are built from the keys of PICK_SORTS, which is why the chosen text can be cast to
  // PickSort.
  return (
    <div className="flex flex-wrap gap-2">
      <PickSearchBox q={filters.q} onType={(q) => change({ q })} />
      <button
        type="button"
        aria-haspopup="dialog"
        onClick={onFilters}
        className={`${buttonClass("plain", "small")} min-h-11 flex-1 lg:hidden`}
      >
        <SlidersHorizontal size={18} aria-hidden="true" />
        {t("Filters", "ফিল্টার")}
        {hasFilters(filters) && (
          <>
            <span aria-hidden="true" className="size-2 rounded-full bg-proxy" />
            <span className="sr-only">{t("(active)", "(চালু)")}</span>
          </>
        )}
      </button>
      <div className="flex-1 lg:w-48 lg:flex-none">
        <Select
          aria-label={t("Sort by", "সাজান")}
          value={filters.sort}
          options={Object.entries(PICK_SORTS).map(([key, label]) => [key, say(label)])}
          onChange={(sort) => change({ sort: sort as PickSort })}
        />
      </div>
    </div>
  );
}
