import { useCallback, useEffect, useMemo, useSyncExternalStore } from "react";
import { type Location, useLocation } from "react-router";
import { changedSearch, searchOf } from "./current-search";
import { isAtEntry, onReturnToEntry } from "./entry-key";

/** Safari throws after a hundred history changes within 30 seconds. */
const PAUSE_MS = 400;
let writtenAt = 0;

function writeAddress({ key }: Location, search: string) {
  if (!isAtEntry(key) || window.location.search === search) return;
  writtenAt = Date.now();
  history.replaceState(history.state, "", window.location.pathname + search + window.location.hash);
}

/**
 * Returns the page's query and a function that changes it. Changes add no history entry, so Back
 * skips them.
 */
export function useAddressQuery(): [
  search: string,
  change: (next: (query: URLSearchParams) => URLSearchParams) => void,
] {
  const location = useLocation();
  const readSearch = () => searchOf(location);
  const search = useSyncExternalStore(changedSearch.subscribe, readSearch, readSearch);
  useEffect(() => {
    const wait = Math.min(PAUSE_MS, Math.max(0, writtenAt + PAUSE_MS - Date.now()));
    const write = () => writeAddress(location, search);
    const timer = setTimeout(write, wait);
    const forget = onReturnToEntry(location.key, () => {
      changedSearch.set({ location, search });
      write();
    });
    return () => {
      clearTimeout(timer);
      forget();
    };
  }, [location, search]);

  const change = useCallback(
    (next: (query: URLSearchParams) => URLSearchParams) => {
      const query = next(new URLSearchParams(searchOf(location)));
      changedSearch.set({ location, search: query.size > 0 ? `?${query}` : "" });
    },
    [location],
  );
  return [search, change];
}

type Choices = Record<string, string>;

/**
 * Keeps a page's choices in the address, so that they survive going back and a reload, and a link
 * can set them. `start` has the defaults. They also replace values that aren't in `known`.
 */
export function useAddressChoices<Chosen extends Choices>(
  start: Chosen,
  known: { readonly [Name in keyof Chosen]?: readonly Chosen[Name][] } = {},
): [chosen: Chosen, choose: (changes: Partial<Chosen>) => void] {
  const [search, change] = useAddressQuery();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page's choices don't change.
  const chosen = useMemo(() => {
    const query = new URLSearchParams(search);
    const read = ([name, first]: [string, string]) => {
      const value = query.get(name);
      const isKnown = value !== null && (known[name]?.includes(value as never) ?? true);
      return [name, isKnown ? value : first];
    };
    return Object.fromEntries(Object.entries(start).map(read)) as Chosen;
  }, [search]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: as above.
  const choose = useCallback(
    (changes: Partial<Chosen>) =>
      change((query) => {
        for (const [name, value] of Object.entries(changes as Choices)) {
          if (value === start[name]) query.delete(name);
          else query.set(name, value);
        }
        return query;
      }),
    [change],
  );
  return [chosen, choose];
}

/** Keeps one choice in the address. */
export function useAddressChoice<Key extends string | number>(
  name: string,
  keys: readonly Key[],
  first = keys[0] as Key,
): [chosen: Key, choose: (next: Key) => void] {
  const [chosen, choose] = useAddressChoices({ [name]: String(first) });
  return [
    keys.find((key) => String(key) === chosen[name]) ?? first,
    useCallback((next: Key) => choose({ [name]: String(next) }), [choose, name]),
  ];
}

/** Keeps a text in the address, such as a search or the id of an open card. */
export function useAddressText(name: string): [text: string, change: (next: string) => void] {
  const [chosen, choose] = useAddressChoices({ [name]: "" });
  return [
    chosen[name] ?? "",
    useCallback((next: string) => choose({ [name]: next }), [choose, name]),
  ];
}
