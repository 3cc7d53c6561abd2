export const SECOND_MS = 1_000;
export const MINUTE_MS = 60 * SECOND_MS;
export const HOUR_MS = 60 * MINUTE_MS;
export const DAY_MS = 24 * HOUR_MS;

/** Bangladesh keeps no daylight-saving time. */
export const DHAKA_OFFSET_MS = 6 * HOUR_MS;

/**
 * Milliseconds of a stored time: a timestamp, a date, a number, an ISO text, or the worker's
 * `{ seconds }`. Anything else, also a server time that has not come back yet, gives null.
 */
export function toMillisOrNull(value: unknown): number | null {
  if (typeof value === "number") return Number.isFinite(value) ? value : null;
  if (typeof value === "string") {
    const parsed = Date.parse(value);
    return Number.isNaN(parsed) ? null : parsed;
  }
  if (value instanceof Date) return toMillisOrNull(value.getTime());
  if (typeof value !== "object" || value === null) return null;
  const time = value as { toMillis?: () => number; seconds?: unknown; _seconds?: unknown };
  // The SDK counts parts of a millisecond, the back end doesn't.
  if (typeof time.toMillis === "function") return toMillisOrNull(Math.floor(time.toMillis()));
  const seconds = time.seconds ?? time._seconds;
  return typeof seconds === "number" ? seconds * SECOND_MS : null;
}

/** As `toMillisOrNull`, with 0 for a time that is missing. */
export const toMillis = (value: unknown): number => toMillisOrNull(value) ?? 0;

/** The Bangladesh calendar day of a moment, "YYYY-MM-DD". */
export const dhakaDayKey = (ms: number): string =>
  new Date(ms + DHAKA_OFFSET_MS).toISOString().slice(0, 10);

/** When a Bangladesh calendar day, "YYYY-MM-DD", begins. */
export const dhakaDayStart = (day: string): number => Date.parse(day) - DHAKA_OFFSET_MS;

/** The last second of a calendar day in Bangladesh, "YYYY-MM-DD". */
export const endOfDhakaDay = (day: string): number => Date.parse(`${day}T23:59:59+06:00`);

/** Today, or another day, in the calendar of the browser, "YYYY-MM-DD". */
export const todayDateKey = (date = new Date()): string => date.toLocaleDateString("sv-SE");

/** Midnight of a moment's day on the browser's clock, or of a day before or after it. */
export function startOfDay(ms: number, daysLater = 0): number {
  // By the calendar: the days on which clocks change are not 24 hours long.
  const day = new Date(ms);
  day.setHours(0, 0, 0, 0);
  return day.setDate(day.getDate() + daysLater);
}

/** Sorts records by `createdAt`, newest first; equal times keep their order. */
export const newestFirst = (a: { createdAt: number }, b: { createdAt: number }): number =>
  b.createdAt - a.createdAt;

export const oldestFirst = (a: { createdAt: number }, b: { createdAt: number }): number =>
  a.createdAt - b.createdAt;
