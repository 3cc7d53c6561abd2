import { formatInDhaka } from "./dhaka-dates";
import { DHAKA_OFFSET_MS } from "./time";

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
  return formatInDhaka(then, {
    day: "numeric",
    month: "short",
    year: "2-digit",
  });
}

/** "5 Jan, 14:03" in Bangladesh's time; "—" without a time. */
export const formatDateTime = (ms: number | null | undefined): string =>
  ms
    ? formatInDhaka(ms, {
        day: "numeric",
        month: "short",
        hour: "2-digit",
        minute: "2-digit",
      })
    : "—";

/** "Jan 5, 2:03 PM" in Bangladesh's time; "—" without a time. */
export const formatAmericanTime = (ms: number | null | undefined): string =>
  ms
    ? formatInDhaka(
        ms,
        {
          month: "short",
          day: "numeric",
          hour: "numeric",
          minute: "2-digit",
        },
        "en-US",
      )
    : "—";

/** "Jan 5, 2027, 2:03 PM" in Bangladesh's time; "—" without a time. */
export const formatAmericanDateTime = (ms: number | null | undefined): string =>
  ms ? formatInDhaka(ms, { dateStyle: "medium", timeStyle: "short" }, "en-US") : "—";

/** "2027-01-31T14:05" in Bangladesh's time, for a date-time field; empty without a time. */
export const toDhakaInputValue = (ms: number): string =>
  ms ? new Date(ms + DHAKA_OFFSET_MS).toISOString().slice(0, 16) : "";

/** Reads the value of such a field as milliseconds; 0 when it is empty. */
export const fromDhakaInputValue = (text: string): number => Date.parse(`${text}+06:00`) || 0;
