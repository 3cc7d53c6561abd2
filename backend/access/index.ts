import { accountsAccess } from "./accounts";
import { type AccessTable, anyone } from "./rules";
import { staffAccess } from "./staff";

/** Who may read and write what from a browser. What isn't listed is closed. */
export const accessTable: AccessTable = {
  ...accountsAccess,
  ...staffAccess,
  "config/masterPricing": { read: [anyone] },
  "config/fxRate": { read: [anyone] },
};
