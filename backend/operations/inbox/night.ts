import { DHAKA_OFFSET_MS, HOUR_MS } from "../../../src/lib/time";

/** Whether it is night in Bangladesh, from 22:00 to 09:00. */
export function isNight(now: number): boolean {
  const hour = Math.floor((now + DHAKA_OFFSET_MS) / HOUR_MS) % 24;
  return hour >= 22 || hour < 9;
}
