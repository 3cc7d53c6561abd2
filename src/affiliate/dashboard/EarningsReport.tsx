/*
 * Sums up the commissions in two tables, by category and by month, below a conversion rate from
 * the daily numbers. Both tables are built from the same commissions, while the rate comes from
 * `me.daily`, so the order counts of the two sources cover different periods and needn't match.
 */
import { type ComponentProps, useState } from "react";
import { useLang } from "../../base/lang";
import { formatTakaRounded as taka } from "../../lib/money";
import { counted } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { Panel } from "../../widgets/Panel";
import { Table } from "../../widgets/Table";
import { AffiliateRatesTable } from "../AffiliateRatesTable";
import { earningsByCategory } from "../earnings";
import type { AffiliateMeResult } from "../operations";
import { conversionText, earningsByMonth, monthName, sumDayStats } from "./figures";

/** Earnings by category and by month. */
export function EarningsReport({ me }: { me: AffiliateMeResult }) {
  const { bn, t, named } = useLang();
  const { commissions, config } = me;
  // The rates start hidden, and their table is mounted only while they are shown.
  const [showsRates, setShowsRates] = useState(false);
  // Takes all the days in the result, unlike the 30-day chart. The "60 days" in the text holds as
  // long as the result covers that period.
  const totals = sumDayStats(me.daily);
  const categories = earningsByCategory(commissions);
  const months = earningsByMonth(commissions);
  // Category labels go through `named` and months through `monthName`, so that both follow the
  // chosen language; the row keys stay the raw values, which don't change with it.
  return (
    <Panel
      title={t("Earnings report", "আয়ের হিসাব")}
      aside={
        <p className="text-muted text-sm">
          {t(
            `Conversion (last 60 days): ${conversionText(totals)} · ${counted(totals.orders, "order")} from ${counted(totals.clicks, "click")}`,
            `গত ৬০ দিনে ${totals.clicks}টি ক্লিক থেকে ${totals.orders}টি অর্ডার (${conversionText(totals)})`,
          )}
        </p>
      }
    >
      <div className="grid grid-cols-1 items-start gap-6 xl:grid-cols-2">
        <Sums
          title={t("By category", "ক্যাটাগরি অনুযায়ী")}
          rows={categories}
          rowKey={({ key }) => key}
          columns={[
            { head: t("Category", "ক্যাটাগরি"), cell: ({ label }) => named(label) },
            { head: t("Orders", "অর্ডার"), cell: ({ orders }) => orders, number: true },
            { head: t("Earned", "আয়"), cell: ({ earnedBdt }) => taka(earnedBdt), number: true },
          ]}
        />
        <Sums
          title={t("By month", "মাস অনুযায়ী")}
          rows={months}
          rowKey={({ month }) => month}
          columns={[
            { head: t("Month", "মাস"), cell: ({ month }) => monthName(month, bn) },
            { head: t("Orders", "অর্ডার"), cell: ({ orders }) => orders, number: true },
            { head: t("Cancelled", "বাতিল"), cell: ({ cancelled }) => cancelled, number: true },
            { head: t("Earned", "আয়"), cell: ({ earnedBdt }) => taka(earnedBdt), number: true },
          ]}
        />
      </div>
      <button
        type="button"
        aria-expanded={showsRates}
        onClick={() => setShowsRates(!showsRates)}
        className={`my-4 ${buttonClass("plain", "small")}`}
      >
        {showsRates
          ? t("Hide commission rates by category", "কমিশনের হার লুকান")
          : t("See commission rates by category", "কোন ক্যাটাগরিতে কত কমিশন")}
      </button>
      {showsRates && <AffiliateRatesTable config={config} />}
    </Panel>
  );
}

/**
 * `Row` ties the rows to the columns, so a cell can only read fields that its rows have. All props
 * but the title go on to the table.
 */
function Sums<Row>({ title, ...table }: { title: string } & ComponentProps<typeof Table<Row>>) {
  const { t } = useLang();
  // An empty list gets a sentence in place of a table with nothing but headings. `isNarrow` comes
  // after the spread, so a caller can't override it.
  return (
    <div>
      <h3 className="font-body text-sm">{title}</h3>
      {table.rows.length > 0 ? (
        <Table {...table} isNarrow />
      ) : (
        <p className="mt-2 text-muted text-sm">{t("No orders yet.", "এখনো অর্ডার নেই।")}</p>
      )}
    </div>
  );
}
