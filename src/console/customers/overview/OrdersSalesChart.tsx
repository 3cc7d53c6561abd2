/*
 * Charts orders or sales per month or week, with a table of the same buckets as an alternative.
 * The chosen view is part of the question sent for the data, while the measure only selects which
 * number of each bucket is drawn. Bars turns the buckets into bar values, a spoken label and a
 * note on the highest value.
 */
import { useState } from "react";
import { formatTakaRounded } from "../../../lib/money";
import { formatNumber } from "../../../lib/numbers";
import { useOrderAnswer } from "../../../order/use-order-answer";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BarChart } from "../../../staff/kit/BarChart";
import { Button } from "../../../staff/kit/Button";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import type { Bucket, ChartView } from "../../../staff/orders/order-chart";
import { Skeleton } from "../../../widgets/ListStates";
import { Table } from "../../../widgets/Table";
import { WhenLoaded } from "../../../widgets/WhenLoaded";

/**
 * These keys are sent as the view of the question and also appear in the title, as in "Orders by
 * month".
 */
const VIEWS = [
  { key: "month", label: "Month" },
  { key: "week", label: "Week" },
] as const;

/**
 * Pairs each figure's reader with its format, so bars, texts and the highest value cannot mix taka
 * with plain counts.
 */
const MEASURES = {
  orders: { label: "Orders", read: ({ orders }: Bucket) => orders, format: formatNumber },
  sales: {
    label: "Sales",
    read: ({ salesBdt }: Bucket) => salesBdt,
    format: formatTakaRounded,
  },
};

type Measure = keyof typeof MEASURES;

/**
 * Written out rather than built with Object.entries, which would widen the keys to string and lose
 * the Measure type.
 */
const MEASURE_TABS = [
  { key: "orders", label: MEASURES.orders.label },
  { key: "sales", label: MEASURES.sales.label },
] as const;

/** Always the last twelve months or weeks, whatever range the page shows. */
export function OrdersSalesChart() {
  const [view, setView] = useState<ChartView>("month");
  const [measure, setMeasure] = useState<Measure>("orders");
  const [isTable, setIsTable] = useState(false);
  // After a switch of view, the value may still belong to the previous one. Loading is therefore
  // derived from isCurrent, so old buckets are not shown under the new title; a failure ends
  // loading so that it can be shown.
  const { value, isCurrent, ...state } = useOrderAnswer("orderChart", { view });
  // No answer yet counts as an empty list, which lets the code below run before the data arrives.
  const buckets = value ?? [];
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
      <WhenLoaded
        of={{ ...state, loading: !isCurrent && !state.failed }}
        skeleton={<Skeleton className="h-56" />}
      >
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
                // The table shows both figures side by side, so the chosen measure has no effect
                // on it.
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

/**
 * Draws the buckets for one measure. With isSparse, labels at odd positions become empty, so
 * twelve weeks keep six labels, starting with the first.
 */
function Bars({ title, buckets, measure, isSparse }: BarsProps) {
  const { read, format } = MEASURES[measure];
  // The bucket's start is the key, and the text joins label and formatted value, such as "Mar 27:
  // 2". The same texts form the chart's label, so screen readers get each value.
  const bars = buckets.map((bucket) => {
    const value = read(bucket);
    return { key: bucket.start, value, text: `${bucket.label}: ${format(value)}` };
  });
  // The 0 covers an empty list, for which Math.max would otherwise give -Infinity.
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
