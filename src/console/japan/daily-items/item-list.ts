/*
 * Filters and sorts the list of daily items without changing the array passed in. Sort orders live
 * in one table, SORTS, from which the `ItemSort` type, the options to choose from and the allowed
 * values are derived, so a new order is added there alone. `findItems` keeps the order of its
 * input, so sorting can come before it.
 */
import { ownValue } from "../../../lib/records";
import { comparable } from "../../../lib/words";
import { comparePrices, type DailyItem, isLikeNew } from "../../../picks/daily-item";
import { PRICING_CATEGORY_LABELS } from "../../../pricing/categories";

/** Filters and sorting of the list. */
export type ItemView = {
  status: string;
  condition: string;
  category: string;
  site: string;
  search: string;
  sort: ItemSort;
  /** "review" shows only items that may be tests or were added automatically. */
  only: "all" | "review";
  /** Also flags items added before this day; "2026-01-31" or empty. */
  cutoff: string;
};

/**
 * A category without a label is sorted by its own key.
 */
const nameOf = ({ category }: DailyItem): string =>
  ownValue(PRICING_CATEGORY_LABELS, category) ?? category;

const inOrder = new Intl.Collator().compare;

/**
 * Prices pass a direction of 1 or -1 instead of swapping a and b, because items without a price
 * come last both ways.
 */
const SORTS = {
  newest: { label: "Newest first", compare: (a, b) => b.addedAt - a.addedAt },
  oldest: { label: "Oldest first", compare: (a, b) => a.addedAt - b.addedAt },
  price_asc: { label: "Price: low-high", compare: (a, b) => comparePrices(a, b, 1) },
  price_desc: { label: "Price: high-low", compare: (a, b) => comparePrices(a, b, -1) },
  category: { label: "Category", compare: (a, b) => inOrder(nameOf(a), nameOf(b)) },
} satisfies Record<string, { label: string; compare: (a: DailyItem, b: DailyItem) => number }>;

type ItemSort = keyof typeof SORTS;

export const SORT_OPTIONS = Object.entries(SORTS).map(
  ([key, { label }]) => [key as ItemSort, label] as const,
);

export const ALLOWED_ITEM_VIEWS = {
  sort: Object.keys(SORTS) as ItemSort[],
  only: ["all", "review"] as const,
};

export const DEFAULT_ITEM_VIEW: ItemView = {
  status: "all",
  condition: "all",
  category: "all",
  site: "all",
  search: "",
  sort: "newest",
  only: "all",
  cutoff: "",
};

/**
 * `Set` drops repeated shops, and `Boolean` drops empty names.
 */
export const sitesOf = (items: readonly DailyItem[]): string[] =>
  [...new Set(items.map(({ marketplace }) => marketplace))].filter(Boolean).sort(inOrder);

/**
 * `sort` works in place, so it gets a copy.
 */
export const sortItems = (items: readonly DailyItem[], sort: ItemSort): DailyItem[] =>
  [...items].sort(SORTS[sort].compare);

/**
 * An item has to pass all the filters; "all" switches one off. A `condition` other than "all" and
 * "new" means not like new.
 */
export function findItems(
  items: readonly DailyItem[],
  { status, condition, category, site, search, only }: Omit<ItemView, "sort" | "cutoff">,
  isFlagged: (id: string) => boolean,
): DailyItem[] {
  // An empty search is contained in each name, so it lets all items through.
  const words = comparable(search.trim());
  return items.filter(
    (item) =>
      (status === "all" || item.status === status) &&
      (condition === "all" || isLikeNew(item) === (condition === "new")) &&
      (category === "all" || item.category === category) &&
      (site === "all" || item.marketplace === site) &&
      comparable(item.name).includes(words) &&
      (only === "all" || isFlagged(item.id)),
  );
}
