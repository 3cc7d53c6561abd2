import { type AccessTable, activeStaff, anyone, byIdOnly, where } from "./rules";

export const picksAccess: AccessTable = {
  // Anyone may open an item by its link, whatever its state; drafts are listed for the team alone.
  dailyItems: { read: [where("active", true), byIdOnly(anyone), activeStaff] },
};
