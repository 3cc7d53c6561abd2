import { useMemo } from "react";
import { useLocation, useNavigate } from "react-router";
import { useKeptState } from "../../base/way-back";
import { type AddressFilters, type PickFilters, readAddress, readKept } from "./pick-filters";

/** The page's query with these filters in place of its own. */
function queryWith(search: string, { q, category, condition }: AddressFilters): string {
  const query = new URLSearchParams(search);
  const values = { q: q.trim() && q, category, condition };
  for (const [name, value] of Object.entries(values)) {
    if (value && value !== "all") query.set(name, value);
    else query.delete(name);
  }
  return query.size > 0 ? `?${query}` : "";
}

/** What the list is narrowed to, and how to change that. Back leads past all changes. */
export function usePickFilters(): {
  filters: PickFilters;
  change: (changes: Partial<PickFilters>) => void;
} {
  const { search, state } = useLocation();
  const navigate = useNavigate();
  const [kept, setKept] = useKeptState("filters", readKept);
  const filters = useMemo(
    () => ({ ...readAddress(new URLSearchParams(search)), ...kept }),
    [search, kept],
  );
  return {
    filters,
    change(changes) {
      const next = { ...filters, ...changes };
      const { marketplaces, min, max, sort } = next;
      setKept({ marketplaces, min, max, sort });
      const query = queryWith(search, next);
      if (query !== search) navigate({ search: query }, { replace: true, state });
    },
  };
}
