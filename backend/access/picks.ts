import { type AccessTable, anyone } from "./rules";

export const picksAccess: AccessTable = {
  // Anyone may open an item by its link, whatever its state.
  dailyItems: { read: [anyone] },
};
