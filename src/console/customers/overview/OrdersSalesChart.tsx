import { useMemo, useState } from "react";
import { formatTakaRounded } from "../../../lib/money";
import { formatNumber } from "../../../lib/numbers";
import type { Order } from "../../../order/order";
import type { LiveList } from "../../../platform/live";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BarChart } from "../../../staff/kit/BarChart";
import { Button } from "../../../staff/kit/Button";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { Skeleton } from "../../../widgets/ListStates";
import { Table } from "../../../widgets/Table";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { type Bucket, type ChartView, chartBuckets } from "./chart-buckets";

const VIEWS = [
  { key: "month", label: "Month" },
  { key: "week", label: "Week" },
] as const;

const MEASURES = {
  orders: { label: "Orders", read: ({ orders }: Bucket) => orders, format: formatNumber },
  sales: {
    label: "Sales",
    read: ({ salesBdt }: Bucket) => salesBdt,
    format: formatTakaRounded,
  },
};

type Measure = keyof typeof MEASURES;

const MEASURE_TABS = [
  { key: "orders", label: MEASURES.orders.label },
  { key: "sales", label: MEASURES.sales.label },
] as const;

type OrdersSalesChartProps = { orders: LiveList<Order>; now: number };

/** Always the last twelve months or weeks, whatever range the page shows. */
export function OrdersSalesChart({ orders, now }: OrdersSalesChartProps) {
  const [view, setView] = useState<ChartView>("month");
  const [measure, setMeasure] = useState<Measure>("orders");
  const [isTable, setIsTable] = useState(false);
  const buckets = useMemo(() => chartBuckets(orders.rows, view, now), [orders.rows, view, now]);
  const title = `${MEASURES[measure].label} by ${view}`;
  return (
    <AdminCard className="grid grid-cols-1 gap-4 p-4">
      <div className="flex flex-wrap items-center gap-x-4 gap-y-2">
        <h2 className="grow font-body font-bold text-base text-console-heading">{title}</h2>
        <SegmentedTabs label="Steps" value={view} onChange={setView} options={VIEWS} />
        <SegmentedTabs
          label="Figure"
          value={measure}
          onChange={setMeasure}
          options={MEASURE_TABS}
        />
        <Button onClick={() => setIsTable(!isTable)}>{isTable ? "Chart" : "Table"}</Button>
      </div>
      <WhenLoaded of={orders} skeleton={<Skeleton className="h-56" />}>
        {isTable ? (
          <Table
            rows={buckets}
            rowKey={({ label }) => label}
            empty=""
            columns={[
              { head: view === "month" ? "Month" : "Week from", cell: ({ label }) => label },
              { head: "Orders", cell: MEASURES.orders.read, number: true },
              {
                head: "Sales",
                cell: ({ salesBdt }) => formatTakaRounded(salesBdt),
                number: true,
              },
            ]}
          />
        ) : (
          <Bars title={title} buckets={buckets} measure={measure} isSparse={view === "week"} />
        )}
      </WhenLoaded>
    </AdminCard>
  );
}

type BarsProps = {
  title: string;
  buckets: readonly Bucket[];
  measure: Measure;
  /** Labels only every second bar, to save space. */
  isSparse: boolean;
};

function Bars({ title, buckets, measure, isSparse }: BarsProps) {
  const { read, format } = MEASURES[measure];
  const bars = buckets.map((bucket) => {
    const value = read(bucket);
    return { key: bucket.start, value, text: `${bucket.label}: ${format(value)}` };
  });
  const highest = Math.max(0, ...bars.map(({ value }) => value));
  return (
    <BarChart
      label={`${title}: ${bars.map(({ text }) => text).join(", ")}`}
      bars={bars}
      color="#0a0a0a"
      below={buckets.map(({ label }, at) => (isSparse && at % 2 > 0 ? "" : label))}
      note={`Highest: ${format(highest)}. Hover a bar for its value, or switch to Table.`}
    />
  );
}
