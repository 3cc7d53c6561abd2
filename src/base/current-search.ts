import type { Location } from "react-router";
import { createStore } from "../lib/store";

/**
 * The page's query after its latest change. The router doesn't know it, because it would render
 * the whole site for each typed letter.
 */
export const changedSearch = createStore<{ location: Location; search: string } | null>(null);

/**
 * The router creates a new location for the same history entry when a dialog above the page
 * closes.
 */
const isSameEntry = (one: Location, other: Location): boolean =>
  one === other ||
  (one.key === other.key && one.key !== "default" && one.pathname === other.pathname);

/** Returns the page's current query. */
export function searchOf(location: Location): string {
  const changed = changedSearch.get();
  return changed && isSameEntry(changed.location, location) ? changed.search : location.search;
}

/**
 * True when the address has changed but the page hasn't rendered yet, such as for the next
 * conversation. A button pressed in that moment still belongs to the old one.
 */
export function isAddressAhead(name: string, shown: string | null): boolean {
  const next = new URLSearchParams(window.location.search).get(name);
  return next !== null && next !== shown;
}
