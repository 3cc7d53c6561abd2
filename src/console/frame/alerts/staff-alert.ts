import { flag, type ReadBy, record, text, texts, time } from "../../../lib/record-table";
import { MINUTE_MS, newestFirst } from "../../../lib/time";

/** What the back end has told the team, `staffAlerts/{id}`. */
export const STAFF_ALERT = record({
  title: text(),
  body: text(),
  link: (stored) => (typeof stored === "string" && stored ? stored : "/admin"),
  /** A newer alert takes the place of the last with its tag. */
  tag: text(),
  createdAt: time,
  /** How many devices it has reached; null when nobody has counted. */
  devices: (stored) => (typeof stored === "number" ? stored : null),
  /** Whom it is for, beside the owners where `masters` says so; for everybody when it names nobody. */
  uids: texts,
  all: flag,
  masters: flag,
});

export type StaffAlert = ReadBy<typeof STAFF_ALERT> & { id: string };

/** The alerts for one member, newest first. */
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
