import { ownValue } from "../../../lib/records";
import { DAY_MS, dhakaDayStart } from "../../../lib/time";
import { comparable } from "../../../lib/words";
import { ACTIVITY_ACTION_LABELS, ACTIVITY_ACTIONS } from "../../../staff/activity";
import type { ActivityLogEntry } from "../../../staff/live-activity";

export const NO_FILTER = {
  search: "",
  /** A user id, or "all". */
  admin: "all",
  action: "all",
  /** First and last day in Bangladesh, "YYYY-MM-DD". */
  from: "",
  to: "",
};

export type ActivityFilter = typeof NO_FILTER;

export const isFiltering = (filter: ActivityFilter): boolean =>
  (Object.keys(NO_FILTER) as (keyof ActivityFilter)[]).some(
    (name) => filter[name] !== NO_FILTER[name],
  );

/** Entries from older versions have no label, so their key is shown. */
export const actionLabel = (action: string): string =>
  ownValue<string>(ACTIVITY_ACTION_LABELS, action) ?? action;

const searchedText = (entry: ActivityLogEntry): string =>
  comparable(
    [
      ...[entry.summary, entry.adminName, entry.adminShortId ?? "", entry.entityType],
      ...[entry.entityId ?? "", entry.action],
    ].join(" "),
  );

export function filterActivity(
  entries: ActivityLogEntry[],
  { search, admin, action, from, to }: ActivityFilter,
): ActivityLogEntry[] {
  const words = comparable(search.trim());
  const start = from ? dhakaDayStart(from) : 0;
  const end = to ? dhakaDayStart(to) + DAY_MS : Number.POSITIVE_INFINITY;
  return entries.filter(
    (entry) =>
      (admin === "all" || entry.adminUid === admin) &&
      (action === "all" || entry.action === action) &&
      // An entry that was just written has no server time yet: count it as now.
      ((!from && !to) ||
        (entry.timestamp > 0 && entry.timestamp >= start && entry.timestamp < end)) &&
      searchedText(entry).includes(words),
  );
}

type Choice = readonly [key: string, label: string];

/** Everybody in the log, with the name from their latest entry. */
export function adminChoices(entries: ActivityLogEntry[]): Choice[] {
  const names = new Map<string, string>();
  for (const { adminUid, adminName, adminShortId } of entries) {
    if (!names.has(adminUid)) {
      names.set(adminUid, adminShortId ? `${adminName} (${adminShortId})` : adminName);
    }
  }
  return [...names].sort(([, a], [, b]) => a.localeCompare(b));
}

export function actionChoices(entries: ActivityLogEntry[]): Choice[] {
  const done = new Set(entries.map(({ action }) => action));
  return ACTIVITY_ACTIONS.filter((action) => done.has(action)).map(
    (action) => [action, ACTIVITY_ACTION_LABELS[action]] as const,
  );
}
