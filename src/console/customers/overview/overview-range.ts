import { DAY_MS, dhakaDayKey, dhakaDayStart } from "../../../lib/time";

export const OVERVIEW_RANGES = [
  { key: "today", label: "Today" },
  { key: "yesterday", label: "Yesterday" },
  { key: "7d", label: "Last 7 days" },
  { key: "30d", label: "Last 30 days" },
  { key: "custom", label: "Custom" },
] as const;

export type OverviewRange = (typeof OVERVIEW_RANGES)[number]["key"];

/** The first and the last day, as Bangladesh counts them: "2027-01-05". */
export type Days = { from: string; to: string };

/** Years may be typed with five digits, and links may say anything. */
const isDay = (text: string): boolean =>
  /^\d{4}-\d\d-\d\d$/.test(text) && !Number.isNaN(Date.parse(text));

/** A range of one's own counts once both days are there, in their order. */
export function resolveOverviewRange(range: OverviewRange, custom: Days, now: number): Days {
  const today = dhakaDayKey(now);
  const ago = (days: number) => dhakaDayKey(now - days * DAY_MS);
  if (range === "yesterday") return { from: ago(1), to: ago(1) };
  if (range === "7d") return { from: ago(6), to: today };
  if (range === "30d") return { from: ago(29), to: today };
  const isWhole = isDay(custom.from) && isDay(custom.to) && custom.from <= custom.to;
  return range === "custom" && isWhole ? custom : { from: today, to: today };
}

/** From its first moment to the first one after it. */
export const periodOf = ({ from, to }: Days): { start: number; end: number } => ({
  start: dhakaDayStart(from),
  end: dhakaDayStart(to) + DAY_MS,
});

/** What was said before an order still counts for it. */
export const DAYS_BEFORE_ORDER = 7;

/** So many days are looked at conversation by conversation. */
export const MOST_DAYS = 45;

/**
 * The days whose conversations are looked at, the latest first: those of the range and the ones before
 * it that its orders may go back to, but never too many.
 */
export function countedDays({ from, to }: Days, now: number): string[] {
  const { start } = periodOf({ from, to });
  const last = Math.min(dhakaDayStart(to), now);
  const count = Math.floor((last - start) / DAY_MS) + 1 + DAYS_BEFORE_ORDER;
  return Array.from({ length: Math.min(MOST_DAYS, Math.max(0, count)) }, (_, at) =>
    dhakaDayKey(last - at * DAY_MS),
  );
}
