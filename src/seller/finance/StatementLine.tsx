/*
 * Renders one order of the seller's statement as a table row that turns into a bordered card on
 * phones. StatementLine shows the figures of its row without adding anything up, and noteOf turns
 * the same row into the small line under the status. On phones the card is a three-column grid:
 * date and status fill the first line, the item takes the second, and the Figure cells come last
 * because of their order class.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { sellerPaths } from "../../base/paths";
import { formatYenRounded, formatTakaRounded as taka } from "../../lib/money";
import { dhakaDayKey } from "../../lib/time";
import { orderShortRef } from "../../order/order-ref";
import { feeText } from "../orders/parcel";
import { isSold, STATEMENT_STATE_LABELS, type StatementRow } from "./statement";

/** Explains why the payout differs from the earnings. */
function noteOf({ state, payoutId, netBdt, netJpy, hasEnded }: StatementRow): string {
  // Yen sales return here, so the checks below deal with Taka orders only.
  if (netJpy !== null) {
    return hasEnded ? "" : `${formatYenRounded(netJpy)}, paid to your account in Japan`;
  }
  if (state !== "ready") return "";
  // With a payout on the order, a net of 50 reads as 50 more since it was settled. Without one the
  // note stays empty.
  if (netBdt >= 0) return payoutId ? `${taka(netBdt)} more since it was settled` : "";
  // From here the net is below 0. With a payout, -900 gives the longer text; without one, -100
  // only says that 100 comes off the next payout.
  const why = payoutId ? "Came back after it was settled: " : "";
  return `${why}${taka(-netBdt)} comes off your next payout`;
}

type FigureProps = { head: string; className?: string; children: ReactNode };

/**
 * Padding starts at the md width, because on phones the row's own padding and gaps space the
 * cells.
 */
const CELL = "md:px-3 md:py-2.5";

/** On phones, the column's name is shown above the value. */
const Figure = ({ head, className = "", children }: FigureProps) => (
  <td className={`max-md:order-last md:text-right ${CELL} ${className}`}>
    <span className="block font-normal text-muted text-xs md:hidden">{head}</span>
    {children}
  </td>
);

/** One order of the statement; a card on phones. */
export function StatementLine({ row }: { row: StatementRow }) {
  const { orderId, createdAt, title, sku, quantity, hasEnded, codCollectedBdt } = row;
  const note = noteOf(row);
  // Picks "got" or "get" for the line about COD cash.
  const hasCome = row.state === "ready" || row.state === "paid_out";
  return (
    <tr
      className={`border-line align-top tabular-nums max-md:grid max-md:grid-cols-3 max-md:gap-x-3 max-md:gap-y-2 max-md:rounded-card max-md:border max-md:bg-white max-md:p-4 md:border-t ${isSold(row) ? "" : "text-muted"}`}
    >
      <td className={`whitespace-nowrap ${CELL}`}>{createdAt ? dhakaDayKey(createdAt) : "—"}</td>
      <td className={`wrap-anywhere max-md:order-1 max-md:col-span-3 ${CELL}`}>
        <Link
          to={sellerPaths.order(encodeURIComponent(orderId))}
          className="font-semibold underline hover:no-underline"
        >
          {title}
        </Link>
        {quantity > 1 && <span className="md:hidden"> × {quantity}</span>}
        <span className="block text-muted text-xs">
          {orderShortRef(orderId)}
          {sku && ` · SKU ${sku}`}
        </span>
      </td>
      <td className={`text-right max-md:hidden ${CELL}`}>{quantity}</td>
      <Figure head="Sales">{taka(row.salesBdt)}</Figure>
      <Figure head="Commission">{feeText(row.commissionBdt)}</Figure>
      <Figure head="Your earnings" className="font-semibold">
        {hasEnded ? <s>{taka(row.earningsBdt)}</s> : taka(row.earningsBdt)}
        {codCollectedBdt > 0 && (
          <span className="block font-normal text-muted text-xs">
            COD · you {hasCome ? "got" : "get"} {taka(codCollectedBdt)} cash
          </span>
        )}
      </Figure>
      <td className={`max-md:col-span-2 max-md:text-right md:max-w-56 ${CELL}`}>
        {STATEMENT_STATE_LABELS[row.state]}
        {note && <span className="block text-muted text-xs">{note}</span>}
      </td>
    </tr>
  );
}
