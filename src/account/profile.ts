import { flag, oneOf, type ReadBy, record, text, time } from "../lib/record-table";

const words = text(2_000);

/** The fields that users change themselves. */
export const OWN_PROFILE = record({
  fullName: words,
  phone: words,
  whatsapp: words,
  address: words,
  marketingOptIn: flag,
  /** The language that the user last read the site in, for letters. */
  language: oneOf("en", "bn"),
});

export type OwnProfile = ReadBy<typeof OWN_PROFILE>;

/** A user's marketplace profile, `v4Users/{uid}`. */
export const PROFILE = record({
  uid: text(),
  email: text(),
  ...OWN_PROFILE.fields,
  /** Set together with the role, when staff approve a seller application. */
  isSellerApproved: flag,
  role: oneOf("customer", "seller"),
  sellerApplicationStatus: oneOf("none", "pending", "approved", "rejected"),
  sellerApplicationNote: text(),
  /** 0 for sellers approved before this field existed. */
  sellerApprovedAt: time,
  createdAt: time,
  updatedAt: time,
});

export type UserProfile = ReadBy<typeof PROFILE>;
