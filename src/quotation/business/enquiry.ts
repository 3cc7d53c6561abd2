import {
  type FieldReader,
  list,
  oneOf,
  type ReadBy,
  record,
  text,
  texts,
  time,
} from "../../lib/record-table";
import { asRecord, asText } from "../../lib/records";

const STATUSES = ["new", "contacted", "agreed", "not_now"] as const;

export type B2BEnquiryStatus = (typeof STATUSES)[number];

export const B2B_ENQUIRY_STATUSES: Record<B2BEnquiryStatus, string> = {
  new: "New",
  contacted: "Contacted",
  agreed: "Terms agreed",
  not_now: "Not now",
};

/** Reads an empty text as null. */
const filled =
  (longest: number): FieldReader<string | null> =>
  (stored) =>
    text(longest)(stored) || null;

const webAddress: FieldReader<string | null> = (stored) =>
  /^https?:\/\//i.test(asText(stored)) ? filled(500)(stored) : null;

const LONGEST_LABEL = 60;

/** An enquiry from a business, sent on the public page, `consultRequests/{id}`. */
export const CONSULT_REQUEST = record({
  /** "guest" for visitors without an account. */
  customerId: text(128),
  company: text(120),
  name: text(100),
  phone: text(40),
  email: filled(120),
  businessType: filled(LONGEST_LABEL),
  item: text(2_000),
  monthlyValue: filled(LONGEST_LABEL),
  frequency: filled(LONGEST_LABEL),
  city: filled(60),
  services: list(text(LONGEST_LABEL), 8),
  listUrl: webAddress,
  deliveryPreference: filled(LONGEST_LABEL),
  contactBy: filled(LONGEST_LABEL),
  quantity: (): null => null,
  /** The same as `monthlyValue`, under its older name. */
  budgetBDT: filled(LONGEST_LABEL),
  status: oneOf(...STATUSES),
  createdVia: oneOf("b2b_page"),
  createdAt: time,
});

const ENQUIRY = record({
  company: text(),
  name: text(),
  phone: text(),
  email: text(),
  businessType: text(),
  item: text(),
  monthlyValue: text(),
  frequency: text(),
  city: text(),
  services: texts,
  listUrl: text(),
  deliveryPreference: text(),
  contactBy: text(),
  status: oneOf(...STATUSES),
  /** The account made from the enquiry. */
  accountId: text(),
});

/** An enquiry for the staff's desk; missing fields are empty. */
export type BusinessEnquiry = ReadBy<typeof ENQUIRY> & { id: string; createdAtMs: number };

export function toBusinessEnquiry(id: string, stored: unknown): BusinessEnquiry {
  const enquiry = ENQUIRY(stored);
  const { budgetBDT, createdAt } = asRecord(stored);
  return {
    ...enquiry,
    id,
    monthlyValue: enquiry.monthlyValue || asText(budgetBDT),
    createdAtMs: time(createdAt),
  };
}

/** The company, or else the person, who sent the enquiry. */
export const enquirerName = ({
  company,
  name,
}: Pick<BusinessEnquiry, "company" | "name">): string => company || name;
