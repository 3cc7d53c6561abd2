import { memo, useCallback } from "react";
import { formatTakaRounded } from "../../../lib/money";
import { useDrawnRows } from "../../../lib/use-drawn-rows";
import { counted } from "../../../lib/words";
import type { Order } from "../../../order/order";
import { EmptyState } from "../../../staff/kit/EmptyState";
import { OrderRow } from "./OrderRow";

/** Longer lists are for the filters and for spreadsheets. */
const MOST_SHOWN = 300;

const HEADS = ["Order", "Service", "Buyer", "Seller", "Total", "Status", "Placed"];

type OrderTableProps = {
  found: readonly Order[];
  valueBdt: number;
  /** What was looked for: another search is drawn from its beginning. */
  view: object;
  now: number;
  sellerName: (sellerId: string) => string;
  /** Null for those who may only look. */
  pickedIds: ReadonlySet<string> | null;
  onPick: (change: (before: ReadonlySet<string>) => ReadonlySet<string>) => void;
  onOpen: (id: string) => void;
};

/** The orders found. It stays as it is while somebody types, until what is found has changed. */
export const OrderTable = memo(function OrderTable({
  found,
  valueBdt,
  view,
  now,
  sellerName,
  pickedIds,
  onPick,
  onOpen,
}: OrderTableProps) {
  const shown = found.slice(0, MOST_SHOWN);
  const { drawn, end } = useDrawnRows(view, shown.length);
  const pick = useCallback(
    (id: string, isPicked: boolean) =>
      onPick((before) => {
        const after = new Set(before);
        if (isPicked) after.add(id);
        else after.delete(id);
        return after;
      }),
    [onPick],
  );

  return (
    <section className="grid grid-cols-1 gap-2 md:gap-0 md:rounded-2xl md:border md:border-line md:bg-white">
      <div className="flex justify-between gap-4 px-1 md:px-4 md:py-3">
        <b className="text-console-heading">{counted(found.length, "order")}</b>
        <span className="tabular-nums">Value {formatTakaRounded(valueBdt)}</span>
      </div>
      {shown.length === 0 ? (
        <EmptyState text="No orders match these filters." />
      ) : (
        <div className="md:overflow-x-auto">
          <table className="w-full text-left text-console-text text-sm max-md:block">
            <thead className="bg-[#F9FAFB] max-md:block max-md:bg-transparent">
              <tr className="max-md:block">
                {pickedIds && (
                  <th className="py-2 pl-4 max-md:block max-md:py-1">
                    <label className="flex items-center gap-3 font-semibold text-xs max-md:min-h-11">
                      <input
                        type="checkbox"
                        aria-label="Select all shown"
                        checked={shown.every(({ id }) => pickedIds.has(id))}
                        onChange={({ target }) =>
                          onPick(() => new Set(target.checked ? shown.map(({ id }) => id) : []))
                        }
                        className="size-5 accent-console"
                      />
                      <span className="md:hidden">Select all {shown.length} shown</span>
                    </label>
                  </th>
                )}
                {HEADS.map((head) => (
                  <th
                    key={head}
                    className={`whitespace-nowrap px-3 py-2 font-semibold text-console-muted text-xs max-md:hidden ${head === "Total" ? "text-right" : ""}`}
                  >
                    {head}
                  </th>
                ))}
              </tr>
            </thead>
            <tbody className="max-md:grid max-md:gap-2">
              {shown.slice(0, drawn).map((order) => (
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
            </tbody>
          </table>
        </div>
      )}
      <div ref={end} />
      {found.length > MOST_SHOWN && (
        <p className="border-line px-4 py-3 text-center text-console-muted md:border-t">
          Showing the newest {MOST_SHOWN} — narrow the filters or export CSV for all.
        </p>
      )}
    </section>
  );
});
