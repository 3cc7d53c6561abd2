/*
 * Keeps the filters of a product list in the page's address and applies them to the products.
 * `useBrowseAddress` reads the query string into filters and a page count, and writes changes back
 * by navigating. `useBrowseResults` takes such filters and derives the matching products and the
 * facets. Neither hook holds a filter in component state: a change takes effect when the address
 * changes and the hooks run again.
 */
import { useMemo } from "react";
import { useLocation, useNavigate } from "react-router";
import { useNow } from "../../lib/hooks";
import { comparable } from "../../lib/words";
import { departmentBySlug, type ShopDepartment } from "../departments";
import type { ShopProduct } from "../shop-product";
import {
  type BrowseFilters,
  buildBrowseQuery,
  openPages,
  parseBrowseFilters,
} from "./browse-filters";
import {
  computeBrowseFacets,
  matchesBrowseFilters,
  respellForProducts,
  sortBrowseProducts,
} from "./browse-products";

export const departmentLabel = (slug: string): string => departmentBySlug(slug)?.name ?? slug;

/** The department, and perhaps the subcategory, whose page this is. */
export type BrowseLock = { category?: ShopDepartment; sub?: string };

/** What the page's address asks for, and how to ask for something else. */
export function useBrowseAddress({ category, sub = "" }: BrowseLock) {
  const { search, state } = useLocation();
  const navigate = useNavigate();
  // Without a category the lock is empty, so a `sub` given alone has no effect.
  const lock = useMemo(() => (category ? { cat: category.slug, sub } : {}), [category, sub]);
  // The lock is spread last, so the page's own department wins over one in the query string.
  const filters = useMemo(() => ({ ...parseBrowseFilters(search), ...lock }), [search, lock]);
  // Replaces the history entry, so the Back button leaves the list instead of undoing filters one
  // by one. The location state has to be passed again, or the navigation would drop it.
  const open = (query: string) => navigate({ search: query }, { replace: true, state });
  const pages = openPages(new URLSearchParams(search));

  return {
    filters,
    pages,
    change(changes: Partial<BrowseFilters>) {
      const next = { ...parseBrowseFilters(search), ...changes };
      // On a locked page `cat` and `sub` are blanked before the query is built; the lock puts them
      // back at the next read.
      open(buildBrowseQuery(category ? { ...next, cat: "", sub: "" } : next, search));
    },
    showMore() {
      const address = new URLSearchParams(search);
      // Only `page` changes: with 1 page open it becomes 2, and the other parameters stay as
      // copied.
      address.set("page", String(pages + 1));
      open(`?${address}`);
    },
  };
}

/** What the filters find among the products, and what each further choice would find. */
export function useBrowseResults(products: ShopProduct[], filters: BrowseFilters) {
  const now = useNow();
  const { q, sort } = filters;
  const meant = useMemo(() => respellForProducts(q, products), [q, products]);
  const wanted = useMemo(() => ({ ...filters, q: meant }), [filters, meant]);
  // Sorting comes before filtering and has its own memo, so a changed filter reuses the sorted
  // list; filtering keeps its order.
  const sorted = useMemo(() => sortBrowseProducts(products, sort, now), [products, sort, now]);
  return {
    now,
    /** What was searched instead of misspelt words. */
    instead: meant === comparable(q.trim()) ? null : meant,
    results: useMemo(
      () => sorted.filter((product) => matchesBrowseFilters(product, wanted, now)),
      [sorted, wanted, now],
    ),
    facets: useMemo(
      () => computeBrowseFacets(products, wanted, now, departmentLabel),
      [products, wanted, now],
    ),
  };
}
