/*
 * Works out what a store's page shows from its products: the header's figures, the departments
 * with their counts, and the filtered and sorted list. `departmentsOf` comes first, because
 * `validStoreChoices` checks the wanted department against its result, and `findStoreGoods` then
 * takes the checked choices. Nothing is stored between calls, and the sorting works on new arrays,
 * so the caller's list keeps its order.
 */
import { departmentByName, type ShopDepartment } from "../../base/departments";
import { formatMonth } from "../../lib/dhaka-dates";
import { groupBy } from "../../lib/group-by";
import { formatNumber, sumOf } from "../../lib/numbers";
import type { Bilingual } from "../../lib/sentence";
import { newestFirst } from "../../lib/time";
import { comparable } from "../../lib/words";
import { departmentSlugOf } from "../category-counts";
import type { SellerStore } from "../seller-store";
import type { ShopProduct } from "../shop-product";

/** The sales and product figures in the store's header. */
export function storeStats(
  { createdAt }: SellerStore,
  products: readonly ShopProduct[],
  bn = false,
): { value: string; label: string }[] {
  const { length } = products;
  const stats = [
    bn
      ? { value: `${length}টি`, label: "পণ্য" }
      : { value: String(length), label: length === 1 ? "product" : "products" },
  ];
  // Compared after formatting, so leaving out a store without sales depends on zero being written
  // as "0".
  const sold = formatNumber(sumOf(products, ({ soldCount }) => soldCount));
  if (sold !== "0") {
    stats.push(bn ? { value: `${sold}টি`, label: "বিক্রি হয়েছে" } : { value: sold, label: "sold" });
  }
  // The whole phrase goes into `value`, as the month stands at a different place in each language;
  // the label stays empty.
  if (createdAt) {
    const month = formatMonth(createdAt, bn);
    stats.push({ value: bn ? `${month} থেকে Zemora-এ` : `On Zemora since ${month}`, label: "" });
  }
  return stats;
}

export type StoreDepartment = { department: ShopDepartment; count: number };

/** The departments of the products, those with the most first. */
export const departmentsOf = (products: readonly ShopProduct[]): StoreDepartment[] =>
  [...groupBy(products, ({ categorySummary }) => departmentByName(categorySummary))]
    .map(([department, { length: count }]) => ({ department, count }))
    .sort((a, b) => b.count - a.count);

type Order = (a: ShopProduct, b: ShopProduct) => number;

/**
 * The order of the keys is the order in the sort menu. `satisfies` checks the entries but keeps
 * the exact keys, from which `StoreSort` is made.
 */
export const STORE_SORTS = {
  popular: {
    label: { en: "Best selling", bn: "বেশি বিক্রি" },
    // Sorting is stable, so products with equal sales stay newest first, as they came in. The
    // price orders rely on this too.
    order: (a, b) => b.soldCount - a.soldCount,
  },
  newest: { label: { en: "Newest", bn: "নতুন আগে" }, order: newestFirst },
  price_low: {
    label: { en: "Price: low to high", bn: "দাম: কম থেকে বেশি" },
    order: (a, b) => a.priceBdt - b.priceBdt,
  },
  price_high: {
    label: { en: "Price: high to low", bn: "দাম: বেশি থেকে কম" },
    order: (a, b) => b.priceBdt - a.priceBdt,
  },
} satisfies Record<string, { label: Bilingual; order: Order }>;

export type StoreSort = keyof typeof STORE_SORTS;

export const STORE_SORT_KEYS = Object.keys(STORE_SORTS) as StoreSort[];

/**
 * Shares its place with department slugs, so no department may have this slug.
 */
export const ALL_DEPARTMENTS = "all";

export type StoreChoices = {
  /**
   * Kept as typed; only `findStoreGoods` trims it, so spaces stay in the field while typing.
   */
  q: string;
  /** The slug of a department, or the value for all of them. */
  department: string;
  sort: StoreSort;
};

/** Ignores a selected department that no longer has products. */
export const validStoreChoices = (
  wanted: StoreChoices,
  departments: readonly StoreDepartment[],
): StoreChoices =>
  departments.some(({ department }) => department.slug === wanted.department)
    ? wanted
    : { ...wanted, department: ALL_DEPARTMENTS };

/** Filters and sorts the products; `products` must be sorted newest first. */
export function findStoreGoods(
  products: readonly ShopProduct[],
  { q, department, sort }: StoreChoices,
): ShopProduct[] {
  // Matched as one run of text, not word by word.
  const wanted = comparable(q.trim());
  return products
    .filter((product) => department === ALL_DEPARTMENTS || departmentSlugOf(product) === department)
    .filter(({ title, brand, keywords }) =>
      comparable([title, brand, ...keywords].join(" ")).includes(wanted),
    )
    .sort(STORE_SORTS[sort].order);
}
