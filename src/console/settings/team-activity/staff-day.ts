import { type AttendanceRecord, daysAgoKey, formatClock } from "../../../staff/attendance";
import type { AdminUser } from "../../../staff/records";

/** "out" has gone home, "in" is still at work. */
export type DayState = "out" | "in" | "absent";

export const dayStateOf = (record: AttendanceRecord | undefined): DayState => {
  if (!record) return "absent";
  return record.status === "present" ? "out" : "in";
};

/** "in 09:05, out 18:10" */
export const dayText = ({ checkInAt, checkOutAt, status }: AttendanceRecord): string =>
  `in ${formatClock(checkInAt)}${status === "present" ? `, out ${formatClock(checkOutAt)}` : ""}`;

/** Today and the six days before it, oldest first. */
export const lastSevenDays = (now: number): string[] =>
  [6, 5, 4, 3, 2, 1, 0].map((days) => daysAgoKey(days, now));

export const staffRowName = ({ name, email }: AdminUser): string => name || email;

/** Compares short ids as texts. */
export const byShortId = (a: AdminUser, b: AdminUser): number => {
  if (a.shortId === b.shortId) return 0;
  return a.shortId < b.shortId ? -1 : 1;
};
