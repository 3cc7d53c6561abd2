/*
 * Lets the reader pick a period and shows its sales as tiles, charts and top lists, with two CSV
 * downloads. The chosen number of days goes into the request, and the answer is used only if it
 * belongs to that choice. Until then an empty report takes its place, so the parts below can rely
 * on a complete object. The same report feeds the screen and both downloads.
 */
import { useSellerNames } from "../../../account/live-people";
import { useNow } from "../../../lib/hooks";
import { dhakaDayKey } from "../../../lib/time";
import { useOrderAnswer } from "../../../order/use-order-answer";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { CsvButton } from "../../../staff/kit/CsvButton";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { buildSalesReport } from "../../../staff/orders/sales-report";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { usePeriod } from "./PeriodTabs";
import { SalesByCategory, SalesByDay, SalesByService } from "./SalesCharts";
import { SalesTiles } from "./SalesTiles";
import { dailySalesCsv, topProductsCsv } from "./sales-csv";
import { TopProducts, TopSellers } from "./TopSales";

/**
 * Built once from no orders, so it has the full shape of a report and the code below needs no null
 * checks.
 */
const NO_SALES = { report: buildSalesReport([], 0, 0), beforeBdt: 0 };

/** Sales of a period, compared with the previous one. */
export function AdminReportsPage() {
  // The day in Dhaka goes into both file names. It tells when the file was made, not which period
  // it covers.
  const today = dhakaDayKey(useNow());
  const sellerName = useSellerNames();
  const { days, tabs } = usePeriod([7, 30, 90, 365]);
  // The rest object keeps the loading and failed flags for WhenLoaded, which gets its loading flag
  // replaced further down.
  const { value, isCurrent, ...state } = useOrderAnswer("salesReport", { days });
  // Never show another period's figures under this one's name.
  const { report, beforeBdt } = (isCurrent && value) || NO_SALES;
  // The empty report looks just like a period without sales, so this flag tells them apart. It
  // disables the daily CSV, and it makes WhenLoaded treat an answer for another period as still
  // loading, unless the request failed. The products CSV needs no such test, as it is disabled
  // whenever there are no products.
  const isKnown = isCurrent && value !== null;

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
      <WhenLoaded
        of={{ ...state, loading: !isKnown && !state.failed }}
        failure="Could not load orders."
        skeleton={<LoadingQueue />}
      >
        <SalesTiles report={report} beforeBdt={beforeBdt} days={days} />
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
