import type { ReactNode } from "react";
import { useIsStaffUser } from "./useIsStaffUser";

/** What only members of the team see. */
export const ForStaff = ({ children }: { children: ReactNode }) => useIsStaffUser() && children;
