import { useCallback, useState } from "react";

type Row = { id: string };

const NOBODY: ReadonlySet<string> = new Set();

/** What of a queue staff look at. Rows they work on stay there, though their state has changed. */
export function useQueueView<Filter extends string>(first: Filter) {
  const [view, setView] = useState({ filter: first, held: NOBODY });
  const choose = useCallback((filter: Filter) => setView({ filter, held: NOBODY }), []);
  const hold = useCallback(
    ({ id }: Row) =>
      setView((view) => (view.held.has(id) ? view : { ...view, held: new Set(view.held).add(id) })),
    [],
  );
  const release = useCallback(
    ({ id }: Row) =>
      setView(({ filter, held }) => ({
        filter,
        held: new Set([...held].filter((known) => known !== id)),
      })),
    [],
  );
  return { ...view, choose, hold, release };
}

/** The rows that staff have ticked. */
export function useQueuePicks<Picked extends Row>(shown: readonly Picked[]) {
  const [ids, setIds] = useState(NOBODY);
  const picked = ids.size > 0 ? shown.filter(({ id }) => ids.has(id)) : [];
  // What is out of sight can't be meant any more.
  if (picked.length < ids.size) setIds(new Set(picked.map(({ id }) => id)));

  const pick = useCallback(
    (id: string, isPicked: boolean) =>
      setIds((before) => {
        const after = new Set(before);
        if (isPicked) after.add(id);
        else after.delete(id);
        return after;
      }),
    [],
  );
  return { picked, isPicked: ({ id }: Row) => ids.has(id), pick, pickAll: setIds };
}
