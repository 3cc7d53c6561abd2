/*
 * Turns overview rows into the numbers and short texts of the Today tab. The functions are pure:
 * they read no clock and change no input, and the caller passes in the time.
 */
import { sumOf } from "../../../../lib/numbers";
import { MINUTE_MS } from "../../../../lib/time";
import type { TeamOverview, TeamOverviewRow } from "../../../../staff/operations";

/** Figures for the tiles. Disabled members don't count. */
export function teamFigures(rows: readonly TeamOverviewRow[]) {
  const active = rows.filter(({ status }) => status !== "disabled");
  return {
    doneToday: sumOf(active, ({ doneToday }) => doneToday),
    doneWeek: sumOf(active, ({ doneWeek }) => doneWeek),
    active: active.length,
    online: active.filter(({ online }) => online).length,
    withApp: active.filter(({ devices }) => devices > 0).length,
  };
}

/** "2026-12-28" becomes "12/28". */
export const weekStart = (week: string): string => week.slice(5, 10).replace("-", "/");

/** The two kinds of work that a member has finished most often this week. */
export const mostWork = (
  { doneKinds }: Pick<TeamOverviewRow, "doneKinds">,
  labels: TeamOverview["labels"],
): string =>
  Object.entries(doneKinds)
    .filter(([, count]) => count > 0)
    .sort(([, a], [, b]) => b - a)
    .slice(0, 2)
    .map(([kind, count]) => `${labels[kind] ?? kind} ${count}`)
    .join(" · ") || "—";

/**
 * Gives a rough age, where 0 means never seen. Each unit is rounded from the rounded smaller one:
 * 23.5 hours are 1410 minutes, which round to 24 hours, then to 1 day, so the text is "Yesterday".
 */
export function lastOnline(lastSeenMs: number, now: number): string {
  if (!lastSeenMs) return "Never";
  const minutes = Math.round((now - lastSeenMs) / MINUTE_MS);
  // The minimum of 1 also covers a last-seen time slightly ahead of `now`.
  if (minutes < 60) return `${Math.max(1, minutes)} min ago`;
  const hours = Math.round(minutes / 60);
  if (hours < 24) return `${hours} h ago`;
  const days = Math.round(hours / 24);
  return days === 1 ? "Yesterday" : `${days} days ago`;
}
