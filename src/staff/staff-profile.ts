import { record, text } from "../lib/record-table";

/** Fields of `adminUsers/{uid}` that members may change themselves. */
export const STAFF_PROFILE = record({
  phone: text(40),
  /** "YYYY-MM-DD" or empty. */
  joinDate: text(10),
  position: text(100),
  photoURL: text(2_000),
});

export type StaffProfileFields = ReturnType<typeof STAFF_PROFILE>;

export const staffPhotoFolder = (uid: string): string => `profiles/${uid}/`;
