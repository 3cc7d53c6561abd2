import {
  type AccessTable,
  type Change,
  changesOnly,
  master,
  own,
  ownId,
  type Rule,
  staff,
} from "./rules";

/** A first record holds what the account says, and no right of its own. */
const startsAsPlainAccount = ({ visitor, uid, id, after }: Change) =>
  uid === id &&
  (after.email ?? visitor.email) === visitor.email &&
  (after.status ?? "active") === "active" &&
  (after.role ?? "user") === "user" &&
  Object.keys(after).every((field) => ACCOUNT_FIELDS.includes(field));

const ACCOUNT_FIELDS = [
  "fullName",
  "email",
  "phone",
  "photoURL",
  "status",
  "role",
  "createdAt",
  "updatedAt",
  "fcmTokens",
  "lastTokenUpdate",
];

const startsAsCustomer = ({ uid, id, after }: Change) =>
  uid === id &&
  after.uid === uid &&
  after.isSellerApproved === false &&
  after.role === "customer" &&
  after.sellerApplicationStatus === "none";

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
    create: [startsAsPlainAccount],
    update: [
      (change) =>
        change.uid === change.id &&
        changesOnly(
          "fullName",
          "phone",
          "photoURL",
          "fcmTokens",
          "lastTokenUpdate",
          "updatedAt",
        )(change),
      master,
    ],
  },

  v4Users: {
    read: [ownId, staff("marketplace")],
    create: [startsAsCustomer],
    update: [
      (change) =>
        change.uid === change.id &&
        changesOnly(
          "fullName",
          "phone",
          "whatsapp",
          "address",
          "marketingOptIn",
          "updatedAt",
        )(change),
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
