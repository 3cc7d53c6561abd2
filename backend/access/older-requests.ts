import { staffNotesAccess } from "./older-settings";
import { type AccessTable, anyone, byIdOnly, master, own } from "./rules";

export const olderRequestsAccess: AccessTable = {
  /** The link in a letter is the key to a request, also for guests. */
  shopOrders: { read: [byIdOnly(anyone), own("customerId"), master], update: [master] },
  "shopOrders/*/staffNotes": staffNotesAccess,
};
