import type { UserProfile } from "../account/profile";
import { flag, record, text, time } from "../lib/record-table";
import type { Sentence } from "../lib/sentence";

export const SELLER_PROFILE_TYPES = ["Individual", "Business", "Other"] as const;

export const SELLER_AVAILABILITY_OPTIONS = [
  "Available quantity maintained by the seller",
  "Availability confirmed before each order is accepted",
  "Another process",
] as const;

/** The latest time for the decision on an application. */
export const SELLER_REVIEW_WORKING_DAYS = 2;

export const SELLER_ACCURACY_DECLARATION =
  "I confirm that the seller information I entered here is accurate.";

/** The form about a new seller's store. */
export type SellerApplicationForm = {
  storeName: string;
  /** One of `SELLER_PROFILE_TYPES`, or empty. */
  profileType: string;
  contactName: string;
  /** The district in which the seller works. */
  district: string;
  /** The categories that the seller plans to sell in, as one text. */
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

/** The messages for missing fields, in the form's sequence. */
const REQUIRED = {
  storeName: { en: "Enter a store display name.", bn: "স্টোরের নাম লিখুন।" },
  profileType: { en: "Choose a seller profile type.", bn: "কে বিক্রি করবেন, বেছে নিন।" },
  contactName: { en: "Enter a seller or contact name.", bn: "বিক্রেতার নাম লিখুন।" },
  district: { en: "Enter your operating district or area.", bn: "আপনার জেলা বা এলাকা লিখুন।" },
  categoriesSummary: {
    en: "Describe the product categories you intend to offer.",
    bn: "কোন ধরনের পণ্য বিক্রি করবেন, বেছে নিন।",
  },
  productsDescription: {
    en: "Describe the products you intend to offer.",
    bn: "কী কী পণ্য বিক্রি করবেন, লিখুন।",
  },
  availability: {
    en: "Choose how product availability would be maintained.",
    bn: "স্টকের হিসাব কীভাবে রাখবেন, বেছে নিন।",
  },
};

export type SellerApplicationProblems = Partial<typeof REQUIRED>;

/** The missing fields. The declaration is only checked when the form is sent. */
export const validateSellerApplication = (form: SellerApplicationForm): SellerApplicationProblems =>
  Object.fromEntries(
    Object.entries(REQUIRED).filter(([field]) => !form[field as keyof typeof REQUIRED].trim()),
  );

/**
 * The part of an application stored in the profile. Identity details are stored in a separate
 * record.
 */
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

/** Why the last application was rejected; empty when it wasn't. */
export function applicationRejection(profile: UserProfile | null): Sentence {
  const { sellerApplicationStatus: status, sellerApplicationNote: note } = profile ?? {};
  if (status !== "rejected") return "";
  if (!note) {
    return { en: "Your last application was not approved.", bn: "আপনার আগের আবেদন অনুমোদন হয়নি।" };
  }
  const isClosed = /[.!?।]$/.test(note);
  return {
    en: `Your last application was not approved. Zemora says: “${note}”${isClosed ? "" : "."}`,
    bn: `আপনার আগের আবেদন অনুমোদন হয়নি। Zemora জানিয়েছে: “${note}”${isClosed ? "" : "।"}`,
  };
}
