import { doc } from "firebase/firestore";
import type { Result } from "../lib/result";
import { updateNow } from "../platform/write-now";
import { changeTeam } from "./change-team";
import { members } from "./records";
import { uploadStaffPhoto } from "./staff-photos";
import { type StaffProfileFields, staffPhotoFolder } from "./staff-profile";

/** Changes these fields of a member's own record; it fails without a record. */
export const saveStaffProfile = (
  uid: string,
  fields: Partial<StaffProfileFields>,
): Promise<Result> =>
  changeTeam("saveStaffProfile", async () => {
    if (Object.keys(fields).length > 0) await updateNow(doc(members, uid), fields);
  });

/** Keeps a new photo of the member, and shows it from now on. */
export const changeStaffPhoto = (uid: string, photo: File): Promise<Result> =>
  changeTeam("changeStaffPhoto", async () => {
    const path = `${staffPhotoFolder(uid)}admin-avatar-${Date.now()}.jpg`;
    const photoURL = await uploadStaffPhoto(path, photo, 512, 0.85);
    await updateNow(doc(members, uid), { photoURL });
  });
