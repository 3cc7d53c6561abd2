import { type AccessTable, activeStaff, anyone, byIdOnly, staff, where } from "./rules";

const editors = staff("products", "manage");

export const picksAccess: AccessTable = {
  dailyItems: {
    // Anyone may open an item by its link, whatever its state; drafts are listed for the team alone.
    read: [where("active", true), byIdOnly(anyone), activeStaff],
    create: [editors],
    update: [editors],
    delete: [editors],
  },
};
