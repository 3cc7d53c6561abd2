/*
 * Draws the month's orders as a table, one row for each order, with what was charged beside what
 * it really cost. The rows come fully calculated; the cells format them and point out figures that
 * are missing or assumed. The fixed columns are shared by all renders, while the last one is added
 * in LedgerTable because its button needs onOpen.
 */
import { Pencil } from "lucide-react";
import type { ReactNode } from "react";
import { formatDayMonth } from "../../../lib/dhaka-dates";
import { formatYen, formatTakaSigned as taka } from "../../../lib/money";
import { orderShortRef } from "../../../order/order-ref";
import { orderStatusStyle } from "../../../staff/kit/order-status";
import { Pill } from "../../../staff/kit/Pill";
import type { Column } from "../../../widgets/Table";
import { Table } from "../../../widgets/Table";
import type { LedgerRow } from "./ledger-row";

/**
 * Four decimals, since small differences matter on large prices: 0.0001 on ¥10,000 is ৳1. A rate
 * of 0.85 reads "0.8500" and an unknown one "—".
 */
export const rateText = (rate: number | null): string => rate?.toFixed(4) ?? "—";

/**
 * `isOpen` gives the warning colour to what still needs a look, such as a missing figure or an
 * assumed cost. Plain remarks stay muted.
 */
const Small = ({ children, isOpen }: { children: ReactNode; isOpen?: boolean }) => (
  <span className={`block text-xs ${isOpen ? "text-warning" : "text-console-muted"}`}>
    {children}
  </span>
);

/**
 * For a commission the type is shown in place of the kind. The line of missing figures appears
 * only if there are some.
 */
function OrderCell({ id, title, createdAt, kind, type, status, missing }: LedgerRow) {
  const kindText = type === "commission" ? "commission" : kind;
  return (
    <span className="wrap-anywhere block min-w-44">
      <b className="line-clamp-2 text-console-heading lg:line-clamp-1">{title || "Order"}</b>
      <span className="flex flex-wrap items-center gap-x-2">
        <Small>
          {orderShortRef(id)} · {formatDayMonth(createdAt)} · {kindText}
        </Small>
        <Pill {...orderStatusStyle(status)} />
      </span>
      {missing.length > 0 && <Small isOpen>Missing: {missing.join(", ")}</Small>}
    </span>
  );
}

/**
 * Today's rate is marked as a warning, while a rate entered by hand gets a quiet remark. Any other
 * flag adds no text.
 */
const MarketRateCell = ({ marketRate, marketRateFlag: flag }: LedgerRow) => (
  <span>
    {rateText(marketRate)}
    {flag === "today" && <Small isOpen>today's</Small>}
    {flag === "manual" && <Small>entered</Small>}
  </span>
);

/**
 * Charged comes first, real cost second. With the flag "assumed" the second figure wasn't entered
 * by anyone, and the warning says so.
 */
const ShippingCell = ({ shippingCharged, shippingCost, shippingFlag }: LedgerRow) => (
  <span>
    {taka(shippingCharged)} / {taka(shippingCost)}
    {shippingFlag === "assumed" && <Small isOpen>real cost not entered</Small>}
  </span>
);

/**
 * An unknown profit shows a dash in the normal colour, because null is compared as 0 and 0 isn't a
 * loss. The margin has its own null test and can be absent while a profit is shown.
 */
const ProfitCell = ({ profit, marginPct }: LedgerRow) => (
  <span>
    <b className={(profit ?? 0) < 0 ? "text-live" : "text-console-heading"}>
      {profit === null ? "—" : taka(profit)}
    </b>
    {marginPct !== null && <Small>{marginPct}%</Small>}
  </span>
);

/**
 * Commission rows use this to leave the yen price, both rates and the shipping blank.
 */
const isSale = ({ type }: LedgerRow): boolean => type === "commission";

const COLUMNS: Column<LedgerRow>[] = [
  { head: "Order", cell: OrderCell },
  { head: "Customer paid", cell: (row) => taka(row.customerPaid), number: true },
  { head: "Item ¥", cell: (row) => formatYen(row.itemJpy ?? 0), isBlank: isSale, number: true },
  {
    head: "Rate charged",
    cell: ({ rateCharged }) => rateText(rateCharged),
    isBlank: isSale,
    number: true,
  },
  { head: "Market rate", cell: MarketRateCell, isBlank: isSale, number: true },
  {
    head: "Item cost",
    // The 0 is there just to give the formatter a number: the same null makes the cell blank
    // through isBlank, so an unknown cost isn't shown as ৳0.
    cell: ({ itemCost }) => taka(itemCost ?? 0),
    isBlank: ({ itemCost }) => itemCost === null,
    number: true,
  },
  { head: "Handling", cell: (row) => taka(row.handlingFee), number: true },
  { head: "Shipping (charged / real)", cell: ShippingCell, isBlank: isSale, number: true },
  {
    head: "Other costs",
    // Three costs in one figure: courier 80, payment charge 120 and other 50 show as ৳250.
    cell: (row) => taka(row.courier + row.paymentCharge + row.other),
    number: true,
  },
  {
    head: "FX gain",
    cell: ({ fxGain }) => taka(fxGain ?? 0),
    // Tests for null and not for a falsy value, so a gain of exactly 0 is still shown.
    isBlank: ({ fxGain }) => fxGain === null,
    number: true,
  },
  { head: "Profit", cell: ProfitCell, number: true },
];

/**
 * onOpen gets just the order's id; the caller looks up the order and its row by it.
 */
type LedgerTableProps = { rows: LedgerRow[]; onOpen: (orderId: string) => void };

/** A month's orders with costs and profit. */
export const LedgerTable = ({ rows, onOpen }: LedgerTableProps) => (
  <Table
    rows={rows}
    rowKey={({ id }) => id}
    empty="No orders in this month."
    isDense
    atOnce={30}
    columns={[
      ...COLUMNS,
      {
        // The title in the label tells the buttons of different rows apart for screen readers,
        // also on wide screens, where the visible text is hidden and the pencil stands alone.
        cell: ({ id, title }) => (
          <button
            type="button"
            aria-label={`Enter real costs for ${title}`}
            onClick={() => onOpen(id)}
            className="flex min-h-11 min-w-11 items-center gap-2 font-semibold text-console-muted hover:text-console-heading md:-m-2 md:justify-center"
          >
            <Pencil size={16} aria-hidden="true" />
            <span className="md:hidden">Real costs</span>
          </button>
        ),
      },
    ]}
  />
);
