import { formatTaka, roundHalfUp } from "../../lib/money";
import { formatNumber } from "../../lib/numbers";
import type { Sentence } from "../../lib/sentence";

export const BROWSE_SORT_LABELS = {
  featured: { en: "Featured", bn: "বাছাই করা" },
  best: { en: "Best selling", bn: "বেশি বিক্রি" },
  new: { en: "Newest arrivals", bn: "নতুন আগে" },
  "price-asc": { en: "Price: low to high", bn: "দাম: কম থেকে বেশি" },
  "price-desc": { en: "Price: high to low", bn: "দাম: বেশি থেকে কম" },
};

export type BrowseSort = keyof typeof BROWSE_SORT_LABELS;

export const BROWSE_SORTS = Object.keys(BROWSE_SORT_LABELS) as BrowseSort[];

/** The selected filters and sort order. They are stored in the page's URL. */
export type BrowseFilters = {
  q: string;
  /** The slug of a department. */
  cat: string;
  /** The name of a subcategory. */
  sub: string;
  brands: string[];
  conditions: string[];
  /** In whole Taka. Both limits are inclusive. */
  min: number | null;
  max: number | null;
  inStock: boolean;
  onSale: boolean;
  sort: BrowseSort;
};

/** The change for "Clear all", which keeps the search text and the sort order. */
export const CLEARED_FILTERS: Omit<BrowseFilters, "q" | "sort"> = {
  cat: "",
  sub: "",
  brands: [],
  conditions: [],
  min: null,
  max: null,
  inStock: false,
  onSale: false,
};

export const EMPTY_BROWSE_FILTERS: BrowseFilters = { ...CLEARED_FILTERS, q: "", sort: "featured" };

const MAX_QUERY_LENGTH = 120;
const MAX_NAME_LENGTH = 80;
const MAX_LIST_LENGTH = 20;

const readList = (text: string | null): string[] =>
  (text ?? "")
    .split(",")
    .map((entry) => entry.trim())
    .filter(Boolean)
    .slice(0, MAX_LIST_LENGTH);

function readBound(text: string | null): number | null {
  const amount = text?.trim() ? Number(text) : Number.NaN;
  return Number.isFinite(amount) && amount >= 0 ? roundHalfUp(amount) : null;
}

/** The limits of a price range, the lower one first. */
export const priceRange = (
  min: number | null,
  max: number | null,
): Pick<BrowseFilters, "min" | "max"> =>
  min !== null && max !== null && min > max ? { min: max, max: min } : { min, max };

export function parseBrowseFilters(query: string | URLSearchParams): BrowseFilters {
  const address = new URLSearchParams(query);
  const text = (key: string, length: number) => (address.get(key) ?? "").slice(0, length);
  return {
    q: text("q", MAX_QUERY_LENGTH),
    cat: text("cat", MAX_NAME_LENGTH),
    sub: text("sub", MAX_NAME_LENGTH),
    brands: readList(address.get("brand")),
    conditions: readList(address.get("cond")),
    ...priceRange(readBound(address.get("min")), readBound(address.get("max"))),
    inStock: address.get("stock") === "1",
    onSale: address.get("deal") === "1",
    sort: BROWSE_SORTS.find((sort) => sort === address.get("sort")) ?? "featured",
  };
}

/**
 * The URL's query for these filters. It keeps unrelated parameters and returns to the first page.
 */
export function buildBrowseQuery(
  filters: BrowseFilters,
  current: string | URLSearchParams = "",
): string {
  const address = new URLSearchParams(current);
  address.delete("page");
  const entries = {
    q: filters.q.trim(),
    cat: filters.cat,
    sub: filters.sub,
    brand: filters.brands.join(","),
    cond: filters.conditions.join(","),
    min: filters.min?.toString(),
    max: filters.max?.toString(),
    stock: filters.inStock && "1",
    deal: filters.onSale && "1",
    sort: filters.sort !== "featured" && filters.sort,
  };
  for (const [key, value] of Object.entries(entries)) {
    address.delete(key);
    if (value) address.append(key, value);
  }
  const query = address.toString();
  return query && `?${query}`;
}

/** How many cards are shown at first and added by "Show more". */
export const BROWSE_PAGE_SIZE = 24;

/** Limits how many cards a URL can make a phone render at once. */
const MAX_PAGES = 50;

/**
 * The number of open pages. It is stored in the URL, so that going back restores the scroll
 * position.
 */
export function openPages(query: string): number {
  const pages = Number(new URLSearchParams(query).get("page"));
  return Number.isInteger(pages) && pages > 0 ? Math.min(pages, MAX_PAGES) : 1;
}

export type PriceBand = { key: string; label: Sentence; min: number | null; max: number | null };

export const PRICE_BANDS: readonly PriceBand[] = [
  { key: "u1k", label: { en: "Under ৳1,000", bn: "৳1,000-এর কম" }, min: null, max: 1_000 },
  { key: "1k-5k", label: "৳1,000 – ৳5,000", min: 1_000, max: 5_000 },
  { key: "5k-10k", label: "৳5,000 – ৳10,000", min: 5_000, max: 10_000 },
  { key: "10k-25k", label: "৳10,000 – ৳25,000", min: 10_000, max: 25_000 },
  { key: "o25k", label: { en: "৳25,000 & above", bn: "৳25,000 বা বেশি" }, min: 25_000, max: null },
];

export function priceFilterLabel(min: number | null, max: number | null): Sentence {
  const band = PRICE_BANDS.find((band) => band.min === min && band.max === max);
  if (band) return band.label;
  const [from, to] = [formatTaka(min ?? 0), formatTaka(max ?? 0)];
  if (min === null) return max === null ? "" : { en: `Up to ${to}`, bn: `${to} পর্যন্ত` };
  return max === null ? { en: `${from} & above`, bn: `${from} বা বেশি` } : `${from} – ${to}`;
}

/** The number of active filters. On a department's own page, the department doesn't count. */
export function countActiveFilters(filters: BrowseFilters, isLocked: boolean): number {
  const { cat, sub, brands, conditions, min, max, inStock, onSale } = filters;
  const single = [
    !isLocked && cat,
    !isLocked && sub,
    min !== null || max !== null,
    inStock,
    onSale,
  ];
  return single.filter(Boolean).length + brands.length + conditions.length;
}

export function resultCountLabel(shown: number, total: number): string {
  if (total === 0) return "No results";
  const results = total === 1 ? "1 result" : `${formatNumber(total)} results`;
  return shown < total ? `1–${formatNumber(shown)} of ${results}` : results;
}
