import type { Location } from "react-router";
import { createStore } from "../lib/store";

/**
 * What a page has made of its query since the router read it, which would draw the whole site for
 * each letter that is typed.
 */
export const changedSearch = createStore<{ location: Location; search: string } | null>(null);

/** The router reads an entry of the history again when a dialog above its page was closed. */
const isSameEntry = (one: Location, other: Location): boolean =>
  one === other ||
  (one.key === other.key && one.key !== "default" && one.pathname === other.pathname);

/** The page's query as it is now. */
export function searchOf(location: Location): string {
  const changed = changedSearch.get();
  return changed && isSameEntry(changed.location, location) ? changed.search : location.search;
}

/**
 * Whether the address names something else already, such as the next conversation: for a moment it is
 * ahead of the page, on which somebody may still press a button.
 */
export function isAddressAhead(name: string, shown: string | null): boolean {
  const next = new URLSearchParams(window.location.search).get(name);
  return next !== null && next !== shown;
}
