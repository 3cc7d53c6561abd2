/*
 * Lists orders under a line with the count and value of all that match, which can be more than the
 * rows loaded. Three sizes play together: found is everything that matches, orders is what has
 * been loaded, and drawn is how many of those are on the page. Scrolling raises drawn first, and
 * useEndOfRows calls onEnd when the loaded rows run out. The picks live in the parent, and a null
 * pickedIds is passed on as null to the table head and to each row.
 */
import { memo, useCallback } from "react";
import { formatTakaRounded } from "../../../lib/money";
import { useIncrementalRows } from "../../../lib/use-incremental-rows";
import { counted } from "../../../lib/words";
import type { Order } from "../../../order/order";
import { EmptyState } from "../../../staff/kit/EmptyState";
import { PickTable } from "../../../staff/kit/PickTable";
import { withPick } from "../../../staff/kit/use-queue";
import { MOST_ROWS, useEndOfRows } from "../../../staff/orders/use-row-count";
import { OrderRow } from "./OrderRow";

/**
 * Kept outside the component so that PickTable gets the same array on each render.
 */
const HEADS = [
  ...[{ head: "Order" }, { head: "Service" }, { head: "Buyer" }, { head: "Seller" }],
  ...[{ head: "Total", number: true }, { head: "Status" }, { head: "Placed" }],
];

type OrderTableProps = {
  /** The newest ones. */
  orders: readonly Order[];
  /** The number and value of all that match. */
  found: number;
  valueBdt: number;
  /** Changes with search and filters; the list then starts at the top again. */
  view: string;
  /** True when more than the period is chosen. */
  isFiltered: boolean;
  now: number;
  sellerName: (sellerId: string) => string;
  /** Null for members who may only view. */
  pickedIds: ReadonlySet<string> | null;
  /**
   * Takes a function from the old set to the new one, not a finished set, so that quick changes
   * build on each other instead of on a stale copy.
   */
  onPick: (change: (before: ReadonlySet<string>) => ReadonlySet<string>) => void;
  onOpen: (id: string) => void;
  /** Called when the reader comes to the last order. */
  onEnd: () => void;
};

/** Memoized, so that typing in the search stays fast. */
export const OrderTable = memo(function OrderTable({
  orders,
  found,
  valueBdt,
  view,
  isFiltered,
  now,
  sellerName,
  pickedIds,
  onPick,
  onOpen,
  onEnd,
}: OrderTableProps) {
  // The view is the reset key: a new search or filter must change it, or the list would keep its
  // old length. With 200 orders loaded and 50 drawn, the slice below renders the first 50.
  const { drawn, end } = useIncrementalRows(view, orders.length);
  useEndOfRows({ drawn, loaded: orders.length, found }, onEnd);
  // Depends on onPick alone because the updater receives the current set. Reading pickedIds here
  // instead would give the rows a new callback after every pick.
  const pick = useCallback(
    (id: string, isPicked: boolean) => onPick((before) => withPick(before, id, isPicked)),
    [onPick],
  );

  return (
    <section className="grid grid-cols-1 gap-2 md:gap-0 md:overflow-clip md:rounded-2xl md:border md:border-line md:bg-white">
      <div className="flex justify-between gap-4 px-1 md:px-4 md:py-3 lg:py-1">
        <b className="text-console-heading">{counted(found, "order")}</b>
        <span className="tabular-nums">Value {formatTakaRounded(valueBdt)}</span>
      </div>
      {orders.length === 0 ? (
        <EmptyState
          text={
            isFiltered
              ? "No orders match these filters."
              : "No orders in this time. New ones appear here as soon as they are placed."
          }
        />
      ) : (
        <PickTable
          heads={HEADS}
          all={
            pickedIds && {
              label: "Select all shown",
              count: orders.length,
              checked: orders.every(({ id }) => pickedIds.has(id)),
              // Works on every loaded order, including those not drawn yet. The set is replaced
              // and not merged, so unticking empties it completely, and ticking drops ids that are
              // not in the loaded orders.
              onChange: (checked) =>
                onPick(() => new Set(checked ? orders.map(({ id }) => id) : [])),
            }
          }
        >
          {orders.slice(0, drawn).map((order) => (
            <OrderRow
              key={order.id}
              order={order}
              now={now}
              seller={sellerName(order.sellerId)}
              isPicked={pickedIds?.has(order.id) ?? null}
              onPick={pick}
              onOpen={onOpen}
            />
          ))}
        </PickTable>
      )}
      <div ref={end} />
      {found > orders.length && orders.length >= MOST_ROWS && (
        <p className="border-line px-4 py-3 text-center text-console-muted md:border-t">
          Showing the newest {orders.length} — narrow the filters or export CSV for all.
        </p>
      )}
    </section>
  );
});
