import { type AccessTable, all, type Change, changesOnly, own } from "./rules";

const FIELDS = [
  "id",
  "userId",
  "label",
  "recipientName",
  "phone",
  "district",
  "area",
  "street",
  "postalCode",
  "isDefault",
  "createdAt",
  "updatedAt",
];

const MAX_LENGTH = 500;

const isReasonable = ({ after }: Change): boolean =>
  Object.values(after).every((value) => typeof value !== "string" || value.length <= MAX_LENGTH);

const keepsAddress = all(own("userId"), changesOnly(...FIELDS), isReasonable);

/** Where customers have parcels sent. Orders hold a copy of their own. */
export const addressesAccess: AccessTable = {
  v4Addresses: {
    read: [own("userId")],
    create: [keepsAddress],
    update: [keepsAddress],
    delete: [own("userId")],
  },
};
