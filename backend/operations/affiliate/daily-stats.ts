/*
 * Adds up an affiliate's clicks and uncancelled orders per day in Bangladesh. Both sources go
 * through the same add function into one map, so a day with only clicks or only orders still gets
 * a full row.
 */
import type { AffiliateDayStat } from "../../../src/affiliate/operations";
import { dhakaDayKey } from "../../../src/lib/time";
import type { StoredClicks } from "./stored-clicks";
import type { AffiliateRecord } from "./stored-earnings";

export const isUncancelled = ({ earning }: AffiliateRecord["earned"][number]): boolean =>
  earning.status !== "cancelled";

/** Dates in Bangladesh as "YYYY-MM-DD", both included. */
export type DayRange = { from: string; to: string };

/** Figures per day, newest first, without empty days. */
export function dailyStats(
  earned: AffiliateRecord["earned"],
  clicks: readonly StoredClicks[],
  { from, to }: DayRange,
): AffiliateDayStat[] {
  const days = new Map<string, AffiliateDayStat>();
  const add = (day: string, { clicks = 0, orders = 0, earnedBdt = 0 }) => {
    // Days written as year, month, day sort as text in date order, so plain comparison is enough.
    if (day < from || day > to) return;
    // A day with 3 clicks and two orders earning 40 and 60 ends as 3 clicks, 2 orders and 100
    // earned.
    const before = days.get(day) ?? { day, clicks: 0, orders: 0, earnedBdt: 0 };
    days.set(day, {
      day,
      clicks: before.clicks + clicks,
      orders: before.orders + orders,
      earnedBdt: before.earnedBdt + earnedBdt,
    });
  };
  for (const counted of clicks) add(counted.day, { clicks: counted.clicks });
  for (const { earning } of earned.filter(isUncancelled)) {
    add(dhakaDayKey(earning.createdAtMs), { orders: 1, earnedBdt: earning.amountBdt });
  }
  return [...days.values()].sort((a, b) => b.day.localeCompare(a.day));
}
