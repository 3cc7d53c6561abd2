/*
 * Turns daily statistics and single commissions into the figures of the dashboard. Days and months
 * follow the Dhaka calendar through `dhakaDayKey`, and months are its first seven characters.
 * `monthName` reads and prints its date in UTC, so the viewer's time zone can't move the first of
 * a month into the month before.
 */
import { groupBy } from "../../lib/group-by";
import { sumOf } from "../../lib/numbers";
import { DAY_MS, dhakaDayKey } from "../../lib/time";
import type { AffiliateEarning } from "../earnings";
import type { AffiliateDayStat } from "../operations";

const DAYS = 30;

export const sumDayStats = (days: readonly AffiliateDayStat[]) => ({
  clicks: sumOf(days, ({ clicks }) => clicks),
  orders: sumOf(days, ({ orders }) => orders),
  earnedBdt: sumOf(days, ({ earnedBdt }) => earnedBdt),
});

/** The figures of the last 30 days, oldest first, with 0 for missing days. */
export function last30Days(daily: readonly AffiliateDayStat[], now: number): AffiliateDayStat[] {
  // If a day occurs twice, the later record wins; they are not added up.
  const known = new Map(daily.map((stat) => [stat.day, stat]));
  return Array.from({ length: DAYS }, (_, at) => {
    // `at` 0 gives the day 29 days ago and `at` 29 gives today.
    const day = dhakaDayKey(now - (DAYS - 1 - at) * DAY_MS);
    return known.get(day) ?? { day, clicks: 0, orders: 0, earnedBdt: 0 };
  });
}

/** The percentage of clicks that led to an order, such as "2.5%"; "—" without clicks. */
export const conversionText = ({ clicks, orders }: { clicks: number; orders: number }): string =>
  clicks > 0 ? `${((100 * orders) / clicks).toFixed(1)}%` : "—";

export type MonthEarnings = {
  /** Such as "2026-10". */
  month: string;
  /**
   * Without the cancelled ones, which are counted separately.
   */
  orders: number;
  cancelled: number;
  earnedBdt: number;
};

/**
 * Counts months that have earnings. Empty months get no row, so the twelve can span more than a
 * year.
 */
const MONTHS_SHOWN = 12;

/** The earnings of each month, newest first. */
export const earningsByMonth = (earnings: readonly AffiliateEarning[]): MonthEarnings[] =>
  [...groupBy(earnings, ({ createdAtMs }) => dhakaDayKey(createdAtMs).slice(0, 7))]
    .map(([month, own]) => {
      // An open commission of 100 and a cancelled one give 1 order, 1 cancelled and 100 earned. A
      // month with nothing but cancellations keeps its row, with 0 earned.
      const kept = own.filter(({ status }) => status !== "cancelled");
      const earnedBdt = sumOf(kept, ({ amountBdt }) => amountBdt);
      return { month, orders: kept.length, cancelled: own.length - kept.length, earnedBdt };
    })
    .sort((a, b) => b.month.localeCompare(a.month))
    .slice(0, MONTHS_SHOWN);

/** Such as "October 2026" or "অক্টোবর ২০২৬". */
export const monthName = (month: string, bn = false): string =>
  new Date(`${month}-01`).toLocaleDateString(bn ? "bn-BD" : "en-GB", {
    month: "long",
    year: "numeric",
    timeZone: "UTC",
  });
