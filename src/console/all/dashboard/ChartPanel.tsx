/*
 * Shows the daily orders or paid sales of the chosen services as a 3D bar chart with a legend. The
 * selected measure decides the title, the figure read from each day, the number format and the
 * unit, so these change together. The days are turned into columns and the services into series,
 * and the figures are rearranged to match.
 */
import { useMemo } from "react";
import { useAddressChoice } from "../../../base/address-choices";
import { formatShortDate } from "../../../lib/dhaka-dates";
import { formatNumber } from "../../../lib/numbers";
import type { SalesDay } from "../../../staff/orders/daily-sales";
import { RadioGroup } from "../../../widgets/RadioGroup";
import { DashboardPanel } from "./DashboardPanel";
import { DASHBOARD_SERVICE_STYLES, type DashboardService } from "./service-styles";
import { TurnableBarChart3D } from "./TurnableBarChart3D";
import {
  type DashboardCurrency,
  MEASURE_OPTIONS,
  type MoneyFormat,
  valuesOf,
} from "./view-choices";

/**
 * `figure` names the field to read from a day's record of one service. `as const` keeps it a
 * literal type, so the lookup below is checked by the compiler.
 */
const MEASURES = {
  orders: { name: "Orders", figure: "orders" },
  sales: { name: "Paid sales", figure: "paidBdt" },
} as const;

/**
 * A week is labelled by weekday; over a longer span weekdays would repeat, so the day is used.
 */
function columnOf(startMs: number, isToday: boolean, isWeek: boolean) {
  const date = formatShortDate(startMs);
  // A text like "Mon, 5 May" gives "Mon" and "5"; a part that is missing becomes an empty string.
  const [weekday = "", day = ""] = date.split(/, | /);
  return {
    key: String(startMs),
    label: isToday ? `${date} · today` : date,
    short: isWeek ? weekday : day,
  };
}

const wholeNumber = (value: number): string => formatNumber(Math.round(value));

type ChartPanelProps = {
  sales: readonly SalesDay[];
  services: readonly DashboardService[];
  currency: DashboardCurrency;
  money: MoneyFormat;
};

export function ChartPanel({ sales, services, currency, money }: ChartPanelProps) {
  // A measure added to the options needs an entry in `MEASURES` as well.
  const [measure, setMeasure] = useAddressChoice("chart", valuesOf(MEASURE_OPTIONS));
  const { name, figure } = MEASURES[measure];
  const days = sales.length;
  const series = services.map((key) => ({ key, ...DASHBOARD_SERVICE_STYLES[key] }));
  // The outer index is the service and the inner one the day: two services over 7 days make two
  // rows of seven. Both orders must match `series` and `columns`. The memo helps only while the
  // caller passes the same arrays.
  const values = useMemo(
    () => services.map((service) => sales.map((day) => day[service][figure])),
    [services, sales, figure],
  );
  // The days must come oldest first, as the last one is marked as today.
  return (
    <DashboardPanel
      title={`${name} · last ${days} days`}
      aside={
        <RadioGroup
          onDark
          aria-label="Chart shows"
          value={measure}
          options={MEASURE_OPTIONS}
          onChange={setMeasure}
        />
      }
    >
      <ul className="mb-2 flex flex-wrap gap-x-4 gap-y-1 text-white/70 text-xs">
        {series.map(({ key, label, color }) => (
          <li key={key} className="flex items-center gap-1.5">
            <i aria-hidden="true" className="size-2.5 rounded-xs" style={{ background: color }} />
            {label}
          </li>
        ))}
      </ul>
      <TurnableBarChart3D
        title={`${name} per day by service, last ${days} days`}
        columns={sales.map(({ startMs }, index) =>
          columnOf(startMs, index === days - 1, days === 7),
        )}
        series={series}
        values={values}
        format={measure === "orders" ? wholeNumber : money}
        unit={measure === "orders" ? "orders" : currency}
        height={460}
      />
    </DashboardPanel>
  );
}
