/*
 * Shows the month's sums as eight tiles. All but one come straight from the ledger's sums; net
 * profit also needs the expenses, which load separately, so it has a component with its own
 * loading and failure states.
 */
import { roundTo, formatTakaSigned as taka } from "../../../lib/money";
import { sumOf } from "../../../lib/numbers";
import { counted } from "../../../lib/words";
import type { Expense } from "../../../order/costs";
import type { LiveList } from "../../../platform/live";
import { GREEN, RED } from "../../../staff/kit/pill-colors";
import { StatTile } from "../../../staff/kit/StatTile";
import type { LedgerSums } from "./ledger-month";

/**
 * Zero counts as no loss and is green.
 */
const profitColor = (amountBdt: number): string => (amountBdt < 0 ? RED : GREEN).color;

type LedgerTilesProps = { sums: LedgerSums; expenses: LiveList<Expense> };

export function LedgerTiles({ sums, expenses }: LedgerTilesProps) {
  // Revenue includes money that is still due. With 12,000 revenue and 2,000 due the first tile
  // shows ৳10,000 received, while the percentage below is taken of the full 12,000.
  const { revenue, stillDue, grossProfit, orders, incomplete } = sums;
  // A month without revenue would divide by zero, so it gets a dash. A profit of 1,800 on 12,000
  // gives 15.
  const percent = revenue === 0 ? "—" : roundTo((grossProfit / revenue) * 100, 1);
  // Both additions bring their own separator and are empty at 0, so the note has no dangling dot.
  const toCome = stillDue > 0 ? ` · ${taka(stillDue)} still to come` : "";
  const lacking = incomplete > 0 ? ` · ${incomplete} missing a rate` : "";
  return (
    <div className="grid grid-cols-2 gap-2 lg:grid-cols-4">
      <StatTile
        label="Received from customers"
        value={taka(revenue - stillDue)}
        note={`${counted(orders, "paid order")}${lacking}${toCome}`}
      />
      <StatTile
        label="Item cost (market rate)"
        value={taka(sums.itemCost)}
        note={`+ shipping ${taka(sums.shippingCost)} · courier ${taka(sums.courier)}`}
      />
      <StatTile
        label="Gross profit"
        value={taka(grossProfit)}
        note={`${percent}% of sales`}
        color={profitColor(grossProfit)}
      />
      <NetProfit grossProfit={grossProfit} expenses={expenses} />
      <StatTile label="Handling fees" value={taka(sums.handlingFees)} />
      <StatTile label="FX gain (Zemora rate − market)" value={taka(sums.fxGain)} />
      <StatTile
        label="Shipping margin"
        value={taka(sums.shippingMargin)}
        note="Charged − real cost (entered)"
      />
      <StatTile
        label="Shop / auction commission"
        value={taka(sums.commission)}
        note={`Payment charges ${taka(sums.paymentCharges)}`}
      />
    </div>
  );
}

/** Unknown until the expenses have loaded. */
function NetProfit({
  grossProfit,
  expenses,
}: {
  grossProfit: number;
  expenses: LiveList<Expense>;
}) {
  const label = "Net profit (after expenses)";
  // Loading and failure are handled before the sum: adding up a list that isn't there yet would
  // show the gross profit as if it were the net.
  if (expenses.loading) return <StatTile label={label} value="…" />;
  if (expenses.failed) {
    return <StatTile label={label} value="—" note="The expenses could not be loaded" />;
  }
  const spent = sumOf(expenses.rows, ({ amountBdt }) => amountBdt);
  // Can be negative although the gross profit is positive: 1,000 less expenses of 1,400 shows a
  // red -400.
  const net = grossProfit - spent;
  return (
    <StatTile
      label={label}
      value={taka(net)}
      note={`Expenses ${taka(spent)}`}
      color={profitColor(net)}
    />
  );
}
