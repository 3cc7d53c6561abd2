/*
 * Draws three cards from a sales report: a bar for each day, a strip and list of services, and the
 * leading categories. The cards keep no state and do no sums of their own. Each takes the fields
 * it needs from the report's top level, which is why the page spreads the report into them.
 */
import { SERVICE_KINDS } from "../../../base/services";
import { formatDayMonth } from "../../../lib/dhaka-dates";
import { formatTakaRounded as taka } from "../../../lib/money";
import { formatNumber } from "../../../lib/numbers";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BarChart } from "../../../staff/kit/BarChart";
import { EmptyState } from "../../../staff/kit/EmptyState";
import { KIND_COLORS } from "../../../staff/kit/kind-colors";
import { KindPill } from "../../../staff/kit/Pill";
import { ProgressBar } from "../../../staff/kit/ProgressBar";
import type { SalesReport } from "../../../staff/orders/sales-report";

const SALES_COLOR = "#16A34A";

/**
 * The empty text depends on the number of paid orders and not on the money, so paid orders that
 * add up to zero still get a chart. The labels below come from the first and last entries, so
 * byDay must be in order of time; the fallback to 0 covers an empty list.
 */
export const SalesByDay = ({ totals, byDay }: SalesReport) => (
  <AdminCard title="Sales by day">
    {totals.paidOrders === 0 ? (
      <EmptyState text="No paid orders in this period." />
    ) : (
      <BarChart
        label={`Daily sales, total ${taka(totals.gmvBdt)}`}
        color={SALES_COLOR}
        bars={byDay.map(({ dayMs, orders, gmvBdt }) => ({
          key: dayMs,
          value: gmvBdt,
          text: `${formatDayMonth(dayMs)}: ${taka(gmvBdt)} · ${orders} orders`,
        }))}
        below={[formatDayMonth(byDay[0]?.dayMs ?? 0), formatDayMonth(byDay.at(-1)?.dayMs ?? 0)]}
      />
    )}
  </AdminCard>
);

/**
 * The empty spans share the strip's width in proportion to their sales: 3000 and 1000 fill three
 * quarters and one quarter. With no sales nothing grows and the grey ground shows. Screen readers
 * skip the strip, because the list below gives the same figures as text.
 */
export const SalesByService = ({ byKind }: SalesReport) => (
  <AdminCard title="By service">
    <div aria-hidden="true" className="mt-3 flex h-3 overflow-hidden rounded-full bg-[#F3F4F6]">
      {SERVICE_KINDS.map((kind) => (
        <span
          key={kind}
          style={{ flexGrow: byKind[kind].gmvBdt, background: KIND_COLORS[kind].color }}
        />
      ))}
    </div>
    <ul className="mt-3 grid gap-2">
      {SERVICE_KINDS.map((kind) => (
        <li key={kind} className="flex items-baseline gap-2 tabular-nums">
          <KindPill kind={kind} />
          <b className="text-console-heading">{taka(byKind[kind].gmvBdt)}</b>
          <span className="text-console-muted"> · {formatNumber(byKind[kind].orders)} orders</span>
        </li>
      ))}
    </ul>
  </AdminCard>
);

/**
 * Categories after the eighth are left out without a line for the rest, so the shown sums can be
 * less than the total.
 */
const MOST_CATEGORIES = 8;

/**
 * Bars are measured against the first category, so byCategory must arrive with the largest first:
 * after 4000, a category with 1000 gets a quarter of the length. The list hides itself when empty,
 * so its margin doesn't add a gap under the empty text.
 */
export const SalesByCategory = ({ byCategory }: SalesReport) => (
  <AdminCard title="By category">
    {byCategory.length === 0 && <EmptyState text="No sales yet." />}
    <ul className="mt-3 grid gap-3 empty:hidden">
      {byCategory.slice(0, MOST_CATEGORIES).map(({ category, gmvBdt }) => (
        <li key={category} className="grid gap-1">
          <span className="flex justify-between gap-4">
            <span className="wrap-anywhere min-w-0">{category}</span>
            <b className="whitespace-nowrap text-console-heading tabular-nums">{taka(gmvBdt)}</b>
          </span>
          <ProgressBar value={gmvBdt} max={byCategory[0]?.gmvBdt ?? 0} color={SALES_COLOR} />
        </li>
      ))}
    </ul>
  </AdminCard>
);
