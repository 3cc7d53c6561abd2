import { ADDRESS } from "../../src/account/address";
import { type AccessTable, all, fits, own } from "./rules";

const keepsAddress = all(own("userId"), fits(ADDRESS));

/** Where customers have parcels sent. Orders hold a copy of their own. */
export const addressesAccess: AccessTable = {
  v4Addresses: {
    read: [own("userId")],
    create: [keepsAddress],
    update: [keepsAddress],
    delete: [own("userId")],
  },
};
