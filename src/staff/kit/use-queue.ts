import { useCallback, useDeferredValue, useState } from "react";

type Row = { id: string };

const NOBODY: ReadonlySet<string> = new Set();

/**
 * What of a queue staff look at: one filter, and a search in it. Rows they work on stay there, though
 * their state has changed.
 */
export function useQueueView<Filter extends string>(first: Filter) {
  const [{ filter, held }, setView] = useState({ filter: first, held: NOBODY });
  const [q, setQ] = useState("");
  const choose = useCallback((next: Filter) => setView({ filter: next, held: NOBODY }), []);
  const hold = useCallback(
    ({ id }: Row) =>
      setView((view) => (view.held.has(id) ? view : { ...view, held: new Set(view.held).add(id) })),
    [],
  );
  const release = useCallback(
    ({ id }: Row) =>
      setView((view) => ({
        ...view,
        held: new Set([...view.held].filter((known) => known !== id)),
      })),
    [],
  );
  const open = (next: Filter) => {
    choose(next);
    setQ("");
  };
  return {
    filter,
    held,
    choose,
    /** Chosen again, a filter gives way to the first one. */
    toggle: (next: Filter) => choose(next === filter ? first : next),
    hold,
    release,
    q,
    setQ,
    /** What is typed shows at once, and the list follows. */
    search: useDeferredValue(q),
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
