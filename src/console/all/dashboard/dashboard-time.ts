/*
 * Puts times into short words for the dashboard. Callers pass now, so the results don't depend on
 * the clock.
 */
import { HOUR_MS, MINUTE_MS } from "../../../lib/time";

const minutesBetween = (from: number, to: number): number => Math.round((to - from) / MINUTE_MS);

export function agoText(then: number, now: number): string {
  // A time of 0 counts as unknown and gives no text.
  if (!then) return "";
  const minutes = minutesBetween(then, now);
  if (minutes < 1) return "just now";
  if (minutes < 60) return `${minutes}m ago`;
  // Rounds, so 90 minutes become "2h ago".
  const hours = Math.round(minutes / 60);
  return hours < 24 ? `${hours}h ago` : `${Math.round(hours / 24)}d ago`;
}

export function timeLeftText(end: number, now: number): string {
  const minutes = minutesBetween(now, end);
  if (minutes <= 0) return "ended";
  if (minutes < 60) return `${minutes} min left`;
  // Rounds down because the minutes follow: 119 gives "1h 59m left". From 48 hours on, rounded
  // days are enough.
  const hours = Math.floor(minutes / 60);
  return hours < 48 ? `${hours}h ${minutes % 60}m left` : `${Math.round(hours / 24)} days left`;
}

const CLOCK = { hour: "2-digit", minute: "2-digit", hourCycle: "h23" } as const;

/** "09:41" */
export const formatTimeIn = (timeZone: string, now: number): string =>
  new Date(now).toLocaleTimeString("en-GB", { ...CLOCK, timeZone });

export function greetingForTokyoHour(now: number): string {
  // Japan has no daylight-saving time.
  const hour = new Date(now + 9 * HOUR_MS).getUTCHours();
  // Noon already counts as afternoon, and 18:00 as evening.
  if (hour < 12) return "Good morning";
  return hour < 18 ? "Good afternoon" : "Good evening";
}
