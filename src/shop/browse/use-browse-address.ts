import { useEffect, useMemo, useRef } from "react";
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

  // A second press may come before the page of the first one is drawn, and counts as well.
  const asked = useRef(search);
  useEffect(() => {
    asked.current = search;
  }, [search]);
  const open = (query: string) => {
    asked.current = query;
    navigate({ search: query }, { replace: true, state });
  };
  const pages = openPages(search);

  return {
    filters,
    pages,
    change(changes: Partial<BrowseFilters>) {
      const next = { ...parseBrowseFilters(asked.current), ...changes };
      open(buildBrowseQuery(category ? { ...next, cat: "", sub: "" } : next, asked.current));
    },
    showMore() {
      const address = new URLSearchParams(asked.current);
      address.set("page", String(pages + 1));
      open(`?${address}`);
    },
  };
}
