/*
 * Shows quotation leads as a bar per stage and, beneath, the orders made and paid. The stages come
 * from the leads and the order figures from the sales, so either half can be empty while the other
 * has figures.
 */
import { consolePaths } from "../../../base/paths";
import type { QuoteLead } from "../../../quotation/quote-lead";
import type { SalesDay } from "../../../staff/orders/daily-sales";
import { DashboardPanel, PanelLink } from "./DashboardPanel";
import { quotationFunnel, weeksOrders } from "./funnel";

/**
 * One gradient per stage, matched by position. A fourth stage would need its own entry, or its bar
 * would have no colour.
 */
const BARS = [
  "from-[#BFDBFE] to-[#93C5FD]",
  "from-[#60A5FA] to-[#2563EB]",
  "from-[#4ADE80] to-[#16A34A]",
];

type FunnelPanelProps = { leads: readonly QuoteLead[]; sales: readonly SalesDay[]; now: number };

export function FunnelPanel({ leads, sales, now }: FunnelPanelProps) {
  const stages = quotationFunnel(leads, now);
  // A first stage of 0 hides all percentages and bars, as there is nothing to take a share of.
  // Otherwise bars are at least 3% wide so that they stay visible: a share of 1 is drawn at 3%, a
  // share of 40 at 40%. The text still shows the true share.
  const hasLeads = stages[0]?.n !== 0;
  // Shown only when there are sales entries. The dashboard passes an empty list until the sales
  // are there, and zeros would then look like real figures.
  const week = weeksOrders(sales);
  return (
    <DashboardPanel
      title="Quotation → order · 7 days"
      aside={<PanelLink to={consolePaths.quoteLeads}>All</PanelLink>}
    >
      <ul className="grid gap-3 text-sm">
        {stages.map(({ label, n, share, note }, index) => (
          <li key={label}>
            <p className="flex justify-between gap-4">
              <span>{label}</span>
              <b className="tabular-nums">
                {n}
                {hasLeads && index > 0 && <span className="text-white/60"> {share}%</span>}
              </b>
            </p>
            <div className="my-1 h-2 rounded-full bg-white/10">
              {hasLeads && (
                <div
                  className={`h-full rounded-full bg-linear-to-r ${BARS[index]}`}
                  style={{ width: `${Math.max(3, share)}%` }}
                />
              )}
            </div>
            <p className="text-white/60 text-xs">{note}</p>
          </li>
        ))}
      </ul>
      {sales.length > 0 && (
        <div className="mt-4 grid grid-cols-2 gap-2 text-white/60 text-xs">
          <p className="rounded-card border border-white/10 p-3">
            <b className="block text-lg text-white">{week.made}</b>
            orders made
          </p>
          <p className="rounded-card border border-white/10 p-3">
            <b className="block text-[#4ADE80] text-lg">{week.paid}</b>
            paid · {week.share}%
          </p>
        </div>
      )}
    </DashboardPanel>
  );
}
