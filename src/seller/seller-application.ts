import type { UserProfile } from "../account/profile";
import { flag, record, text, time } from "../lib/record-table";

export const SELLER_PROFILE_TYPES = ["Individual", "Business", "Other"] as const;

export const SELLER_AVAILABILITY_OPTIONS = [
  "Available quantity maintained by the seller",
  "Availability confirmed before each order is accepted",
  "Another process",
] as const;

export const SELLER_ACCURACY_DECLARATION =
  "I confirm that the seller information I entered here is accurate.";

/** What somebody who wants to sell tells about their store. */
export type SellerApplicationForm = {
  storeName: string;
  /** One of `SELLER_PROFILE_TYPES`, or empty. */
  profileType: string;
  contactName: string;
  /** Where they work from. */
  district: string;
  /** The categories they mean to sell in, as one text. */
  categoriesSummary: string;
  productsDescription: string;
  /** One of `SELLER_AVAILABILITY_OPTIONS`, or empty. */
  availability: string;
  deliveryNotes: string;
  additionalInfo: string;
  accuracyDeclared: boolean;
};

export const EMPTY_SELLER_APPLICATION: SellerApplicationForm = {
  storeName: "",
  profileType: "",
  contactName: "",
  district: "",
  categoriesSummary: "",
  productsDescription: "",
  availability: "",
  deliveryNotes: "",
  additionalInfo: "",
  accuracyDeclared: false,
};

/** What to say about a field that is missing, in the order of the form. */
const REQUIRED = {
  storeName: "Enter a store display name.",
  profileType: "Choose a seller profile type.",
  contactName: "Enter a seller or contact name.",
  district: "Enter your operating district or area.",
  categoriesSummary: "Describe the product categories you intend to offer.",
  productsDescription: "Describe the products you intend to offer.",
  availability: "Choose how product availability would be maintained.",
};

export type SellerApplicationProblems = Partial<typeof REQUIRED>;

/** What is missing, by field. The declaration is asked for when the form is sent. */
export const validateSellerApplication = (form: SellerApplicationForm): SellerApplicationProblems =>
  Object.fromEntries(
    Object.entries(REQUIRED).filter(([field]) => !form[field as keyof typeof REQUIRED].trim()),
  );

/** What the profile keeps of an application; what identifies a person is in a record of its own. */
export const SELLER_APPLICATION_SUMMARY = record({
  storeName: text(),
  profileType: text(),
  contactName: text(),
  district: text(),
  categoriesSummary: text(),
  productsDescription: text(),
  availability: text(),
  deliveryNotes: text(),
  additionalInfo: text(),
  accuracyDeclared: flag,
  stockDistrict: text(),
  stockArea: text(),
  hasTradeLicence: flag,
  kycSubmitted: flag,
  submittedAt: time,
});

/** Why the last application was turned down, if it was. */
export function refusalOf(profile: UserProfile | null): string {
  const { sellerApplicationStatus: status, sellerApplicationNote: note } = profile ?? {};
  if (status !== "rejected") return "";
  if (!note) return "Your last application was not approved.";
  const end = /[.!?।]$/.test(note) ? "" : ".";
  return `Your last application was not approved. Zemora says: “${note}”${end}`;
}
