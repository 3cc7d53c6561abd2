import { useCallback, useDeferredValue, useState } from "react";
import { useAddressChoices, useAddressText } from "../../base/address-choices";

type Row = { id: string };

const NO_IDS: ReadonlySet<string> = new Set();

type QueueStart<Filter extends string> = {
  filters: readonly Filter[];
  /** Filter of a queue that opens without one in its address. */
  first: Filter;
  /** Name of the address parameter that links to a row. */
  card?: string;
};

/**
 * Filter and search of a queue; the page's address keeps both. `hold` keeps a row in the list
 * while staff work on it, even if its new state no longer fits the filter.
 */
export function useQueueView<Filter extends string>({
  filters,
  first,
  card = "card",
}: QueueStart<Filter>) {
  const [{ filter, q }, change] = useAddressChoices<{ filter: Filter; q: string }>(
    { filter: first, q: "" },
    { filter: filters },
  );
  const [wantedId, setWantedId] = useAddressText(card);
  const [work, setWork] = useState({ filter, ids: NO_IDS });
  const held = work.filter === filter ? work.ids : NO_IDS;

  const keep = useCallback(
    (id: string, isHeld: boolean) =>
      setWork((before) => {
        const ids = before.filter === filter ? before.ids : NO_IDS;
        return ids.has(id) === isHeld ? before : { filter, ids: withPick(ids, id, isHeld) };
      }),
    [filter],
  );
  const choose = useCallback(
    (next: Filter) => {
      setWork({ filter: next, ids: NO_IDS });
      setWantedId("");
      change({ filter: next });
    },
    [change, setWantedId],
  );
  const open = (next: Filter) => {
    setWork({ filter: next, ids: NO_IDS });
    change({ filter: next, q: "" });
  };
  return {
    filter,
    held,
    choose,
    /** Selecting the current filter again returns to the first one. */
    toggle: (next: Filter) => choose(next === filter ? first : next),
    hold: useCallback(({ id }: Row) => keep(id, true), [keep]),
    release: useCallback(({ id }: Row) => keep(id, false), [keep]),
    q,
    setQ: useCallback((next: string) => change({ q: next }), [change]),
    /** Lags behind `q`, so that typing stays fast. */
    search: useDeferredValue(q),
    /** Id of the row that the address links to; empty after a change of filter. */
    wantedId,
    /** Selects a filter and clears the search. */
    open,
    /** Returns to the first filter without a search; null if that is the current state. */
    reset: q.trim() || filter !== first ? () => open(first) : null,
  };
}

export type QueueView<Filter extends string> = ReturnType<typeof useQueueView<Filter>>;

/** The selected rows, out of those that are visible. */
export function useQueuePicks<Picked extends Row>(shown: readonly Picked[]) {
  const [ids, setIds] = useState(NO_IDS);
  const picked = ids.size > 0 ? shown.filter(({ id }) => ids.has(id)) : [];
  // Deselect rows that have left the list: staff can't see them any more.
  if (picked.length < ids.size) setIds(new Set(picked.map(({ id }) => id)));

  const pick = useCallback(
    (id: string, isPicked: boolean) => setIds((before) => withPick(before, id, isPicked)),
    [],
  );
  return {
    shown,
    picked,
    isPicked: ({ id }: Row) => ids.has(id),
    pick,
    pickAll: () => setIds(new Set(shown.map(({ id }) => id))),
    clear: () => setIds(NO_IDS),
  };
}

export type QueuePicks<Picked extends Row> = ReturnType<typeof useQueuePicks<Picked>>;

export function withPick(ids: ReadonlySet<string>, id: string, isPicked: boolean) {
  const after = new Set(ids);
  if (isPicked) after.add(id);
  else after.delete(id);
  return after;
}
