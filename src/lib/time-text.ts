/** "just now", "5m ago", "3h ago", "12d ago", then the date; "—" without a time. */
export function timeAgo(then: number | null | undefined, now: number): string {
  if (!then) return "—";
  const minutes = Math.round((now - then) / 60_000);
  if (minutes < 1) return "just now";
  if (minutes < 60) return `${minutes}m ago`;
  const hours = Math.round(minutes / 60);
  if (hours < 24) return `${hours}h ago`;
  const days = Math.round(hours / 24);
  if (days < 30) return `${days}d ago`;
  return new Date(then).toLocaleDateString("en-GB", {
    day: "numeric",
    month: "short",
    year: "2-digit",
  });
}

/** "5 Jan, 14:03" in the browser's time zone; "—" without a time. */
export const formatDateTime = (ms: number | null | undefined): string =>
  ms
    ? new Date(ms).toLocaleString("en-GB", {
        day: "numeric",
        month: "short",
        hour: "2-digit",
        minute: "2-digit",
      })
    : "—";

/** "Tue 5 Jan, 14:03" in the browser's time zone. */
export const formatWeekdayTime = (ms: number): string =>
  new Date(ms).toLocaleString("en-GB", {
    weekday: "short",
    day: "numeric",
    month: "short",
    hour: "2-digit",
    minute: "2-digit",
  });

/** "Jan 5, 2:03 PM" in the browser's time zone; "—" without a time. */
export const formatAmericanTime = (ms: number | null | undefined): string =>
  ms
    ? new Date(ms).toLocaleString("en-US", {
        month: "short",
        day: "numeric",
        hour: "numeric",
        minute: "2-digit",
      })
    : "—";

/** "5 Jan 2027" or "৫ জানু, ২০২৭" in the browser's time zone; "—" without a time. */
export const formatLocalDate = (ms: number | null | undefined, bn = false): string =>
  ms
    ? new Date(ms).toLocaleDateString(bn ? "bn-BD" : "en-GB", {
        day: "numeric",
        month: "short",
        year: "numeric",
      })
    : "—";

/** "14:03" in the browser's time zone. */
export const clockTime = (ms: number): string =>
  new Date(ms).toLocaleTimeString("en-GB", { hour: "2-digit", minute: "2-digit" });

/** "2027-01-31T14:05" in the browser's time zone, for a date-time field; empty without a time. */
export const toLocalInputValue = (ms: number): string =>
  ms ? new Date(ms).toLocaleString("sv-SE").slice(0, 16).replace(" ", "T") : "";

/** Reads the value of such a field as milliseconds; 0 when it is empty. */
export const fromLocalInputValue = (text: string): number => new Date(text).getTime() || 0;

/** "5 Jan" in the browser's time zone. */
export const formatLocalDayMonth = (ms: number): string =>
  new Date(ms).toLocaleDateString("en-GB", { day: "numeric", month: "short" });
