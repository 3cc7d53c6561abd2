import { ChevronDown, SlidersHorizontal } from "lucide-react";
import { buttonClass } from "../../widgets/button-class";
import { PickSearchBox } from "./PickSearchBox";
import { hasFilters, PICK_SORTS, type PickFilters, type PickSort } from "./pick-filters";

type PickToolbarProps = {
  filters: PickFilters;
  change: (changes: Partial<PickFilters>) => void;
  onFilters: () => void;
};

export const PickToolbar = ({ filters, change, onFilters }: PickToolbarProps) => (
  <div className="flex flex-wrap gap-2">
    <PickSearchBox q={filters.q} onType={(q) => change({ q })} />
    <button
      type="button"
      aria-haspopup="dialog"
      onClick={onFilters}
      className={`${buttonClass("plain", "small")} min-h-11 flex-1 lg:hidden`}
    >
      <SlidersHorizontal size={18} aria-hidden="true" />
      Filters
      {hasFilters(filters) && (
        <>
          <span aria-hidden="true" className="size-2 rounded-full bg-proxy" />
          <span className="sr-only">(active)</span>
        </>
      )}
    </button>
    <label className="relative flex flex-1 items-center lg:w-48 lg:flex-none">
      <span className="sr-only">Sort by</span>
      <select
        value={filters.sort}
        onChange={({ target }) => change({ sort: target.value as PickSort })}
        className="h-11 w-full appearance-none truncate rounded-card border border-line-strong bg-white pr-9 pl-3 font-semibold text-sm hover:bg-alt"
      >
        {Object.entries(PICK_SORTS).map(([sort, label]) => (
          <option key={sort} value={sort}>
            {label}
          </option>
        ))}
      </select>
      <ChevronDown
        size={16}
        aria-hidden="true"
        className="pointer-events-none absolute right-3 text-muted"
      />
    </label>
  </div>
);
