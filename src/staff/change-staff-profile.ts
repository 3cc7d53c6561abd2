import { doc } from "firebase/firestore";
import type { Edit } from "../lib/record-edit";
import type { Result } from "../lib/result";
import { saveEdit } from "../platform/save-edit";
import { updateNow } from "../platform/write-now";
import { changeTeam } from "./change-team";
import { members, toMember } from "./records";
import { uploadStaffPhoto } from "./staff-photos";
import { type StaffProfileFields, staffPhotoFolder } from "./staff-profile";

/** Saves the changed fields only. Fails for a member without a record. */
export const saveStaffProfile = (uid: string, edit: Edit<StaffProfileFields>): Promise<Result> =>
  changeTeam("saveStaffProfile", () =>
    saveEdit<StaffProfileFields>(
      { record: doc(members, uid), read: toMember, write: (changes) => changes },
      edit,
    ),
  );

/** Uploads a new photo and uses it from now on. */
export const changeStaffPhoto = (uid: string, photo: File): Promise<Result> =>
  changeTeam("changeStaffPhoto", async () => {
    const path = `${staffPhotoFolder(uid)}admin-avatar-${Date.now()}.jpg`;
    const photoURL = await uploadStaffPhoto(path, photo, 512, 0.85);
    await updateNow(doc(members, uid), { photoURL });
  });
