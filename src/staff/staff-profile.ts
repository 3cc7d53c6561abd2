import { record, text } from "../lib/record-table";

/** What members say of themselves; these fields of `adminUsers/{uid}` are theirs to change. */
export const STAFF_PROFILE = record({
  phone: text(40),
  /** "YYYY-MM-DD" or empty. */
  joinDate: text(10),
  /** The job's title. */
  position: text(100),
  photoURL: text(2_000),
});

export type StaffProfileFields = ReturnType<typeof STAFF_PROFILE>;

export const staffPhotoFolder = (uid: string): string => `profiles/${uid}/`;
