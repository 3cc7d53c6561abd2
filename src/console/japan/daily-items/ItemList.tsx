/*
 * Turns the full item list into the rows on screen and carries out what staff do with them. Items
 * get today's price, are sorted, then filtered by the view and finally cut to a limit that grows
 * with the load button. The selection and the edited id are kept here and passed down, while the
 * view belongs to the parent. Row and bulk actions both report their outcome through `onRefusal`.
 */
import { useCallback, useMemo, useState } from "react";
import { useDraftState } from "../../../base/use-draft-state";
import { asText } from "../../../lib/records";
import type { Refusal } from "../../../lib/result";
import type { DailyItem } from "../../../picks/daily-item";
import { usePriceToday } from "../../../picks/use-price-today";
import { Button } from "../../../staff/kit/Button";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import {
  applyDailyItemBulkAction,
  applyDailyItemRowAction,
  type DailyItemsAction,
  type RowAction,
} from "./change-daily-items";
import type { Prices } from "./daily-item-form";
import { ItemBulkBar } from "./ItemBulkBar";
import { ItemFilters } from "./ItemFilters";
import { ItemsTable } from "./ItemsTable";
import { findItems, type ItemView, sitesOf, sortItems } from "./item-list";

type ItemListProps = {
  items: readonly DailyItem[];
  /** Reasons why items look like tests, by item id. */
  flags: ReadonlyMap<string, string[]>;
  /**
   * Must stay the same object while no filter changes, because the row limit below is tied to its
   * identity.
   */
  view: ItemView;
  onView: (changes: Partial<ItemView>) => void;
  canManage: boolean;
  prices: Prices;
  /** Receives null after a success. */
  onRefusal: (refusal: Refusal | null) => void;
};

/**
 * Both the first limit and the step of the load button.
 */
const ROWS_AT_ONCE = 50;

/** All items, with search, selection and editing. */
export function ItemList({
  items,
  flags,
  view,
  onView,
  canManage,
  prices,
  onRefusal,
}: ItemListProps) {
  // Ids stay selected when a filter hides their items, since nothing here removes them on a view
  // change.
  const [selected, setSelected] = useState<ReadonlySet<string>>(new Set());
  // Id of the item whose row shows the form. Closing the form sets it to empty text.
  const { value: editedId, set: setEditedId } = useDraftState("pick", asText);
  // Resets when the view changes.
  const [more, setMore] = useState({ view, rows: ROWS_AT_ONCE });
  // Compares the view objects by identity, so a new view falls back to 50 rows in the same render,
  // without an effect. After one click on the load button the limit is 100, until the view is
  // replaced.
  const limit = more.view === view ? more.rows : ROWS_AT_ONCE;

  const sites = useMemo(() => sitesOf(items), [items]);
  const { withPriceToday } = usePriceToday();
  // Prices are updated before sorting, so the order can follow today's values. It depends on
  // `view.sort` alone: typing in the search box reruns the filter below, not the sort.
  const sorted = useMemo(
    () => sortItems(items.map(withPriceToday), view.sort),
    [items, view.sort, withPriceToday],
  );
  const found = useMemo(
    () => findItems(sorted, view, (id) => flags.has(id)),
    [sorted, view, flags],
  );
  const shown = useMemo(() => found.slice(0, limit), [found, limit]);
  // With 120 found and a limit of 50, 70 are left and the button offers 50; after that click 20
  // are left and it offers 20.
  const left = found.length - shown.length;

  // Builds a new set, because React skips an update that returns the same object. Reading the
  // current set from the updater keeps the dependency list empty, so the callback stays stable for
  // the memoized rows.
  const select = useCallback((ids: readonly string[], isSelected: boolean) => {
    setSelected((now) => {
      const next = new Set(now);
      for (const id of ids) isSelected ? next.add(id) : next.delete(id);
      return next;
    });
  }, []);
  const onSelect = useCallback(
    (id: string, isSelected: boolean) => select([id], isSelected),
    [select],
  );
  const onEdit = useCallback(({ id }: DailyItem) => setEditedId(() => id), [setEditedId]);
  // Null after a success clears an earlier refusal.
  const onAct = useCallback(
    async (item: DailyItem, action: RowAction) => {
      const done = await applyDailyItemRowAction(item, action);
      onRefusal(done.ok ? null : done);
    },
    [onRefusal],
  );

  async function actOnAll(action: DailyItemsAction) {
    // Picks from `items`, not from the rows on screen, so selected items that are filtered out or
    // not loaded yet are included. Ids without an item are skipped.
    const chosen = items.filter(({ id }) => selected.has(id));
    const done = await applyDailyItemBulkAction(chosen, action);
    onRefusal(done.ok ? null : done);
    // The selection survives a refusal, and also a success with falsy data, so staff can try again
    // without ticking the items anew.
    if (done.ok && done.data) setSelected(new Set());
  }

  return (
    <section className="grid grid-cols-1 gap-3 lg:gap-2">
      <div className="flex flex-wrap items-baseline justify-between gap-x-6">
        <h2 className="text-base text-console-heading">All Items</h2>
        <p className="text-console-muted tabular-nums">
          Showing {shown.length} of {found.length} item{found.length === 1 ? "" : "s"}
          {found.length !== items.length && ` (${items.length} total)`}
        </p>
      </div>
      <ItemFilters view={view} sites={sites} onChange={onView} />
      {selected.size > 0 && (
        <ItemBulkBar
          count={selected.size}
          canManage={canManage}
          onAct={actOnAll}
          onClear={() => setSelected(new Set())}
        />
      )}
      {found.length === 0 ? (
        <EmptyCard
          text={
            items.length === 0 ? "No items yet — add one above." : "No items match these filters."
          }
        />
      ) : (
        <ItemsTable
          items={shown}
          flags={flags}
          selected={selected}
          onSelect={onSelect}
          onSelectAll={(isSelected) =>
            select(
              shown.map(({ id }) => id),
              isSelected,
            )
          }
          onAct={onAct}
          onEdit={onEdit}
          canManage={canManage}
          prices={prices}
          editedId={editedId}
          onClose={() => setEditedId(() => "")}
          onRefusal={onRefusal}
        />
      )}
      {left > 0 && (
        <Button
          onClick={() => setMore({ view, rows: limit + ROWS_AT_ONCE })}
          className="justify-self-center"
        >
          Load {Math.min(ROWS_AT_ONCE, left)} more
        </Button>
      )}
    </section>
  );
}
