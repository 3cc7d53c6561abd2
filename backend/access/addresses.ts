import { ADDRESS } from "../../src/account/address";
import { type AccessTable, all, own, validFields } from "./rules";

const keepsAddress = all(own("userId"), validFields(ADDRESS));

/** Delivery addresses of customers. Orders store their own copies. */
export const addressesAccess: AccessTable = {
  v4Addresses: {
    read: [own("userId")],
    create: [keepsAddress],
    update: [keepsAddress],
    delete: [own("userId")],
  },
};
