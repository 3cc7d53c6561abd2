import { type ComponentProps, useState } from "react";
import { formatTakaRounded as taka } from "../../lib/money";
import { counted } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { FoldingTable } from "../../widgets/FoldingTable";
import { Panel } from "../../widgets/Panel";
import { AffiliateRatesTable } from "../AffiliateRatesTable";
import { earningsByCategory } from "../earnings";
import type { AffiliateMeResult } from "../operations";
import { conversionText, earningsByMonth, monthName, totalsOf } from "./figures";

/** What brings the most, by category and month. */
export function EarningsReport({ me }: { me: AffiliateMeResult }) {
  const { commissions, config } = me;
  const [showsRates, setShowsRates] = useState(false);
  const totals = totalsOf(me.daily);
  const categories = earningsByCategory(commissions);
  const months = earningsByMonth(commissions);
  return (
    <Panel
      title="Earnings report"
      aside={
        <p className="text-muted text-sm">
          Conversion (last 60 days): {conversionText(totals)} · {counted(totals.orders, "order")}{" "}
          from {counted(totals.clicks, "click")}
        </p>
      }
    >
      <div className="grid grid-cols-1 items-start gap-6 xl:grid-cols-2">
        <Sums
          title="By category"
          rows={categories}
          rowKey={({ key }) => key}
          columns={[
            { head: "Category", cell: ({ label }) => label },
            { head: "Orders", cell: ({ orders }) => orders, number: true },
            { head: "Earned", cell: ({ earnedBdt }) => taka(earnedBdt), number: true },
          ]}
        />
        <Sums
          title="By month"
          rows={months}
          rowKey={({ month }) => month}
          columns={[
            { head: "Month", cell: ({ month }) => monthName(month) },
            { head: "Orders", cell: ({ orders }) => orders, number: true },
            { head: "Cancelled", cell: ({ cancelled }) => cancelled, number: true },
            { head: "Earned", cell: ({ earnedBdt }) => taka(earnedBdt), number: true },
          ]}
        />
      </div>
      <button
        type="button"
        aria-expanded={showsRates}
        onClick={() => setShowsRates(!showsRates)}
        className={`my-4 ${buttonClass("plain", "small")}`}
      >
        {showsRates ? "Hide" : "See"} commission rates by category
      </button>
      {showsRates && <AffiliateRatesTable config={config} />}
    </Panel>
  );
}

const Sums = <Row,>({
  title,
  ...table
}: { title: string } & ComponentProps<typeof FoldingTable<Row>>) => (
  <div>
    <h3 className="font-body text-sm">{title}</h3>
    {table.rows.length > 0 ? (
      <FoldingTable {...table} isNarrow />
    ) : (
      <p className="mt-2 text-muted text-sm">No orders yet.</p>
    )}
  </div>
);
