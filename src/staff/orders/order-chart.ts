/*
 * Sums up orders for a chart of twelve months or weeks in Bangladesh time. `startOf` finds where
 * each period begins; `chartBuckets` builds the empty buckets from it, then puts each order into
 * one.
 */
import { DAY_MS, DHAKA_OFFSET_MS, dhakaDayKey, dhakaDayStart } from "../../lib/time";
import type { Order } from "../../order/order";
import { ENDED_ORDER_STATUSES, isAt } from "../../order/status";

export type ChartView = "month" | "week";

export type Bucket = { start: number; label: string; orders: number; salesBdt: number };

const COUNT = 12;

const LABELS: Record<ChartView, Intl.DateTimeFormat> = {
  month: new Intl.DateTimeFormat("en-GB", { month: "short", year: "2-digit", timeZone: "UTC" }),
  week: new Intl.DateTimeFormat("en-GB", { day: "numeric", month: "short", timeZone: "UTC" }),
};

/** Start of the month or week that lies `before` periods back; -1 gives the next one. */
function startOf(view: ChartView, before: number, now: number): number {
  const today = new Date(now + DHAKA_OFFSET_MS);
  if (view === "month") {
    // Months below 0 roll into the year before: in January, `before` 1 gives month -1, which is
    // December.
    return Date.UTC(today.getUTCFullYear(), today.getUTCMonth() - before) - DHAKA_OFFSET_MS;
  }
  // Weeks begin on Saturday.
  const daysIntoWeek = (today.getUTCDay() + 1) % 7;
  // On a Wednesday `getUTCDay()` is 3, so the week is 4 days old: `before` 0 goes back 4 days, and
  // -1 goes 3 days ahead.
  return dhakaDayStart(dhakaDayKey(now)) - (daysIntoWeek + before * 7) * DAY_MS;
}

/** Orders and sales of the last twelve months or weeks, oldest first. */
export function chartBuckets(orders: readonly Order[], view: ChartView, now: number): Bucket[] {
  const buckets = Array.from({ length: COUNT }, (_, at): Bucket => {
    const start = startOf(view, COUNT - 1 - at, now);
    const label = LABELS[view].format(start + DHAKA_OFFSET_MS);
    return { start, label, orders: 0, salesBdt: 0 };
  });
  const end = startOf(view, -1, now);
  for (const order of orders) {
    if (order.kind === "deposit" || order.createdAt >= end) continue;
    // Buckets ascend, so the last one that has begun by then is the right one. Orders older than
    // the first find none.
    const bucket = buckets.findLast(({ start }) => start <= order.createdAt);
    if (!bucket) continue;
    bucket.orders++;
    if (!isAt(ENDED_ORDER_STATUSES, order)) bucket.salesBdt += order.totalBdt;
  }
  return buckets;
}
