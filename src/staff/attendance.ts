import { orNull, type ReadBy, record, text, time } from "../lib/record-table";
import { DAY_MS, HOUR_MS, todayDateKey } from "../lib/time";
import type { StaffActor } from "./staff-actor";

/**
 * One day of a member: `attendanceRecords/{uid}_{date}`. A day without attendance has no record.
 */
export const ATTENDANCE = record({
  adminUid: text(),
  adminShortId: orNull(text()),
  adminName: text(),
  date: text(),
  checkInAt: time,
  checkInPhotoURL: text(),
  checkOutAt: time,
  checkOutPhotoURL: text(),
  /** "incomplete" after the check-in, "present" after the check-out. */
  status: text(),
});

export type AttendanceRecord = ReadBy<typeof ATTENDANCE> & { id: string };

/** The date some days ago, in the browser's time zone. */
export function daysAgoKey(days: number, now = Date.now()): string {
  const date = new Date(now);
  date.setDate(date.getDate() - days);
  return todayDateKey(date);
}

/** "09:05" or "09:05 AM", depending on the device; "—" without a time. */
export const formatClock = (ms: number): string =>
  ms ? new Date(ms).toLocaleTimeString([], { hour: "2-digit", minute: "2-digit" }) : "—";

/** True while this date is today in any time zone. */
export function isTodaySomewhere(date: string, now: number): boolean {
  const age = now - Date.parse(`${date}T00:00:00Z`);
  // Another spelling of the same date would create a second record.
  return date.length === "YYYY-MM-DD".length && age >= -14 * HOUR_MS && age < DAY_MS + 12 * HOUR_MS;
}

export const attendanceRecordId = (uid: string, date: string): string => `${uid}_${date}`;

export const attendancePhotoFolder = (uid: string): string => `attendance/${uid}/`;

/** Fields that a check-in writes, without its time. */
export const checkInFields = ({ uid, shortId, name }: StaffActor, date: string, photo: string) => ({
  adminUid: uid,
  adminShortId: shortId,
  adminName: name,
  date,
  checkInPhotoURL: photo,
  checkOutAt: null,
  checkOutPhotoURL: null,
  status: "incomplete",
});
