/*
 * Shows the quotes and orders of the business desk in a table, with a row of filters above it. The
 * chosen filter is not kept here: it arrives as a key in "show", and a click sends the next key to
 * the parent through onOpen, as does opening an order. One list of filters supplies the tabs,
 * their counts and the test for the table's rows. Without any orders, a hint on what to do first
 * takes the place of both.
 */
import { FileText } from "lucide-react";
import { formatDayMonth } from "../../../lib/dhaka-dates";
import { formatTakaRounded } from "../../../lib/money";
import { counted } from "../../../lib/words";
import {
  B2B_ORDER_STATUSES,
  type B2BOrder,
  b2bOrderDue,
  isB2BOrderOpen,
} from "../../../quotation/business/order";
import { Button } from "../../../staff/kit/Button";
import { Pill } from "../../../staff/kit/Pill";
import { RED } from "../../../staff/kit/pill-colors";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { Table } from "../../../widgets/Table";
import { DeskEmpty } from "./DeskEmpty";
import type { DeskChoices } from "./desk-choices";
import { OrderPill } from "./StatusPill";

/**
 * The last part tests whether an order belongs under the filter.
 */
type Filter = [key: string, label: string, holds: (order: B2BOrder) => boolean];

/**
 * Has a name of its own because it is also the fallback for an unknown key.
 */
const OPEN: Filter = ["open", "Open", isB2BOrderOpen];

/**
 * The order here is the order of the tabs. The middle ones are built from the status list, so a
 * status added there gets its own tab.
 */
const FILTERS: readonly Filter[] = [
  OPEN,
  ...Object.entries(B2B_ORDER_STATUSES).map(
    ([key, label]): Filter => [key, label, ({ status }) => status === key],
  ),
  ["all", "All", () => true],
];

type OrdersTabProps = {
  orders: readonly B2BOrder[];
  /**
   * Only picks the hint for an empty desk: price an order, or create an account first.
   */
  hasAccounts: boolean;
  show: string;
  onOpen: (choices: Partial<DeskChoices>) => void;
};

/**
 * Needs the full list of orders, not a filtered one, because the counts on the tabs and the check
 * for an empty desk both use it.
 */
export function OrdersTab({ orders, hasAccounts, show, onOpen }: OrdersTabProps) {
  if (orders.length === 0) {
    return (
      <DeskEmpty
        Icon={FileText}
        title="No quotes or orders yet"
        text={
          hasAccounts
            ? "Use “New quote” to price an order with an account’s terms."
            : "Create an account first, then make a quote with its terms."
        }
      />
    );
  }
  // "show" is a plain string, so it may match no filter. The open orders are listed then, and the
  // tab marked as chosen is the open one too, because the key is taken from the filter found and
  // not from "show".
  const [key, , holds] = FILTERS.find(([filter]) => filter === show) ?? OPEN;
  return (
    <>
      <SegmentedTabs
        label="Show"
        value={key}
        onChange={(next) => onOpen({ show: next })}
        options={FILTERS.map(([filter, label, counts]) => ({
          key: filter,
          label,
          count: orders.filter(counts).length,
        }))}
      />
      <Table
        rows={orders.filter(holds)}
        rowKey={({ id }) => id}
        empty="Nothing here."
        columns={[
          {
            head: "Quote / order",
            cell: ({ company, ref, createdAtMs }) => (
              <div>
                <p className="font-semibold text-console-heading">{company}</p>
                <p className="text-console-muted text-xs">
                  {ref} · {formatDayMonth(createdAtMs)}
                </p>
              </div>
            ),
          },
          {
            head: "Items",
            // The weight and the minimum check come from the stored quote and are not worked out
            // again from the lines.
            cell: ({ lines, quote }) => (
              <span className="inline-flex flex-wrap items-center gap-1.5">
                {counted(lines.length, "line")} · {quote.weightKg} kg
                {!quote.meetsMin && <Pill label="Below min" {...RED} />}
              </span>
            ),
          },
          { head: "Total", cell: ({ quote }) => formatTakaRounded(quote.totalBdt), number: true },
          {
            head: "Due",
            // A due amount of zero or less shows a dash, so that real debts stand out.
            cell: (order) => {
              const due = b2bOrderDue(order);
              return due > 0 ? <b className="text-warning">{formatTakaRounded(due)}</b> : "—";
            },
            number: true,
          },
          { head: "Status", cell: ({ status }) => <OrderPill status={status} /> },
          { cell: ({ id }) => <Button onClick={() => onOpen({ order: id })}>Open</Button> },
        ]}
      />
    </>
  );
}
