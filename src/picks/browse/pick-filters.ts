/*
 * Reads, checks and applies the filters of the catalogue. They come in two halves, one from the
 * URL and one from the history entry, and each reader replaces missing or unknown choices with
 * defaults. `filterPicks` takes both halves merged: it searches by text first, then filters, then
 * sorts, so the order of the search results has no effect beyond ties.
 */
import { findByWords } from "../../lib/find-by-words";
import { asNumber, asRecord, asText, asTexts } from "../../lib/records";
import type { Bilingual } from "../../lib/sentence";
import { PRICING_CATEGORIES, type PricingCategory } from "../../pricing/categories";
import { compareAvailableFirst, comparePrices, type DailyItem, isLikeNew } from "../daily-item";
import { pickText } from "../pick-text";
import { searchCatalog } from "./catalog-search";

export const PICKS_PAGE_SIZE = 24;

export type PickSort = "newest" | "oldest" | "price_asc" | "price_desc";

export const PICK_SORTS: Record<PickSort, Bilingual> = {
  newest: { en: "Newest first", bn: "নতুন আগে" },
  oldest: { en: "Oldest first", bn: "পুরোনো আগে" },
  price_asc: { en: "Price: low-high", bn: "দাম: কম থেকে বেশি" },
  price_desc: { en: "Price: high-low", bn: "দাম: বেশি থেকে কম" },
};

export type PickCondition = "all" | "new" | "used";

export const PICK_CONDITIONS: Record<PickCondition, Bilingual> = {
  all: { en: "All", bn: "সব" },
  new: { en: "New", bn: "নতুন" },
  used: { en: "Used", bn: "ব্যবহৃত" },
};

type PricePreset = { label: Bilingual; min: number; max: number | null };

export const PRICE_RANGE_PRESETS: readonly PricePreset[] = [
  { label: { en: "Under ৳2,000", bn: "৳2,000-এর কম" }, min: 0, max: 2_000 },
  { label: { en: "৳2,000 – ৳5,000", bn: "৳2,000 – ৳5,000" }, min: 2_000, max: 5_000 },
  { label: { en: "৳5,000 – ৳10,000", bn: "৳5,000 – ৳10,000" }, min: 5_000, max: 10_000 },
  { label: { en: "Over ৳10,000", bn: "৳10,000-এর বেশি" }, min: 10_000, max: null },
];

/** The filters stored in the URL. */
export type AddressFilters = {
  q: string;
  category: PricingCategory | "all";
  condition: PickCondition;
};

/** The filters stored in the browser's history entry. */
export type KeptFilters = {
  marketplaces: string[];
  /** In Taka; null for no limit. */
  min: number | null;
  max: number | null;
  sort: PickSort;
};

export type PickFilters = AddressFilters & KeptFilters;

/**
 * An unknown value becomes "all", so "category=x" lists everything instead of nothing.
 */
export function readPickFilters(address: URLSearchParams): AddressFilters {
  const condition = address.get("condition");
  return {
    q: address.get("q") ?? "",
    category: PRICING_CATEGORIES.find((key) => key === address.get("category")) ?? "all",
    condition: condition === "new" || condition === "used" ? condition : "all",
  };
}

/**
 * Keeps null apart from 0, since null means that no limit is set.
 */
const amountOrNull = (kept: unknown): number | null =>
  kept === null || kept === undefined ? null : asNumber(kept);

export function readKept(kept: unknown): KeptFilters {
  const { marketplaces, min, max, sort } = asRecord(kept);
  return {
    marketplaces: asTexts(marketplaces),
    min: amountOrNull(min),
    max: amountOrNull(max),
    sort: Object.hasOwn(PICK_SORTS, asText(sort)) ? (sort as PickSort) : "newest",
  };
}

/**
 * Leaves out `sort`, so that merging this into the current filters clears them but keeps the
 * chosen order.
 */
export const NO_FILTERS: Omit<PickFilters, "sort"> = {
  q: "",
  category: "all",
  condition: "all",
  marketplaces: [],
  min: null,
  max: null,
};

export const hasFilters = ({
  q,
  category,
  condition,
  marketplaces,
  min,
  max,
}: PickFilters): boolean =>
  q.trim() !== "" ||
  category !== "all" ||
  condition !== "all" ||
  marketplaces.length > 0 ||
  min !== null ||
  max !== null;

/** An item without a price is in no range. */
function isInRange({ totalBDT }: DailyItem, min: number | null, max: number | null): boolean {
  // A minimum of 0 without a maximum is no limit, so items without a price pass. With 0 to 2,000
  // they don't, because the next line needs a price above 0. Both ends are included: an item at
  // 2,000 is in the ranges 0–2,000 and 2,000–5,000.
  if (!min && max === null) return true;
  return totalBDT > 0 && totalBDT >= (min ?? 0) && totalBDT <= (max ?? Number.POSITIVE_INFINITY);
}

/**
 * Each function only orders items that are equally available, because `filterPicks` compares
 * availability first. A negative result puts `a` first: with times 4,000 and 3,000, "newest" gives
 * -1,000.
 */
const ORDERS: Record<PickSort, (a: DailyItem, b: DailyItem) => number> = {
  newest: (a, b) => b.addedAt - a.addedAt,
  oldest: (a, b) => a.addedAt - b.addedAt,
  price_asc: (a, b) => comparePrices(a, b, 1),
  price_desc: (a, b) => comparePrices(a, b, -1),
};

/**
 * Finds items that contain the words. Only when there are none, it returns similar ones, because
 * the list's own sort order could put those first.
 */
function searchPicks(picks: readonly DailyItem[], q: string): readonly DailyItem[] {
  const exact = findByWords(picks, pickText, q);
  // The similar items are copies with two more labels, not the objects in `picks`.
  return exact.length > 0 ? exact : searchCatalog(picks, q);
}

/** Filters and sorts the items. Available ones always come first. */
export function filterPicks(picks: readonly DailyItem[], filters: PickFilters): DailyItem[] {
  const { q, category, condition, marketplaces, min, max, sort } = filters;
  const found = q.trim() ? searchPicks(picks, q.trim()) : picks;
  // `filter` makes a new array, so the sort in place doesn't reorder the caller's list. For
  // "used", `isLikeNew` must be false: "good" passes and "like_new" doesn't.
  return found
    .filter(
      (pick) =>
        (category === "all" || pick.category === category) &&
        (condition === "all" || isLikeNew(pick) === (condition === "new")) &&
        (marketplaces.length === 0 || marketplaces.includes(pick.marketplace)) &&
        isInRange(pick, min, max),
    )
    .sort((a, b) => compareAvailableFirst(a, b) || ORDERS[sort](a, b));
}

/** The number of items for each value; items without a value aren't counted. */
export function countBy(
  picks: readonly DailyItem[],
  field: "category" | "marketplace",
): Map<string, number> {
  const counts = new Map<string, number>();
  // An empty text is skipped, so it never becomes a key. The map keeps the values in the order in
  // which they first occur.
  for (const { [field]: value } of picks)
    if (value) counts.set(value, (counts.get(value) ?? 0) + 1);
  return counts;
}
