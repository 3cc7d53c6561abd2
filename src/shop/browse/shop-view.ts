import { memoize } from "../../lib/memoize";
import { newestFirst } from "../../lib/time";
import { countByCategory, departmentSlugOf } from "../category-counts";
import { plain, traitsOf } from "../product-traits";
import { isPurchasable, type ShopProduct, toShopProduct } from "../shop-product";
import { BROWSE_PAGE_SIZE, type BrowseFilters } from "./browse-filters";
import { browseProducts } from "./browse-products";

const BEST_SELLERS = 5;

type ShopChoice = {
  filters: BrowseFilters;
  /** The number of open pages. */
  pages: number;
  /** Whether the page belongs to the department in the filters. */
  isLocked: boolean;
};

/** What a page with a product list shows. */
export type ShopView = ReturnType<typeof viewShop>;

/** The number of open lots and items from Japan that a search finds beside the products. */
export type CountsBeside = { lots: number; picks: number };

/** The back end's answer. It leaves out of each product what `toShopProduct` restores. */
export type SentView = ShopView & { beside?: CountsBeside };

export const readView = ({ results, bestSellers, ...view }: SentView): SentView => ({
  ...view,
  results: results.map((product) => toShopProduct(product.id, product)),
  bestSellers: bestSellers.map((product) => toShopProduct(product.id, product)),
});

const countActive = memoize((products: readonly ShopProduct[]) =>
  countByCategory(products.filter(({ status }) => status === "active")),
);

/**
 * Computes what a page shows from all products on sale. The back end does the same for pages that
 * haven't loaded the products yet.
 */
export function viewShop(
  products: readonly ShopProduct[],
  { filters, pages, isLocked }: ShopChoice,
  now: number,
) {
  const own = isLocked
    ? products.filter((product) => departmentSlugOf(product) === filters.cat)
    : [];
  const sub = plain(filters.sub);
  return {
    ...browseProducts(products, filters, now, pages * BROWSE_PAGE_SIZE),
    isEmpty: isLocked
      ? !own.some((product) => !sub || traitsOf(product).subcategory === sub)
      : products.length === 0,
    /** Products that aren't sold out. */
    activeCounts: countActive(products),
    /** All products of the page's department. */
    ownCounts: countByCategory(own),
    bestSellers: own
      .filter(isPurchasable)
      .sort((a, b) => b.soldCount - a.soldCount || newestFirst(a, b))
      .slice(0, BEST_SELLERS),
  };
}
