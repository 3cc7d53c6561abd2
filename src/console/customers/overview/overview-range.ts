import { DAY_MS, dhakaDayKey, dhakaDayStart } from "../../../lib/time";

export const OVERVIEW_RANGES = [
  { key: "today", label: "Today" },
  { key: "yesterday", label: "Yesterday" },
  { key: "7d", label: "Last 7 days" },
  { key: "30d", label: "Last 30 days" },
  { key: "custom", label: "Custom" },
] as const;

export type OverviewRange = (typeof OVERVIEW_RANGES)[number]["key"];

/** First and last day in Bangladesh, "2027-01-05". */
export type Days = { from: string; to: string };

/** Rejects five-digit years and any other text in a link. */
const isDay = (text: string): boolean =>
  /^\d{4}-\d\d-\d\d$/.test(text) && !Number.isNaN(Date.parse(text));

/** Uses a custom range only if both days are valid and in order. */
export function resolveOverviewRange(range: OverviewRange, custom: Days, now: number): Days {
  const today = dhakaDayKey(now);
  const ago = (days: number) => dhakaDayKey(now - days * DAY_MS);
  if (range === "yesterday") return { from: ago(1), to: ago(1) };
  if (range === "7d") return { from: ago(6), to: today };
  if (range === "30d") return { from: ago(29), to: today };
  const isWhole = isDay(custom.from) && isDay(custom.to) && custom.from <= custom.to;
  return range === "custom" && isWhole ? custom : { from: today, to: today };
}

/** `end` is the start of the next day. */
export const periodOf = ({ from, to }: Days): { start: number; end: number } => ({
  start: dhakaDayStart(from),
  end: dhakaDayStart(to) + DAY_MS,
});

/** A conversation up to this many days before an order counts as its cause. */
export const DAYS_BEFORE_ORDER = 7;

/** The longest period for which single conversations are counted. */
export const MOST_DAYS = 45;

/**
 * Days whose conversations are counted, latest first: the range and `DAYS_BEFORE_ORDER`, but at
 * most `MOST_DAYS`.
 */
export function countedDays({ from, to }: Days, now: number): string[] {
  const { start } = periodOf({ from, to });
  const last = Math.min(dhakaDayStart(to), now);
  const count = Math.floor((last - start) / DAY_MS) + 1 + DAYS_BEFORE_ORDER;
  return Array.from({ length: Math.min(MOST_DAYS, Math.max(0, count)) }, (_, at) =>
    dhakaDayKey(last - at * DAY_MS),
  );
}
