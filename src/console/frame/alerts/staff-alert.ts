import { flag, type ReadBy, record, text, texts, time } from "../../../lib/record-table";
import { MINUTE_MS, newestFirst } from "../../../lib/time";

/** An alert to the team: `staffAlerts/{id}`. */
export const STAFF_ALERT = record({
  title: text(),
  body: text(),
  link: (stored) => (typeof stored === "string" && stored ? stored : "/admin"),
  /** A newer alert replaces the previous one with the same tag. */
  tag: text(),
  createdAt: time,
  /** Number of devices reached; null if unknown. */
  devices: (stored) => (typeof stored === "number" ? stored : null),
  /** Recipients, in addition to the owners if `masters` is true. Empty means everybody. */
  uids: texts,
  all: flag,
  masters: flag,
  /** True once somebody has done what it was about. */
  done: flag,
});

export type StaffAlert = ReadBy<typeof STAFF_ALERT> & { id: string };

/** Alerts for this member, newest first. */
export function visibleStaffAlerts(
  alerts: readonly StaffAlert[],
  uid: string,
  isMaster: boolean,
): StaffAlert[] {
  const tags = new Set<string>();
  return alerts
    .filter(
      ({ all, uids, masters }) =>
        all || uids.includes(uid) || (masters ? isMaster : uids.length === 0),
    )
    .sort(newestFirst)
    .filter(({ tag }) => {
      if (tag && tags.has(tag)) return false;
      tags.add(tag);
      return true;
    });
}

/** "now", "5m", "2h", "3d" */
export function shortAgo(then: number, now: number): string {
  const minutes = Math.max(0, Math.round((now - then) / MINUTE_MS));
  if (minutes < 1) return "now";
  if (minutes < 60) return `${minutes}m`;
  return minutes < 1440 ? `${Math.round(minutes / 60)}h` : `${Math.round(minutes / 1440)}d`;
}
