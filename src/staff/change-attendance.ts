/*
 * Records the start and end of a member's working day, with a photo for both. The two changes
 * upload the photo first and then settle the day's record in a transaction. Member and date form
 * the record's id, so several devices meet at the same record.
 */
import { doc, serverTimestamp } from "firebase/firestore";
import { Refused, type Result } from "../lib/result";
import { todayDateKey } from "../lib/time";
import { db } from "../platform/handles";
import { runTransaction } from "../platform/transaction";
import { attendancePhotoFolder, attendanceRecordId, checkInFields } from "./attendance";
import { changeTeam } from "./change-team";
import { attendanceRecords, toAttendance } from "./live-attendance";
import type { StaffActor } from "./staff-actor";
import { uploadStaffPhoto } from "./staff-photos";

/** True when another device has already done it; nothing changes then. */
type Checked = { already: boolean };

/**
 * For uid u1 the path starts with attendance/u1/, then come the date, the kind and the current
 * milliseconds, which give a repeated attempt its own file name.
 */
const uploadAttendancePhoto = (
  uid: string,
  date: string,
  kind: "checkin" | "checkout",
  photo: File,
): Promise<string> =>
  uploadStaffPhoto(`${attendancePhotoFolder(uid)}${date}_${kind}_${Date.now()}.jpg`, photo);

/**
 * The date is fixed when the call starts, so an upload that runs past midnight still counts for
 * the day it began.
 */
export const checkIn = (
  actor: StaffActor,
  photo: File,
  date = todayDateKey(),
): Promise<Result<Checked>> =>
  changeTeam("checkIn", async () => {
    // Uploading stays outside the transaction, whose function may run again after a conflict.
    const address = await uploadAttendancePhoto(actor.uid, date, "checkin", photo);
    const day = doc(attendanceRecords, attendanceRecordId(actor.uid, date));
    return runTransaction(db, async (transaction) => {
      // An existing record keeps its first time and photo, even if the day has ended.
      if ((await transaction.get(day)).exists()) return { already: true };
      transaction.set(day, {
        ...checkInFields(actor, date, address),
        checkInAt: serverTimestamp(),
      });
      return { already: false };
    });
  });

/** Ends a member's day. A day that has ended stays as it is. */
export const checkOut = (
  uid: string,
  photo: File,
  date = todayDateKey(),
): Promise<Result<Checked>> =>
  changeTeam("checkOut", async () => {
    const address = await uploadAttendancePhoto(uid, date, "checkout", photo);
    const day = doc(attendanceRecords, attendanceRecordId(uid, date));
    return runTransaction(db, async (transaction) => {
      const record = await transaction.get(day);
      // Throwing leaves the transaction without a write, so a check-out can't create a day that
      // has no check-in.
      if (!record.exists()) throw new Refused("You haven’t checked in on this day.");
      // "present" marks an ended day; a second check-out would otherwise replace its time and
      // photo.
      if (toAttendance(record).status === "present") return { already: true };
      transaction.update(day, {
        checkOutAt: serverTimestamp(),
        checkOutPhotoURL: address,
        status: "present",
      });
      return { already: false };
    });
  });
