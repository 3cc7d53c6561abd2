import { list, number, oneOf, type ReadBy, record, text } from "../../lib/record-table";
import { normaliseB2BTerms } from "./terms";

const STATUSES = ["negotiating", "active", "paused"] as const;

export type B2BAccountStatus = (typeof STATUSES)[number];

export const B2B_ACCOUNT_STATUSES: Record<B2BAccountStatus, string> = {
  negotiating: "Negotiating",
  active: "Active",
  paused: "Paused",
};

const TERMS_CHANGE = record({ atMs: number(), by: text(), terms: normaliseB2BTerms });

/** The fields that staff can change. */
export const B2B_ACCOUNT_FIELDS = record({
  company: text(),
  contactName: text(),
  phone: text(),
  email: text(),
  businessType: text(),
  city: text(),
  status: oneOf(...STATUSES),
  terms: normaliseB2BTerms,
});

export type B2BAccountFields = ReadBy<typeof B2B_ACCOUNT_FIELDS>;

/** A business customer with agreed prices, `b2bAccounts/{id}`. */
export const B2B_ACCOUNT = record({
  ...B2B_ACCOUNT_FIELDS.fields,
  /** All agreed terms with their dates, newest first. */
  termsHistory: list(TERMS_CHANGE),
  /** The enquiry that the account was made from; may be empty. */
  enquiryId: text(),
  createdAtMs: number(),
  updatedAtMs: number(),
  createdBy: text(),
});

export type B2BAccount = ReadBy<typeof B2B_ACCOUNT> & { id: string };
