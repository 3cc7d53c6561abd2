import { useCallback, useDeferredValue, useState } from "react";
import { useAddressChoices, useAddressText } from "../../base/address-choices";

type Row = { id: string };

const NOBODY: ReadonlySet<string> = new Set();

type QueueStart<Filter extends string> = {
  filters: readonly Filter[];
  /** With which the queue opens, unless its address names another. */
  first: Filter;
  /** The part of the address by which links name a row. */
  card?: string;
};

/**
 * What of a queue staff look at: one filter, and a search in it; the page's address keeps both. Rows
 * they work on stay there, though their state has changed.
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
  const [work, setWork] = useState({ filter, ids: NOBODY });
  const held = work.filter === filter ? work.ids : NOBODY;

  const keep = useCallback(
    (id: string, isHeld: boolean) =>
      setWork((before) => {
        const ids = before.filter === filter ? before.ids : NOBODY;
        return ids.has(id) === isHeld ? before : { filter, ids: withPick(ids, id, isHeld) };
      }),
    [filter],
  );
  const choose = useCallback(
    (next: Filter) => {
      setWork({ filter: next, ids: NOBODY });
      setWantedId("");
      change({ filter: next });
    },
    [change, setWantedId],
  );
  const open = (next: Filter) => {
    setWork({ filter: next, ids: NOBODY });
    change({ filter: next, q: "" });
  };
  return {
    filter,
    held,
    choose,
    /** Chosen again, a filter gives way to the first one. */
    toggle: (next: Filter) => choose(next === filter ? first : next),
    hold: useCallback(({ id }: Row) => keep(id, true), [keep]),
    release: useCallback(({ id }: Row) => keep(id, false), [keep]),
    q,
    setQ: useCallback((next: string) => change({ q: next }), [change]),
    /** What is typed shows at once, and the list follows. */
    search: useDeferredValue(q),
    /** The row that a link names, until another filter is chosen. */
    wantedId,
    /** Shows all that is in a filter. */
    open,
    /** Goes back to how the queue opens; null where it stands so. */
    reset: q.trim() || filter !== first ? () => open(first) : null,
  };
}

export type QueueView<Filter extends string> = ReturnType<typeof useQueueView<Filter>>;

/** The rows that staff have ticked, of those that are shown. */
export function useQueuePicks<Picked extends Row>(shown: readonly Picked[]) {
  const [ids, setIds] = useState(NOBODY);
  const picked = ids.size > 0 ? shown.filter(({ id }) => ids.has(id)) : [];
  // What is out of sight can't be meant any more.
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
    clear: () => setIds(NOBODY),
  };
}

export type QueuePicks<Picked extends Row> = ReturnType<typeof useQueuePicks<Picked>>;

export function withPick(ids: ReadonlySet<string>, id: string, isPicked: boolean) {
  const after = new Set(ids);
  if (isPicked) after.add(id);
  else after.delete(id);
  return after;
}
