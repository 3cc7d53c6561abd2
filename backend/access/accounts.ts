import {
  type AccessTable,
  all,
  type Change,
  changesOnly,
  keepsTexts,
  master,
  own,
  ownId,
  type Rule,
  staff,
} from "./rules";

const ACCOUNT_FIELDS = [
  "fullName",
  "phone",
  "photoURL",
  "fcmTokens",
  "lastTokenUpdate",
  "updatedAt",
];

const PROFILE_FIELDS = ["fullName", "phone", "whatsapp", "address", "marketingOptIn", "updatedAt"];

const describesPerson = keepsTexts(2_000, "fullName", "phone", "photoURL", "whatsapp", "address");

/** Letters go to this address, and staff find people by it. */
const namesOwnAddress = ({ visitor, after }: Change) =>
  (after.email ?? visitor.email) === visitor.email;

/** A first record holds what the account says, and no right of its own. */
const startsAsPlainAccount = all(
  changesOnly("email", "status", "role", "createdAt", ...ACCOUNT_FIELDS),
  namesOwnAddress,
  ({ after }) => (after.status ?? "active") === "active" && (after.role ?? "user") === "user",
);

const startsAsCustomer = all(
  changesOnly(
    "uid",
    "email",
    "isSellerApproved",
    "role",
    "sellerApplicationStatus",
    "createdAt",
    ...PROFILE_FIELDS,
  ),
  namesOwnAddress,
  ({ uid, after }) =>
    after.uid === uid &&
    after.isSellerApproved === false &&
    after.role === "customer" &&
    after.sellerApplicationStatus === "none",
);

const appliesAsSeller = ({ uid, id, before, after, changed }: Change) =>
  uid === id &&
  before.isSellerApproved !== true &&
  after.sellerApplicationStatus === "pending" &&
  changed.every((field) =>
    ["sellerApplicationStatus", "sellerApplication", "updatedAt"].includes(field),
  );

/** Somebody whose account is closed may still read that it is. */
const ownRecord: Rule = {
  document: ({ uid }, _data, path) => path === `users/${uid}`,
  query: () => false,
};

export const accountsAccess: AccessTable = {
  users: {
    read: [ownRecord, master],
    create: [all(ownId, startsAsPlainAccount, describesPerson)],
    update: [all(ownId, changesOnly(...ACCOUNT_FIELDS), describesPerson), master],
  },

  v4Users: {
    read: [ownId, staff("marketplace")],
    create: [all(ownId, startsAsCustomer, describesPerson)],
    update: [
      all(ownId, changesOnly(...PROFILE_FIELDS), describesPerson),
      appliesAsSeller,
      staff("marketplace", "manage"),
    ],
  },

  v4Notifications: {
    read: [own("userId")],
    create: [staff("marketplace", "manage")],
    update: [
      (change) =>
        change.uid !== null &&
        change.before.userId === change.uid &&
        change.after.read === true &&
        changesOnly("read")(change),
    ],
  },
};
