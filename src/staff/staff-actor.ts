import type { User } from "firebase/auth";

/** The acting member, in the form that the team's records store. */
export type StaffActor = { uid: string; name: string; shortId: string | null };

export const staffActor = (
  user: Pick<User, "uid" | "displayName" | "email"> | null,
  shortId: string | null,
): StaffActor => ({
  uid: user?.uid ?? "",
  name: user?.displayName || user?.email || "Admin",
  shortId,
});
