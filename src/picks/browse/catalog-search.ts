/*
 * Fuzzy search over items with Fuse. Each item is first copied with readable labels for its
 * category and condition, so that people can search for "like new" and not only for the stored
 * key. The index depends on the items alone, so one index can serve any query, and results are the
 * labelled copies, not the caller's objects.
 */
import Fuse, { type IFuseOptions } from "fuse.js";
import { memoize } from "../../lib/memoize";
import { ownValue } from "../../lib/records";
import { PRICING_CATEGORY_LABELS } from "../../pricing/categories";
import { CONDITION_LABELS } from "../daily-item";

export type SearchableItem = {
  name: string;
  marketplace: string;
  description: string;
  /** A pricing category. */
  category: string;
  /** The key of a condition, such as "like_new". */
  condition: string;
};

/** An item with the labels of its category and condition. */
export type FoundItem<Item> = Item & { categoryLabel: string; conditionLabel: string };

/**
 * A match in the name counts most. `ignoreLocation` lets a word deep inside a long description
 * match as well as one at its start.
 */
const OPTIONS: IFuseOptions<FoundItem<SearchableItem>> = {
  keys: [
    { name: "name", weight: 0.5 },
    { name: "marketplace", weight: 0.2 },
    { name: "description", weight: 0.15 },
    { name: "categoryLabel", weight: 0.1 },
    { name: "conditionLabel", weight: 0.05 },
  ],
  threshold: 0.35,
  ignoreLocation: true,
  minMatchCharLength: 2,
};

const labelled = <Item extends SearchableItem>(item: Item): FoundItem<Item> => ({
  ...item,
  categoryLabel: ownValue(PRICING_CATEGORY_LABELS, item.category) ?? item.category,
  conditionLabel: ownValue(CONDITION_LABELS, item.condition) ?? item.condition,
});

const indexOf = memoize(
  (items: readonly SearchableItem[]) => new Fuse(items.map(labelled), OPTIONS),
);

/** The items that match a text, best matches first. */
export function searchCatalog<Item extends SearchableItem>(
  items: readonly Item[],
  query: string,
): FoundItem<Item>[] {
  const wanted = query.trim();
  // A blank query finds nothing, and no index is built for it.
  if (!wanted) return [];
  return indexOf(items)
    .search(wanted)
    .map(({ item }) => item as FoundItem<Item>);
}
