export const SECOND_MS = 1_000;
export const MINUTE_MS = 60 * SECOND_MS;
export const HOUR_MS = 60 * MINUTE_MS;
export const DAY_MS = 24 * HOUR_MS;

/** Bangladesh keeps no daylight-saving time. */
export const DHAKA_OFFSET_MS = 6 * HOUR_MS;

/**
 * Converts a stored time to milliseconds: a timestamp, a date, a number, an ISO text, or the
 * worker's `{ seconds }`. Returns null for anything else, including a pending server timestamp.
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
  // The SDK returns fractions of a millisecond, the back end doesn't.
  if (typeof time.toMillis === "function") return toMillisOrNull(Math.floor(time.toMillis()));
  const seconds = time.seconds ?? time._seconds;
  return typeof seconds === "number" ? seconds * SECOND_MS : null;
}

/** As `toMillisOrNull`, but 0 for a missing time. */
export const toMillis = (value: unknown): number => toMillisOrNull(value) ?? 0;

/** Returns the calendar day in Bangladesh, "YYYY-MM-DD". */
export const dhakaDayKey = (ms: number): string =>
  new Date(ms + DHAKA_OFFSET_MS).toISOString().slice(0, 10);

/** Returns the start of a day in Bangladesh, given as "YYYY-MM-DD". */
export const dhakaDayStart = (day: string): number => Date.parse(day) - DHAKA_OFFSET_MS;

/** Returns the last second of a day in Bangladesh, given as "YYYY-MM-DD". */
export const endOfDhakaDay = (day: string): number => Date.parse(`${day}T23:59:59+06:00`);

/** Returns a day in the browser's time zone, "YYYY-MM-DD"; today by default. */
export const todayDateKey = (date = new Date()): string => date.toLocaleDateString("sv-SE");

/** Returns midnight in Bangladesh, `daysLater` days after `ms`. */
export const startOfDay = (ms: number, daysLater = 0): number =>
  dhakaDayStart(dhakaDayKey(ms + daysLater * DAY_MS));

/** Sorts records by `createdAt`, newest first; equal times keep their order. */
export const newestFirst = (a: { createdAt: number }, b: { createdAt: number }): number =>
  b.createdAt - a.createdAt;

export const oldestFirst = (a: { createdAt: number }, b: { createdAt: number }): number =>
  a.createdAt - b.createdAt;
