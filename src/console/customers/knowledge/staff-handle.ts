import type { User } from "firebase/auth";

/** How the knowledge book names who has written something. */
export const staffHandle = (user: Pick<User, "email" | "uid"> | null): string =>
  user?.email?.split("@")[0] || user?.uid || "staff";
