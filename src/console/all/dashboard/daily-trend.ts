/*
 * Reduces daily sales to plain numbers for charts and totals. shownServices turns the filter into
 * a list of services, dailyTrend adds those up for each day, and totalSales adds up the days.
 */
import { sumOf } from "../../../lib/numbers";
import type { SalesDay } from "../../../staff/orders/daily-sales";
import { CHART_SERVICE_ORDER, type DashboardService } from "./service-styles";
import type { ServiceFilter } from "./view-choices";

/** Without deposits, which aren't orders. */
export const ORDERED_SERVICES: DashboardService[] = ["proxy", "shop", "auction"];

/**
 * "all" returns the shared array itself, so callers mustn't change it.
 */
export const shownServices = (service: ServiceFilter): DashboardService[] =>
  service === "all" ? CHART_SERVICE_ORDER : [service];

type Figure = keyof SalesDay[DashboardService];

/** One value per day: the sum of these services. */
export const dailyTrend = (
  sales: readonly SalesDay[],
  services: readonly DashboardService[],
  figure: Figure,
): number[] => sales.map((day) => sumOf(services, (service) => day[service][figure]));

/**
 * An empty list of days or services gives 0.
 */
export const totalSales = (
  sales: readonly SalesDay[],
  services: readonly DashboardService[],
  figure: Figure,
): number => sumOf(dailyTrend(sales, services, figure), (value) => value);
