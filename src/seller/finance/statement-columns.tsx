import { Link } from "react-router";
import { sellerPaths } from "../../base/paths";
import { formatYenRounded, formatTakaRounded as taka } from "../../lib/money";
import { dhakaDayKey } from "../../lib/time";
import { formatDateTime } from "../../lib/time-text";
import { orderShortRef } from "../../order/order-ref";
import type { Column } from "../../widgets/Table";
import { signed } from "../orders/parcel";
import { STATEMENT_STATE_LABELS, type StatementRow } from "./statement";

const JAPAN_PAYOUTS = {
  "": "Paid once Zemora Japan has checked the item",
  checked: "Checked — Zemora Japan pays it now",
  paid: "Sent to your account in Japan",
};

/** Explains why the payout differs from the earnings. */
function noteOf(row: StatementRow): string {
  const { state, payoutId, dueBdt, held, takenBackBdt, ending, japan } = row;
  if (held) {
    return Number.isFinite(held.untilMs)
      ? `Until ${formatDateTime(held.untilMs)}, then ready for payout`
      : "A return is open";
  }
  if (dueBdt < 0) return `${taka(-dueBdt)} comes off your next payout`;
  if (dueBdt > 0) return payoutId ? `${taka(dueBdt)} more since it was settled` : "";
  if (ending) return takenBackBdt > 0 ? `${taka(takenBackBdt)} taken back` : "";
  return japan && state !== "awaiting_payment" ? JAPAN_PAYOUTS[japan.payout] : "";
}

export const STATEMENT_COLUMNS: Column<StatementRow>[] = [
  {
    head: "Date",
    cell: ({ createdAt }) => createdAt && dhakaDayKey(createdAt),
    isBlank: ({ createdAt }) => !createdAt,
  },
  {
    head: "Item",
    cell: ({ orderId, title, option, sku }) => (
      <>
        <Link
          to={sellerPaths.order(encodeURIComponent(orderId))}
          className="font-semibold underline hover:no-underline"
        >
          {title}
        </Link>
        <span className="block text-muted text-xs">
          {orderShortRef(orderId)}
          {option && ` · ${option}`}
          {sku && ` · SKU ${sku}`}
        </span>
      </>
    ),
    wide: true,
  },
  { head: "Qty", cell: ({ quantity }) => quantity, number: true },
  {
    head: "Sales",
    cell: ({ salesBdt }) => taka(salesBdt),
    isBlank: ({ japan }) => japan !== null,
    number: true,
  },
  {
    head: "Commission",
    cell: ({ commissionBdt }) => signed(-commissionBdt),
    isBlank: ({ japan }) => japan !== null,
    number: true,
  },
  { head: "Your earnings", cell: (row) => <Earnings row={row} />, number: true },
  {
    head: "Status",
    cell: (row) => (
      <div className="md:max-w-56">
        {row.ending ?? STATEMENT_STATE_LABELS[row.state]}
        <span className="block text-muted text-xs">{noteOf(row)}</span>
      </div>
    ),
  },
];

function Earnings({ row }: { row: StatementRow }) {
  const { earningsBdt, japan, ending, codCollectedBdt, state } = row;
  const earnings = japan ? formatYenRounded(japan.netJpy) : taka(earningsBdt);
  const isToCome = state === "in_delivery" || state === "awaiting_payment";
  return (
    <>
      {ending ? <s>{earnings}</s> : <b className="font-semibold">{earnings}</b>}
      {codCollectedBdt > 0 && (
        <span className="block text-muted text-xs">
          COD · you {isToCome ? "get" : "got"} {taka(codCollectedBdt)} cash
        </span>
      )}
    </>
  );
}
