import { flag, oneOf, type ReadBy, record, text, time } from "../lib/record-table";

const words = text(2_000);

/** A person's marketplace profile, `v4Users/{uid}`. */
export const PROFILE = record({
  uid: text(),
  email: text(),
  fullName: words,
  phone: words,
  whatsapp: words,
  address: words,
  marketingOptIn: flag,
  /** Set by staff, with the role, when they approve the seller application. */
  isSellerApproved: flag,
  role: oneOf("customer", "seller"),
  sellerApplicationStatus: oneOf("none", "pending", "approved", "rejected"),
  sellerApplicationNote: text(),
  /** 0 for those who have sold here since before it was kept. */
  sellerApprovedAt: time,
  createdAt: time,
  updatedAt: time,
});

export type UserProfile = ReadBy<typeof PROFILE>;

/** The fields that people change themselves. */
export const OWN_PROFILE_FIELDS = [
  "fullName",
  "phone",
  "whatsapp",
  "address",
  "marketingOptIn",
] as const;

export type ProfileChanges = Partial<Pick<UserProfile, (typeof OWN_PROFILE_FIELDS)[number]>>;
