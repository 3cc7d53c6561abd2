/*
 * Gives live lists of attendance records, one for a single member and one for the whole team. Both
 * read the same collection and hand `toAttendance` to `useLiveQuery` as the converter.
 */
import { collection, query, where } from "firebase/firestore";
import { documentOf } from "../lib/record-table";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { ATTENDANCE, type AttendanceRecord, daysAgoKey } from "./attendance";

export const attendanceRecords = collection(db, "attendanceRecords");

export const toAttendance = documentOf(ATTENDANCE);

/** The member's own days, newest first. */
export const useMyAttendance = (uid: string | undefined): LiveList<AttendanceRecord> =>
  useLiveQuery(uid && query(attendanceRecords, where("adminUid", "==", uid)), toAttendance, {
    tag: "[team] useMyAttendance failed:",
    // The query sets no order, so the newest day is put first here, by comparing the dates as
    // text.
    sort: (a, b) => b.date.localeCompare(a.date),
  });

/** The latest days of the whole team. Only owners may read them. */
export const useRecentAttendance = (days = 8): LiveList<AttendanceRecord> =>
  useLiveQuery(query(attendanceRecords, where("date", ">=", daysAgoKey(days))), toAttendance, {
    tag: "[team] useRecentAttendance failed:",
  });
