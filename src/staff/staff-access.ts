import type { User } from "firebase/auth";
import { doc, getDoc } from "firebase/firestore";
import { db } from "../platform/handles";
import { OWNER_EMAILS, OWNER_UID } from "../platform/settings";
import { isOwner, type StaffAccess, staffRoleFor } from "./rules";

/** Tells whether an account belongs to the team. Rejects if that can't be read. */
export async function staffAccessOf(user: User): Promise<StaffAccess> {
  const record = isOwner(user) ? null : await getDoc(doc(db, "adminUsers", user.uid));
  return staffRoleFor(user, OWNER_EMAILS, OWNER_UID, record?.data() ?? null);
}
