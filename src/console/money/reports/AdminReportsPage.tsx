import { useMemo } from "react";
import { useSellerNames } from "../../../account/live-people";
import { useNow } from "../../../lib/hooks";
import { DAY_MS, dhakaDayKey } from "../../../lib/time";
import { useOrdersSince } from "../../../order/staff-orders";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { CsvButton } from "../../../staff/kit/CsvButton";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { usePeriod } from "./PeriodTabs";
import { lastDays } from "./period";
import { SalesByCategory, SalesByDay, SalesByService } from "./SalesCharts";
import { SalesTiles } from "./SalesTiles";
import { dailySalesCsv, topProductsCsv } from "./sales-csv";
import { buildSalesReport } from "./sales-report";
import { TopProducts, TopSellers } from "./TopSales";

/** Sales of a period, compared with the previous one. */
export function AdminReportsPage() {
  const now = useNow();
  const sellerName = useSellerNames();
  const { days, tabs } = usePeriod([7, 30, 90, 365]);
  const { from, to } = lastDays(now, days);
  const fromBefore = from - days * DAY_MS;
  const orders = useOrdersSince(fromBefore);
  const { rows } = orders;
  const report = useMemo(() => buildSalesReport(rows, from, to), [rows, from, to]);
  const before = useMemo(() => buildSalesReport(rows, fromBefore, from), [rows, fromBefore, from]);
  const isKnown = !orders.loading && !orders.failed;
  const today = dhakaDayKey(now);

  return (
    <AdminFrame title="Reports">
      <AdminPageHeader
        title="Reports"
        subtitle="Marketplace sales for the period — paid orders only (payment confirmed or later)."
        actions={
          <>
            <CsvButton
              file={`zemora-sales-by-day-${today}.csv`}
              csv={() => dailySalesCsv(report)}
              disabled={!isKnown}
            >
              Daily CSV
            </CsvButton>
            <CsvButton
              file={`zemora-top-products-${today}.csv`}
              csv={() => topProductsCsv(report)}
              disabled={report.topProducts.length === 0}
            >
              Products CSV
            </CsvButton>
          </>
        }
      />
      {tabs}
      <WhenLoaded of={orders} failure="Could not load orders." skeleton={<LoadingQueue />}>
        <SalesTiles report={report} beforeBdt={before.totals.gmvBdt} days={days} />
        <SalesByDay {...report} />
        <div className="grid items-start gap-4 lg:grid-cols-2">
          <div className="grid gap-4">
            <SalesByService {...report} />
            <SalesByCategory {...report} />
          </div>
          <div className="grid gap-4">
            <TopProducts {...report} />
            <TopSellers report={report} sellerName={sellerName} />
          </div>
        </div>
      </WhenLoaded>
    </AdminFrame>
  );
}
