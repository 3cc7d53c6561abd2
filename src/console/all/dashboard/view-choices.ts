/*
 * Defines what the dashboard's switches offer, as pairs of stored value and visible name, together
 * with the types of those values. It also builds the money formatter for the chosen currency.
 */
import { formatTakaRounded, formatYenRounded } from "../../../lib/money";
import type { DashboardService } from "./service-styles";

/**
 * Gives just the values, in order, for example 7, 14 and 30 from `RANGE_OPTIONS`.
 */
export const valuesOf = <Value>(
  options: readonly (readonly [value: Value, name: string])[],
): Value[] => options.map(([value]) => value);

export type ServiceFilter = "all" | DashboardService;

export const SERVICE_FILTER_OPTIONS: [value: ServiceFilter, name: string][] = [
  ["all", "Overview"],
  ["shop", "Zem Shop"],
  ["proxy", "Zem Proxy"],
  ["auction", "Auctions"],
  ["deposit", "Zem Bid"],
];

export type RangeDays = 7 | 14 | 30;

export const RANGE_OPTIONS: [value: RangeDays, name: string][] = [
  [7, "7d"],
  [14, "14d"],
  [30, "30d"],
];

export type DashboardCurrency = "BDT" | "JPY";

export const CURRENCY_OPTIONS: [value: DashboardCurrency, name: string][] = [
  ["BDT", "৳ BDT"],
  ["JPY", "¥ JPY"],
];

export type ChartMeasure = "orders" | "sales";

export const MEASURE_OPTIONS: [value: ChartMeasure, name: string][] = [
  ["orders", "Orders"],
  ["sales", "Sales"],
];

/** Formats an amount in Taka. */
export type MoneyFormat = (taka: number) => string;

/**
 * `rate` is Taka per yen: 150 Taka at 0.75 become 200 yen. Without a positive rate the amount
 * stays in Taka, even if yen was chosen.
 */
export const moneyFormatFor =
  (currency: DashboardCurrency, rate: number): MoneyFormat =>
  (taka) =>
    currency === "JPY" && rate > 0 ? formatYenRounded(taka / rate) : formatTakaRounded(taka);
