import { staffNotesAccess } from "./older-settings";
import { type AccessTable, anyone, byIdOnly, master, own } from "./rules";

export const olderRequestsAccess: AccessTable = {
  /** Anyone with the link from a letter may open the request, including guests. */
  shopOrders: { read: [byIdOnly(anyone), own("customerId"), master], update: [master] },
  "shopOrders/*/staffNotes": staffNotesAccess,
};
