import { formatTakaRounded, formatYenRounded } from "../../../lib/money";
import type { DashboardService } from "./service-styles";

export const valuesOf = <Value>(options: readonly { value: Value }[]): Value[] =>
  options.map(({ value }) => value);

export type ServiceFilter = "all" | DashboardService;

export const SERVICE_FILTER_OPTIONS: { value: ServiceFilter; label: string }[] = [
  { value: "all", label: "Overview" },
  { value: "shop", label: "Zem Shop" },
  { value: "proxy", label: "Zem Proxy" },
  { value: "auction", label: "Auctions" },
  { value: "deposit", label: "Zem Bid" },
];

export type RangeDays = 7 | 14 | 30;

export const RANGE_OPTIONS: { value: RangeDays; label: string }[] = [
  { value: 7, label: "7d" },
  { value: 14, label: "14d" },
  { value: 30, label: "30d" },
];

export type DashboardCurrency = "BDT" | "JPY";

export const CURRENCY_OPTIONS: { value: DashboardCurrency; label: string }[] = [
  { value: "BDT", label: "৳ BDT" },
  { value: "JPY", label: "¥ JPY" },
];

export type ChartMeasure = "orders" | "sales";

export const MEASURE_OPTIONS: { value: ChartMeasure; label: string }[] = [
  { value: "orders", label: "Orders" },
  { value: "sales", label: "Sales" },
];

/** How a sum in Taka is shown. */
export type MoneyFormat = (taka: number) => string;

export const moneyIn =
  (currency: DashboardCurrency, rate: number): MoneyFormat =>
  (taka) =>
    currency === "JPY" && rate > 0 ? formatYenRounded(taka / rate) : formatTakaRounded(taka);
