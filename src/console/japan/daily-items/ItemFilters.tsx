/*
 * Draws the search box and the drop-downs that narrow and order the item list. The current values
 * come from `view` and no state is kept here: a control reports its new value through `onChange`,
 * and it shows that value once the parent passes a changed view.
 */
import { QueueSearch } from "../../../staff/kit/QueueSearch";
import { Select } from "../../../widgets/Select";
import { CATEGORY_OPTIONS } from "./daily-item-form";
import { type ItemView, SORT_OPTIONS } from "./item-list";

type ItemFiltersProps = {
  view: ItemView;
  sites: readonly string[];
  /**
   * Gets just the changed key, such as `{ status: "sold" }`, so the parent has to merge it into
   * the rest of the view.
   */
  onChange: (changes: Partial<ItemView>) => void;
};

/**
 * The key goes into the view, the label is what people read.
 */
type Options = readonly (readonly [key: string, label: string])[];

const STATUSES: Options = [
  ["all", "Status: All"],
  ["draft", "Draft"],
  ["available", "Available"],
  ["sold", "Sold"],
  ["unavailable", "Unavailable"],
];

const CONDITIONS: Options = [
  ["all", "Condition: All"],
  ["new", "New"],
  ["used", "Used"],
];

/**
 * Category and site get their "all" entry here, in front of the real options. A site name serves
 * as both key and label: one site "A" gives "all" and then "A".
 */
export function ItemFilters({ view, sites, onChange }: ItemFiltersProps) {
  const { status, condition, category, site, search, sort } = view;
  return (
    <div className="grid grid-cols-2 gap-2 sm:grid-cols-3 lg:grid-cols-[minmax(0,2fr)_repeat(5,minmax(0,1fr))]">
      <div className="max-lg:col-span-full">
        <QueueSearch
          label="Search by name"
          q={search}
          onQ={(text) => onChange({ search: text })}
          placeholder="Search by name…"
        />
      </div>
      <Select
        aria-label="Status"
        value={status}
        options={STATUSES}
        onChange={(key) => onChange({ status: key })}
      />
      <Select
        aria-label="Condition"
        value={condition}
        options={CONDITIONS}
        onChange={(key) => onChange({ condition: key })}
      />
      <Select
        aria-label="Category"
        value={category}
        options={[["all", "Category: All"], ...CATEGORY_OPTIONS]}
        onChange={(key) => onChange({ category: key })}
      />
      <Select
        aria-label="Site"
        value={site}
        options={[["all", "Site: All"], ...sites.map((name) => [name, name] as const)]}
        onChange={(key) => onChange({ site: key })}
      />
      <Select
        aria-label="Sort"
        value={sort}
        options={SORT_OPTIONS}
        onChange={(key) => onChange({ sort: key })}
      />
    </div>
  );
}
