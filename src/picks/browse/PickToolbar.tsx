import { SlidersHorizontal } from "lucide-react";
import { buttonClass } from "../../widgets/button-class";
import { SelectBox } from "../../widgets/SelectBox";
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
    <div className="flex-1 lg:w-48 lg:flex-none">
      <SelectBox
        label="Sort by"
        value={filters.sort}
        options={Object.entries(PICK_SORTS)}
        onChange={(sort) => change({ sort: sort as PickSort })}
      />
    </div>
  </div>
);
