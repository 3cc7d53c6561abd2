/*
 * Sorts orders into one bucket per calendar day and counts them by service. dailyBuckets prepares
 * the empty days and fills them in a single pass; dailyTrend then reduces them to one number per
 * day for the services that shownServices picks. Days without orders stay in the list with zeros,
 * so a chart keeps its full width.
 */
import { startOfDay } from "../../../lib/time";
import type { Order } from "../../../order/order";
import { isAt, PAID_ORDER_STATUSES } from "../../../order/status";
import { CHART_SERVICE_ORDER, type DashboardService } from "./service-styles";
import type { RangeDays, ServiceFilter } from "./view-choices";

type DayOfService = { count: number; paid: number };

export type DailyBucket = { startMs: number } & Record<DashboardService, DayOfService>;

const isCharted = (kind: string): kind is DashboardService =>
  CHART_SERVICE_ORDER.some((service) => service === kind);

/** Orders and paid amounts by day, oldest first. */
export function dailyBuckets(
  orders: readonly Order[],
  today: number,
  days: RangeDays,
): DailyBucket[] {
  // With 7 days the offsets run from -6 to 0, so today is the last bucket.
  const buckets: DailyBucket[] = Array.from({ length: days }, (_, index) => ({
    startMs: startOfDay(today, index + 1 - days),
    shop: { count: 0, paid: 0 },
    proxy: { count: 0, paid: 0 },
    auction: { count: 0, paid: 0 },
    deposit: { count: 0, paid: 0 },
  }));
  const tomorrow = startOfDay(today, 1);
  const first = buckets[0]?.startMs ?? 0;
  for (const order of orders) {
    const { createdAt, status, kind, totalBdt } = order;
    // The window includes the start of its first day and excludes the start of tomorrow. Cancelled
    // orders aren't counted.
    if (createdAt < first || createdAt >= tomorrow || status === "cancelled") continue;
    if (!isCharted(kind)) continue;
    // The buckets ascend, so the last one that starts at or before the order is its day.
    const day = buckets.findLast(({ startMs }) => startMs <= createdAt)?.[kind];
    if (!day) continue;
    day.count++;
    // Unpaid orders raise the count but not the amount.
    if (isAt(PAID_ORDER_STATUSES, order)) day.paid += totalBdt;
  }
  return buckets;
}

export const shownServices = (service: ServiceFilter): DashboardService[] =>
  service === "all" ? CHART_SERVICE_ORDER : [service];

/** One value per day: the sum of all visible services. */
export const dailyTrend = (
  buckets: readonly DailyBucket[],
  services: readonly DashboardService[],
  figure: keyof DayOfService,
): number[] =>
  buckets.map((day) => services.reduce((sum, service) => sum + day[service][figure], 0));
