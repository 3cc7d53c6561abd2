import { startOfDay } from "../../lib/time";

export const PERIODS = {
  7: "Last 7 days",
  30: "Last 30 days",
  90: "Last 90 days",
  365: "Last 12 months",
} as const;

export type PeriodDays = keyof typeof PERIODS;

/** The last days in Bangladesh, including today. `to` is exclusive. */
export const lastDays = (now: number, days: PeriodDays): { from: number; to: number } => ({
  from: startOfDay(now, 1 - days),
  to: now + 1,
});
