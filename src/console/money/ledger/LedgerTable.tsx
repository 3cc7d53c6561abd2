import { Pencil } from "lucide-react";
import type { ReactNode } from "react";
import { formatYen, formatTakaSigned as taka } from "../../../lib/money";
import { orderShortRef } from "../../../order/order-ref";
import { AdminTable, type Column } from "../../../staff/kit/AdminTable";
import { orderStatusStyle } from "../../../staff/kit/order-status";
import { Pill } from "../../../staff/kit/Pill";
import type { LedgerRow } from "./ledger-row";

export const rateText = (rate: number | null): string => rate?.toFixed(4) ?? "—";

const takaOrNone = (amountBdt: number | null): string =>
  amountBdt === null ? "—" : taka(amountBdt);

/** "12 Jun" on the reader's own calendar. */
const dayMonth = (ms: number): string =>
  new Date(ms).toLocaleDateString("en-GB", { day: "numeric", month: "short" });

const Small = ({ children, isOpen }: { children: ReactNode; isOpen?: boolean }) => (
  <span className={`block text-xs ${isOpen ? "text-warning" : "text-console-muted"}`}>
    {children}
  </span>
);

function OrderCell({ id, title, createdAt, kind, type, status, missing }: LedgerRow) {
  const kindText = type === "commission" ? "commission" : kind;
  return (
    <span className="wrap-anywhere block min-w-44">
      <b className="text-console-heading">{title || "Order"}</b>
      <Small>
        {orderShortRef(id)} · {dayMonth(createdAt)} · {kindText}
      </Small>
      <Pill {...orderStatusStyle(status)} />
      {missing.length > 0 && <Small isOpen>Missing: {missing.join(", ")}</Small>}
    </span>
  );
}

const MarketRateCell = ({ marketRate, marketRateFlag: flag }: LedgerRow) => (
  <span>
    {rateText(marketRate)}
    {flag === "today" && <Small isOpen>today's</Small>}
    {flag === "manual" && <Small>entered</Small>}
  </span>
);

const ShippingCell = ({ type, shippingCharged, shippingCost, shippingFlag }: LedgerRow) =>
  type === "commission" ? (
    "—"
  ) : (
    <span>
      {taka(shippingCharged)} / {taka(shippingCost)}
      {shippingFlag === "assumed" && <Small isOpen>real cost not entered</Small>}
    </span>
  );

const ProfitCell = ({ profit, marginPct }: LedgerRow) => (
  <span>
    <b className={(profit ?? 0) < 0 ? "text-live" : "text-console-heading"}>{takaOrNone(profit)}</b>
    {marginPct !== null && <Small>{marginPct}%</Small>}
  </span>
);

const COLUMNS: Column<LedgerRow>[] = [
  { head: "Order", cell: OrderCell },
  { head: "Customer paid", cell: (row) => taka(row.customerPaid), number: true },
  {
    head: "Item ¥",
    cell: ({ itemJpy }) => (itemJpy === null ? "—" : formatYen(itemJpy)),
    number: true,
  },
  { head: "Rate charged", cell: (row) => rateText(row.rateCharged), number: true },
  { head: "Market rate", cell: MarketRateCell, number: true },
  { head: "Item cost", cell: (row) => takaOrNone(row.itemCost), number: true },
  { head: "Handling", cell: (row) => taka(row.handlingFee), number: true },
  { head: "Shipping (charged / real)", cell: ShippingCell, number: true },
  {
    head: "Other costs",
    cell: (row) => taka(row.courier + row.paymentCharge + row.other),
    number: true,
  },
  { head: "FX gain", cell: (row) => takaOrNone(row.fxGain), number: true },
  { head: "Profit", cell: ProfitCell, number: true },
];

type LedgerTableProps = { rows: LedgerRow[]; onOpen: (orderId: string) => void };

/** The orders of a month, with what each has cost and left. */
export const LedgerTable = ({ rows, onOpen }: LedgerTableProps) => (
  <AdminTable
    rows={rows}
    rowKey={({ id }) => id}
    empty="No orders in this month."
    isDense
    columns={[
      ...COLUMNS,
      {
        cell: ({ id, title }) => (
          <button
            type="button"
            aria-label={`Enter real costs for ${title}`}
            onClick={() => onOpen(id)}
            className="-m-2 flex size-11 items-center justify-center rounded-card text-console-muted hover:bg-[#F9FAFB] hover:text-console-heading"
          >
            <Pencil size={16} aria-hidden="true" />
          </button>
        ),
      },
    ]}
  />
);
