import { useMemo } from "react";
import { useLocation, useNavigate } from "react-router";
import type { ShopDepartment } from "../departments";
import {
  type BrowseFilters,
  buildBrowseQuery,
  openPages,
  parseBrowseFilters,
} from "./browse-filters";

/** The department, and perhaps the subcategory, whose page this is. */
type BrowseLock = { category?: ShopDepartment; sub?: string };

/** What the page's address asks for, and how to ask for something else. */
export function useBrowseAddress({ category, sub = "" }: BrowseLock) {
  const { search, state } = useLocation();
  const navigate = useNavigate();
  const lock = useMemo(() => (category ? { cat: category.slug, sub } : {}), [category, sub]);
  const filters = useMemo(() => ({ ...parseBrowseFilters(search), ...lock }), [search, lock]);
  const open = (query: string) => navigate({ search: query }, { replace: true, state });
  const pages = openPages(search);

  return {
    filters,
    pages,
    change(changes: Partial<BrowseFilters>) {
      const next = { ...parseBrowseFilters(search), ...changes };
      open(buildBrowseQuery(category ? { ...next, cat: "", sub: "" } : next, search));
    },
    showMore() {
      const address = new URLSearchParams(search);
      address.set("page", String(pages + 1));
      open(`?${address}`);
    },
  };
}
