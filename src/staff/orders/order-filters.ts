/*
 * Defines the filters of the order list, their choices and defaults, and applies them.
 * `ordersToShow` turns the period into a start time, lets `filterOrders` do the matching, and
 * returns the orders with their total value and the counts for the tabs.
 */
import { sumOf } from "../../lib/numbers";
import { DAY_MS } from "../../lib/time";
import { ORDER_CHANNEL_LABELS, ORDER_CHANNELS, type OrderChannel } from "../../order/channels";
import type { Order } from "../../order/order";
import { ENDED_ORDER_STATUSES, isAt } from "../../order/status";
import { countGroups, filterOrders, ORDER_GROUPS, type OrderGroupKey } from "./order-list";
import { SERVICE_CHOICES, type ServiceChoice } from "./service-choices";

/**
 * Except for "all", each key is a number of days as text, which `firstMoment` multiplies: "7"
 * gives now minus 7 * `DAY_MS`. A key that isn't a number would give NaN as the start.
 */
export const DATE_RANGES = [
  ["1", "Last 24 hours"],
  ["7", "Last 7 days"],
  ["30", "Last 30 days"],
  ["90", "Last 90 days"],
  ["all", "All time"],
] as const;

/**
 * The website is listed by hand to come first, and filtered out of the rest so that it doesn't
 * appear twice.
 */
export const ORDER_SOURCES: readonly (readonly [OrderChannel | "all", string])[] = [
  ["all", "All sources"],
  ["website", "Website"],
  ...ORDER_CHANNELS.filter((key) => key !== "website").map(
    (key) => [key, ORDER_CHANNEL_LABELS[key]] as const,
  ),
];

export type Filters = {
  q: string;
  group: OrderGroupKey;
  kind: ServiceChoice;
  channel: OrderChannel | "all";
  days: (typeof DATE_RANGES)[number][0];
};

export const DEFAULT_ORDER_FILTERS: Filters = {
  q: "",
  group: "all",
  kind: "all",
  channel: "all",
  days: "30",
};

/** True when more than the period is chosen. */
export const isFiltered = ({ days: _period, ...filters }: Filters): boolean =>
  Object.entries(filters).some(
    ([name, value]) => value !== DEFAULT_ORDER_FILTERS[name as keyof Filters],
  );

/** Finds the newest few orders with a text, however old they are. */
export const ordersOfAllTimes = (q: string) =>
  ({ ...DEFAULT_ORDER_FILTERS, days: "all", q, count: 20 }) as const;

/**
 * The values that each filter may have. `q` is absent because it is free text.
 */
export const ALLOWED_ORDER_FILTERS = {
  group: ORDER_GROUPS,
  kind: SERVICE_CHOICES.map(([key]) => key),
  channel: ORDER_SOURCES.map(([key]) => key),
  days: DATE_RANGES.map(([key]) => key),
};

/** Start of the selected period. */
const firstMoment = (days: Filters["days"], now: number): number =>
  days === "all" ? 0 : now - Number(days) * DAY_MS;

/** The filtered orders, and the number of them in each group. */
export function ordersToShow(orders: readonly Order[], filters: Filters, now: number) {
  const { group, days, ...wanted } = filters;
  // The group is left out here and applied afterwards, so the tabs count every group within the
  // other filters, whichever group is selected.
  const base = filterOrders(orders, { ...wanted, fromMs: firstMoment(days, now) });
  const found = group === "all" ? base : filterOrders(base, { group });
  return {
    found,
    valueBdt: sumOf(found, (order) => (isAt(ENDED_ORDER_STATUSES, order) ? 0 : order.totalBdt)),
    tabs: countGroups(base),
  };
}
