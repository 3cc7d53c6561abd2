/*
 * Sorts products into departments and counts them under keys from `categoryKey`. Pages must look
 * counts up with the same function, or they miss the entries.
 */
import { DEPARTMENT_NAMES, DEPARTMENT_SLUGS } from "../base/department-slugs.built";
import { memoize } from "../lib/memoize";
import { ownValue } from "../lib/records";
import type { ShopProduct } from "./shop-product";

export const departmentSlugOf = memoize(
  ({ categorySummary }: ShopProduct): string =>
    ownValue(DEPARTMENT_SLUGS, categorySummary.trim().toLowerCase()) ?? "other",
);

/**
 * An unknown slug is shown as it is.
 */
export const departmentLabel = (slug: string): string => ownValue(DEPARTMENT_NAMES, slug) ?? slug;

/** The number of products per department and per subcategory. `categoryKey` makes the keys. */
export type CategoryCounts = Readonly<Record<string, number>>;

export const categoryKey = (departmentSlug: string, subcategory = ""): string =>
  subcategory ? `${departmentSlug}/${subcategory}` : departmentSlug;

/**
 * A product with a subcategory counts twice: in department `a` with subcategory `B` it adds one to
 * `a` and one to `a/B`. Keys without products are absent, not 0.
 */
export function countByCategory(products: readonly ShopProduct[]): CategoryCounts {
  const counts: Record<string, number> = {};
  const count = (key: string) => {
    counts[key] = (counts[key] ?? 0) + 1;
  };
  for (const product of products) {
    const department = departmentSlugOf(product);
    count(department);
    if (product.subcategory) count(categoryKey(department, product.subcategory));
  }
  return counts;
}
