/*
 * Keeps the filters and the number of open pages in the URL alone, so a change rewrites the query
 * and the next render reads it back.
 */
import { useMemo } from "react";
import { useAddressQuery } from "../../base/address-choices";
import type { ShopDepartment } from "../../base/departments";
import {
  type BrowseFilters,
  buildBrowseQuery,
  openPages,
  parseBrowseFilters,
} from "./browse-filters";

/** The department, and optionally the subcategory, of the page. */
type BrowseLock = { category?: ShopDepartment | undefined; sub?: string | undefined };

/** Reads the filters from the page's URL, and changes them there. */
export function useBrowseAddress({ category, sub = "" }: BrowseLock) {
  const [search, changeQuery] = useAddressQuery();
  const lock = useMemo(() => (category ? { cat: category.slug, sub } : {}), [category, sub]);
  // The lock is spread last, so the page's own department wins over one in the URL.
  const filters = useMemo(() => ({ ...parseBrowseFilters(search), ...lock }), [search, lock]);
  const pages = openPages(search);

  return {
    search,
    filters,
    pages,
    change: (changes: Partial<BrowseFilters>) =>
      changeQuery((query) => {
        // Starts from the query passed in, not from the rendered filters, so that quick successive
        // changes add up.
        const next = { ...parseBrowseFilters(query), ...changes };
        // On a department's page, cat and sub stay out of the URL because the lock supplies them.
        return new URLSearchParams(
          buildBrowseQuery(category ? { ...next, cat: "", sub: "" } : next, query),
        );
      }),
    showMore: () =>
      changeQuery((query) => {
        query.set("page", String(pages + 1));
        return query;
      }),
  };
}
