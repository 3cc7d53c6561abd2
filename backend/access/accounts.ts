/*
 * Decides what browsers may do with accounts, profiles, sellers' bank and identity records, and
 * notifications. Small conditions on the record before and after a write are joined with `all`,
 * and the table at the end offers the results as alternatives. Becoming a seller runs through
 * several collections: a person files identity documents, sets the profile to `pending`, and staff
 * then approve or reject it. The documents are locked from `pending` on, so they must be written
 * before that change or together with it. Bank details open only to approved sellers.
 */
import { ACCOUNT } from "../../src/account/account";
import { NOTIFICATION } from "../../src/account/notification";
import { OWN_PROFILE, type OwnProfile, PROFILE } from "../../src/account/profile";
import { readJapanBank } from "../../src/seller/japan-bank";
import { SELLER_KYC } from "../../src/seller/seller-kyc";
import {
  type AccessTable,
  all,
  approvedSeller,
  changesOnly,
  isCreatedNow,
  isNow,
  isUnchanged,
  keepsField,
  master,
  moves,
  own,
  ownId,
  type RequestedWrite,
  type Rule,
  signed,
  staff,
  validFields,
} from "./rules";

/**
 * Taken from the definition of the profile's own fields, so a field added there can be written
 * here at once. `Object.keys` returns plain strings, hence the cast.
 */
const ownFields = Object.keys(OWN_PROFILE.fields) as (keyof OwnProfile)[];

const OWN_ACCOUNT_FIELDS = [
  "fullName",
  "phone",
  "photoURL",
  "fcmTokens",
  "lastTokenUpdate",
] as const;

/** Letters go to this address, and staff search people by it, so it must be the account's own. */
const namesOwnAddress = ({ visitor, after }: RequestedWrite) =>
  (after.email ?? visitor.email) === visitor.email;

/** A new record copies the account's details and grants no rights. */
const startsAsPlainAccount = all(
  validFields(ACCOUNT, "email", "status", "role", "createdAt", ...OWN_ACCOUNT_FIELDS),
  namesOwnAddress,
  ({ after }) => (after.status ?? "active") === "active" && (after.role ?? "user") === "user",
);

/**
 * Fields that grant rights may appear in a new profile, but only with their lowest values. Unlike
 * in a new account, a missing value is refused too, since `undefined` isn't `customer`.
 */
const startsAsCustomer = all(
  validFields(
    PROFILE,
    "uid",
    "email",
    "isSellerApproved",
    "role",
    "sellerApplicationStatus",
    "createdAt",
    ...ownFields,
  ),
  namesOwnAddress,
  ({ uid, after }) =>
    after.uid === uid &&
    after.isSellerApproved === false &&
    after.role === "customer" &&
    after.sellerApplicationStatus === "none",
);

/**
 * The status can only become `pending` here, so nobody approves themselves. A rejected person may
 * apply again.
 */
const appliesAsSeller = all(
  changesOnly("sellerApplicationStatus", "sellerApplication", "updatedAt"),
  ({ before, after }) =>
    before.isSellerApproved !== true && after.sellerApplicationStatus === "pending",
);

/** An application can't change while staff review its documents. */
const mayApply = ({ uid, read }: RequestedWrite): boolean => {
  // Reads the profile as it was before the write. A person without a profile passes, since a
  // missing status isn't `pending`.
  const profile = read(`v4Users/${uid}`);
  return profile?.isSellerApproved !== true && profile?.sellerApplicationStatus !== "pending";
};

/**
 * The checks and the note belong to staff. This rule also covers updates, so a person who files
 * again after a rejection must send a record without them.
 */
const tellsWhoSells = all(
  ownId,
  mayApply,
  validFields(SELLER_KYC),
  ({ uid, after }) =>
    after.uid === uid && after.reviewChecks === undefined && after.reviewNote === undefined,
);

/** Payouts go to this account, so the record must be exactly what the form stores. */
const namesBank = all(ownId, approvedSeller, ({ after, now }: RequestedWrite) => {
  // The time is compared with the clock. The rest must survive `readJapanBank` unchanged, so a
  // field that it drops or rewrites makes the write fail.
  const { updatedAt, ...account } = after;
  return isNow(updatedAt, now) && isUnchanged(account, readJapanBank(account).value);
});

/**
 * An approval must set the flag and the role in the same write, and a rejection must touch
 * neither. As `approved` isn't among the starting states, this rule can't undo an approval.
 */
const decidesOnSeller = signed(
  all(
    validFields(
      PROFILE,
      "isSellerApproved",
      "role",
      "sellerApplicationStatus",
      "sellerApplicationNote",
    ),
    moves("sellerApplicationStatus", ["pending", "rejected"], ["approved", "rejected"]),
    (change) =>
      change.after.sellerApplicationStatus === "approved"
        ? change.after.isSellerApproved === true && change.after.role === "seller"
        : keepsField("isSellerApproved")(change) && keepsField("role")(change),
  ),
);

/** A person whose account is closed may still read this record, which says so. */
const ownRecord: Rule = {
  // The three members state one condition and must stay in agreement: a single record by its id,
  // never a list. `get` in the text excludes lists just as `query` does.
  document: ({ uid }, _data, path) => path === `users/${uid}`,
  query: () => false,
  text: () => 'request.method == "get" && id == request.auth.uid',
};

/**
 * One entry of a list has to accept the whole write, so two entries can't each cover half of it.
 * No collection here has a `delete` entry.
 */
export const accountsAccess: AccessTable = {
  users: {
    read: [ownRecord, master],
    create: [all(ownId, startsAsPlainAccount)],
    update: [all(ownId, validFields(ACCOUNT, ...OWN_ACCOUNT_FIELDS)), master],
  },

  v4Users: {
    read: [ownId, staff("marketplace")],
    create: [all(ownId, startsAsCustomer)],
    update: [
      all(ownId, validFields(PROFILE, ...ownFields)),
      all(ownId, appliesAsSeller),
      all(staff("marketplace", "manage"), decidesOnSeller),
    ],
  },

  /** Bank details of sellers in Japan. */
  v4SellerBankJp: {
    read: [ownId, staff("marketplace")],
    create: [namesBank],
    update: [namesBank],
  },

  v4SellerKyc: {
    read: [ownId, staff("marketplace")],
    create: [tellsWhoSells],
    update: [
      tellsWhoSells,
      all(staff("marketplace", "manage"), validFields(SELLER_KYC, "reviewChecks", "reviewNote")),
    ],
  },

  /** Only the back end reads and writes the team's notes about customers. */
  v4CustomerStaffNotes: {},

  v4Notifications: {
    read: [own("userId")],
    create: [
      all(
        staff("marketplace", "manage"),
        validFields(NOTIFICATION),
        isCreatedNow,
        ({ after }) => after.read === false,
      ),
    ],
    update: [
      all(own("userId"), validFields(NOTIFICATION, "read"), ({ after }) => after.read === true),
    ],
  },
};
