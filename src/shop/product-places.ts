import { oncePer } from "../lib/once-per";
import { departmentByName, departmentBySlug } from "./departments";
import type { ShopProduct } from "./shop-product";

/** The slug of the department that a product belongs to. */
export const departmentSlugOf = oncePer(
  ({ categorySummary }: ShopProduct): string => departmentByName(categorySummary).slug,
);

export const departmentLabel = (slug: string): string => departmentBySlug(slug)?.name ?? slug;

/** How many products there are by department, and by department and subcategory: see `placeKey`. */
export type PlaceCounts = ReadonlyMap<string, number>;

export const placeKey = (departmentSlug: string, subcategory = ""): string =>
  subcategory ? `${departmentSlug}/${subcategory}` : departmentSlug;

export function countByPlace(products: readonly ShopProduct[]): PlaceCounts {
  const counts = new Map<string, number>();
  const count = (key: string) => counts.set(key, (counts.get(key) ?? 0) + 1);
  for (const product of products) {
    const department = departmentSlugOf(product);
    count(department);
    if (product.subcategory) count(placeKey(department, product.subcategory));
  }
  return counts;
}
