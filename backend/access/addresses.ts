import { ADDRESS } from "../../src/account/address";
import { type AccessTable, all, fits, own } from "./rules";

const keepsAddress = all(own("userId"), fits(ADDRESS));

/** Delivery addresses of customers. Orders store their own copies. */
export const addressesAccess: AccessTable = {
  v4Addresses: {
    read: [own("userId")],
    create: [keepsAddress],
    update: [keepsAddress],
    delete: [own("userId")],
  },
};
