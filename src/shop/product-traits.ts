/*
 * Prepares the lower-case and comparable forms of a product's fields for filters to match against.
 * The searchable text joins the title, the names below, the description and the id, so a product
 * can also be found by its id.
 */
import { memoize } from "../lib/memoize";
import { comparable } from "../lib/words";
import { departmentSlugOf } from "./category-counts";
import type { ShopProduct } from "./shop-product";

/**
 * Keywords are spread into the list, so each is an entry of its own.
 */
export const namesBesideTitle = ({
  brand,
  model,
  categorySummary,
  subcategory,
  keywords,
}: ShopProduct): string[] => [brand, model, categorySummary, subcategory, ...keywords];

/** Ignores upper and lower case. */
export const plain = (text: string): string => text.trim().toLowerCase();

/** The product's values that filters compare, prepared once. */
export const traitsOf = memoize((product: ShopProduct) => ({
  name: comparable(product.title),
  text: comparable(
    [product.title, ...namesBesideTitle(product), product.description, product.id].join(" "),
  ),
  department: departmentSlugOf(product),
  subcategory: plain(product.subcategory),
  brand: plain(product.brand),
  condition: plain(product.condition),
}));
