/*
 * Lays out the filter groups and turns each press into a partial change of the filters. Options
 * and counts come from `facets`, the selection from `filters`, and a press calls `change` with
 * just the fields it affects; the panel keeps no selection of its own. Category shows either the
 * list of departments or, once one is chosen, `ChosenDepartment` with its subcategories. Brands
 * and conditions allow several values, while category, subcategory and price hold one.
 */
import { type ReactNode, useId } from "react";
import { useLang } from "../../base/lang";
import { departmentLabel } from "../category-counts";
import type { BrowseFilters } from "./browse-filters";
import type { BrowseFacets } from "./browse-products";
import { FacetOptionList, FacetOptionRow } from "./FacetOptions";
import { PriceRangeForm } from "./PriceRangeForm";

export type FilterPanelProps = {
  filters: BrowseFilters;
  /**
   * Supplies the options and their counts. It also decides which groups appear, as a group with
   * nothing to offer is mostly left out.
   */
  facets: BrowseFacets;
  /**
   * Takes only the fields to change, so a handler must name each field that has to go along with
   * its own, such as `sub` with `cat`.
   */
  change: (changes: Partial<BrowseFilters>) => void;
  /** True on a department's own page, where the department can't be changed. */
  isLocked: boolean;
};

/**
 * Ignores case, so a brand that the filters hold in another spelling still counts as selected. In
 * `toggled`, a list of “acme” and the value “ACME” give an empty list rather than both spellings.
 */
const isSame = (value: string) => (other: string) => other.toLowerCase() === value.toLowerCase();

/** Removes the value from the list, or adds it when it is missing. */
const toggled = (values: string[], value: string): string[] =>
  values.some(isSame(value)) ? values.filter((other) => !isSame(value)(other)) : [...values, value];

function FilterGroup({ title, children }: { title: string; children: ReactNode }) {
  // Several groups are on the page at once, so each needs its own id to tie the heading to the
  // group's accessible name.
  const id = useId();
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for the fields of a form.
    <div
      role="group"
      aria-labelledby={id}
      className="border-line border-b py-4 first:pt-0 last:border-0"
    >
      <h3 id={id} className="mb-1 font-body font-semibold text-sm">
        {title}
      </h3>
      {children}
    </div>
  );
}

/** All filters, with the number of results for each option. */
export function FilterPanel({ filters, facets, change, isLocked }: FilterPanelProps) {
  const { t, say, named } = useLang();
  const { cat, brands, conditions, min, max, inStock, onSale } = filters;
  // An active deal or condition filter keeps its group visible even when the facets no longer call
  // for it, so that it can be switched off here. A single condition without a selection offers no
  // choice, so its group is left out. Choosing a department clears `sub`, since a subcategory of
  // another department wouldn't fit.
  return (
    <>
      {!isLocked && (cat || facets.categories.length > 0) && (
        <FilterGroup title={t("Category", "ক্যাটাগরি")}>
          {cat ? (
            <ChosenDepartment filters={filters} facets={facets} change={change} />
          ) : (
            <FacetOptionList
              single
              named={named}
              options={facets.categories}
              isOn={() => false}
              onPress={(slug) => change({ cat: slug, sub: "" })}
            />
          )}
        </FilterGroup>
      )}

      <FilterGroup title={t("Price", "দাম")}>
        {facets.prices.map((band) => {
          // Both ends must match, with null as an open end. A typed range of 500 to 900 therefore
          // also selects a band with exactly those limits, but a range of 500 to 800 doesn't.
          const on = band.min === min && band.max === max;
          // Pressing the selected band again clears both ends; any other band replaces both at
          // once.
          return (
            <FacetOptionRow
              key={band.key}
              single
              label={say(band.label)}
              count={band.count}
              on={on}
              onPress={() =>
                change(on ? { min: null, max: null } : { min: band.min, max: band.max })
              }
            />
          );
        })}
        <PriceRangeForm filters={filters} onChange={change} />
      </FilterGroup>

      {(facets.onSale > 0 || onSale) && (
        <FilterGroup title={t("Deals", "অফার")}>
          <FacetOptionRow
            always
            label={t("Today’s deals", "আজকের অফার")}
            count={facets.onSale}
            on={onSale}
            onPress={() => change({ onSale: !onSale })}
          />
        </FilterGroup>
      )}

      <FilterGroup title={t("Availability", "স্টক")}>
        <FacetOptionRow
          always
          label={t("In stock only", "শুধু স্টকে থাকা পণ্য")}
          count={facets.inStock}
          on={inStock}
          onPress={() => change({ inStock: !inStock })}
        />
      </FilterGroup>

      {facets.brands.length > 0 && (
        <FilterGroup title={t("Brand", "ব্র্যান্ড")}>
          <FacetOptionList
            options={facets.brands}
            isOn={(brand) => brands.some(isSame(brand))}
            onPress={(brand) => change({ brands: toggled(brands, brand) })}
          />
        </FilterGroup>
      )}

      {(facets.conditions.length > 1 || conditions.length > 0) && (
        <FilterGroup title={t("Condition", "অবস্থা")}>
          <FacetOptionList
            first={6}
            named={named}
            options={facets.conditions}
            isOn={(condition) => conditions.some(isSame(condition))}
            onPress={(condition) => change({ conditions: toggled(conditions, condition) })}
          />
        </FilterGroup>
      )}
    </>
  );
}

/**
 * Stands in for the department list once `cat` is set. The parent leaves the whole group out on a
 * locked page, so `isLocked` isn't needed.
 */
function ChosenDepartment({ filters, facets, change }: Omit<FilterPanelProps, "isLocked">) {
  const { t, named } = useLang();
  const { cat, sub } = filters;
  // Shared by the back button and the selected department row. Both fields are cleared together,
  // because a subcategory means nothing without its department.
  const leave = () => change({ cat: "", sub: "" });
  // The department's count falls back to 0 when the facets don't list it, and the row can still be
  // pressed because it is on. With `sub` empty no named subcategory is selected; pressing the
  // selected one sets `sub` back to empty.
  return (
    <>
      <button
        type="button"
        onClick={leave}
        className="min-h-11 rounded-card text-muted text-sm hover:text-ink lg:min-h-8"
      >
        ‹ {t("All categories", "সব ক্যাটাগরি")}
      </button>
      <FacetOptionRow
        single
        on
        label={named(departmentLabel(cat))}
        count={facets.categories.find(({ value }) => value === cat)?.count ?? 0}
        onPress={leave}
      />
      <div className="pl-7">
        <FacetOptionList
          single
          named={named}
          options={facets.subcategories}
          isOn={isSame(sub)}
          onPress={(name) => change({ sub: isSame(sub)(name) ? "" : name })}
        />
      </div>
    </>
  );
}
