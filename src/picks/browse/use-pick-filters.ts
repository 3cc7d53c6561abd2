/*
 * Joins two stores into one set of filters: text, category and condition live in the URL, the rest
 * in the history entry. A change is merged into the current filters, then each store gets its
 * half.
 */
import { useMemo } from "react";
import { useAddressQuery } from "../../base/address-choices";
import { useHistoryState } from "../../base/history-state";
import { type AddressFilters, type PickFilters, readKept, readPickFilters } from "./pick-filters";

function writeFilters(query: URLSearchParams, { q, category, condition }: AddressFilters) {
  // A blank text is removed from the URL, but any other is kept untrimmed, so a space typed after
  // a word isn't lost.
  const values = { q: q.trim() && q, category, condition };
  for (const [name, value] of Object.entries(values)) {
    // Defaults are deleted rather than written, which leaves them out of the address.
    if (value && value !== "all") query.set(name, value);
    else query.delete(name);
  }
  return query;
}

/** The filters of the list. Changing them adds no history entries, so Back leaves the page. */
export function usePickFilters(): {
  filters: PickFilters;
  change: (changes: Partial<PickFilters>) => void;
} {
  const [search, changeQuery] = useAddressQuery();
  const [kept, setKept] = useHistoryState("filters", readKept);
  const filters = useMemo(
    () => ({ ...readPickFilters(new URLSearchParams(search)), ...kept }),
    [search, kept],
  );
  return {
    filters,
    change(changes) {
      const next = { ...filters, ...changes };
      const { marketplaces, min, max, sort } = next;
      setKept({ marketplaces, min, max, sort });
      changeQuery((query) => writeFilters(query, next));
    },
  };
}
