import { Link } from "react-router";
import { sellerPaths } from "../../base/paths";
import { formatYenRounded, formatTakaRounded as taka } from "../../lib/money";
import { dhakaDayKey } from "../../lib/time";
import { orderShortRef } from "../../order/order-ref";
import type { Column } from "../../widgets/Table";
import { feeText } from "../orders/parcel";
import { STATEMENT_STATE_LABELS, type StatementRow } from "./statement";

/** Explains why the payout differs from the earnings. */
function noteOf({ state, payoutId, netBdt, netJpy, hasEnded }: StatementRow): string {
  if (netJpy !== null) {
    return hasEnded ? "" : `${formatYenRounded(netJpy)}, paid to your account in Japan`;
  }
  if (state !== "ready") return "";
  if (netBdt >= 0) return payoutId ? `${taka(netBdt)} more since it was settled` : "";
  const why = payoutId ? "Came back after it was settled: " : "";
  return `${why}${taka(-netBdt)} comes off your next payout`;
}

export const STATEMENT_COLUMNS: Column<StatementRow>[] = [
  {
    head: "Date",
    cell: ({ createdAt }) => createdAt && dhakaDayKey(createdAt),
    isBlank: ({ createdAt }) => !createdAt,
  },
  {
    head: "Item",
    cell: ({ orderId, title, sku }) => (
      <>
        <Link
          to={sellerPaths.order(encodeURIComponent(orderId))}
          className="font-semibold underline hover:no-underline"
        >
          {title}
        </Link>
        <span className="block text-muted text-xs">
          {orderShortRef(orderId)}
          {sku && ` · SKU ${sku}`}
        </span>
      </>
    ),
    wide: true,
  },
  { head: "Qty", cell: ({ quantity }) => quantity, number: true },
  { head: "Sales", cell: ({ salesBdt }) => taka(salesBdt), number: true },
  { head: "Commission", cell: ({ commissionBdt }) => feeText(commissionBdt), number: true },
  { head: "Your earnings", cell: (row) => <Earnings row={row} />, number: true },
  {
    head: "Status",
    cell: (row) => (
      <div className="md:max-w-56">
        {STATEMENT_STATE_LABELS[row.state]}
        <span className="block text-muted text-xs">{noteOf(row)}</span>
      </div>
    ),
  },
];

function Earnings({
  row: { earningsBdt, hasEnded, codCollectedBdt, state },
}: {
  row: StatementRow;
}) {
  const hasCome = state === "ready" || state === "paid_out";
  return (
    <>
      {hasEnded ? <s>{taka(earningsBdt)}</s> : <b className="font-semibold">{taka(earningsBdt)}</b>}
      {codCollectedBdt > 0 && (
        <span className="block text-muted text-xs">
          COD · you {hasCome ? "got" : "get"} {taka(codCollectedBdt)} cash
        </span>
      )}
    </>
  );
}
