/*
 * Checks a seller's identity application and turns it into the record that is stored. SELLER_KYC
 * describes the record, and the form's type is derived from it by leaving out what applicants
 * don't type. validateKycForm runs one list of checks per step and returns messages by field,
 * while buildSellerKycRecord cleans the same input. Building doesn't validate, so validation has
 * to come first. Both go through normalizeMobile, so a phone number that passes is also stored in
 * its one form.
 */
import { latinDigits } from "../lib/numbers";
import { digitsOf } from "../lib/phone";
import { flag, orNull, type ReadBy, record, text, time } from "../lib/record-table";
import type { Sentence } from "../lib/sentence";

/** The checks that staff tick before they approve a seller. */
export const KYC_REVIEW_CHECKS = [
  { key: "nid_clear", label: "NID photos are clear — both sides, not edited" },
  { key: "name_match", label: "Name on the NID matches the applicant" },
  { key: "phone_ok", label: "Phone / WhatsApp answered and confirmed" },
  { key: "stock_ok", label: "Stock location looks real (ask for a photo if unsure)" },
  { key: "products_ok", label: "Products are allowed on Zem Shop" },
] as const;

/**
 * `satisfies` demands a flag for each key of KYC_REVIEW_CHECKS, so a check that is added to only
 * one of the two places doesn't compile.
 */
const REVIEW_CHECKS = record({
  nid_clear: flag,
  name_match: flag,
  phone_ok: flag,
  stock_ok: flag,
  products_ok: flag,
} satisfies Record<(typeof KYC_REVIEW_CHECKS)[number]["key"], typeof flag>);

/**
 * A seller's identity details, `v4SellerKyc/{uid}`, readable only by the applicant and staff.
 * Each application replaces the record; the last two fields are written by staff.
 */
export const SELLER_KYC = record({
  uid: text(),
  legalName: text(2_000),
  /** Digits only. */
  nidNumber: text(17),
  /** "01" followed by nine digits, or "+81" and ten digits in Japan. */
  phone: text(20),
  whatsapp: text(20),
  businessDistrict: text(2_000),
  businessArea: text(2_000),
  businessAddress: text(2_000),
  stockSameAsBusiness: flag,
  stockDistrict: text(2_000),
  stockArea: text(2_000),
  stockAddress: text(2_000),
  tradeLicenceNumber: text(2_000),
  /**
   * The storage paths of the documents. Their download URLs are never stored, because they give
   * access to anybody.
   */
  nidFrontPath: text(300),
  nidBackPath: text(300),
  tradeLicencePath: orNull(text(300)),
  submittedAt: time,
  reviewChecks: REVIEW_CHECKS,
  reviewNote: text(5_000),
});

export type SellerKyc = ReadBy<typeof SELLER_KYC>;

/** The fields that applicants fill in. */
export type SellerKycForm = Omit<
  SellerKyc,
  | "uid"
  | "nidFrontPath"
  | "nidBackPath"
  | "tradeLicencePath"
  | "submittedAt"
  | "reviewChecks"
  | "reviewNote"
>;

/**
 * Stock is at the business until the applicant says otherwise, so the three stock fields may stay
 * empty.
 */
export const EMPTY_KYC_FORM: SellerKycForm = {
  legalName: "",
  nidNumber: "",
  phone: "",
  whatsapp: "",
  businessDistrict: "",
  businessArea: "",
  businessAddress: "",
  stockSameAsBusiness: true,
  stockDistrict: "",
  stockArea: "",
  stockAddress: "",
  tradeLicenceNumber: "",
};

/**
 * The selected files, apart from the form because the record holds only their storage paths. Null
 * means that nothing is selected, which is an error only for the two sides of the NID.
 */
export type KycDocumentFiles = {
  nidFront: File | null;
  nidBack: File | null;
  tradeLicence: File | null;
};

/**
 * The 11 digits of a Bangladeshi mobile number, or a Japanese one like "+819012345678", in any format;
 * null for any other text.
 */
export function normalizeMobile(phone: string): string | null {
  const digits = digitsOf(phone);
  // The 81 and the leading 0 are both optional, and the ten captured digits begin with 60, 70, 80
  // or 90. 080 1234 5678 gives 8012345678 and so +818012345678. A Bangladeshi number can't match,
  // as it starts with 1, 01 or 880.
  const inJapan = /^(?:81)?0?([6-9]0\d{8})$/.exec(digits)?.[1];
  if (inJapan) return `+81${inJapan}`;
  // Takes off the country code, then adds the leading 0 if it wasn't typed. +880 1712-345678
  // becomes 01712345678 here, and 1712345678 gets its 0 in the next line.
  const own = digits.replace(/^88/, "");
  const local = /^1\d{9}$/.test(own) ? `0${own}` : own;
  return /^01[3-9]\d{8}$/.test(local) ? local : null;
}

/**
 * Looser than normalizeMobile: numbers of any country are possible and the plus sign stays. Only
 * spaces and hyphens are removed, so letters or brackets remain for the check to refuse.
 */
const cleanWhatsapp = (phone: string): string => latinDigits(phone).replace(/[\s-]/g, "");

/**
 * 8,388,608 bytes. A file of exactly this size is still accepted.
 */
export const KYC_PDF_MAX_BYTES = 8 * 1024 * 1024;

export const isPdf = ({ type }: Blob): boolean => type === "application/pdf";

/** The problem with a selected document, if any. */
export function checkKycDocument(file: File | null, allowsPdf: boolean): Sentence | undefined {
  // A missing file is no problem here, because the NID checks ask for the required ones. The size
  // limit below is for PDFs, so images return before it.
  if (!file || file.type.startsWith("image/")) return undefined;
  if (!allowsPdf) return { en: "Use a photo (JPG / PNG).", bn: "ছবি দিন (JPG / PNG)।" };
  if (!isPdf(file))
    return { en: "Use a photo (JPG / PNG) or a PDF.", bn: "ছবি (JPG / PNG) বা PDF দিন।" };
  return file.size > KYC_PDF_MAX_BYTES
    ? { en: "The PDF must be under 8 MB.", bn: "PDF ৮ MB-র কম হতে হবে।" }
    : undefined;
}

/**
 * While stock is at the business, the business address wins over whatever is still in the stock
 * fields, such as a district typed before the applicant changed the answer.
 */
export function effectiveStockLocation(form: SellerKycForm) {
  const { stockSameAsBusiness: isSame } = form;
  return {
    stockDistrict: (isSame ? form.businessDistrict : form.stockDistrict).trim(),
    stockArea: (isSame ? form.businessArea : form.stockArea).trim(),
    stockAddress: (isSame ? form.businessAddress : form.stockAddress).trim(),
  };
}

/**
 * One rule for one field. `fails` is true when the input is wrong, and `message` is then shown for
 * `field`.
 */
type Check = {
  field: keyof SellerKycForm | keyof KycDocumentFiles;
  fails: (form: SellerKycForm, files: KycDocumentFiles) => boolean;
  message: Sentence;
};

/**
 * Counted after trimming, for both the business and the stock address. "House 7" has 7 characters
 * and is refused.
 */
const SHORTEST_ADDRESS = 8;

const IDENTITY_CHECKS: Check[] = [
  {
    field: "legalName",
    fails: ({ legalName }) => legalName.trim().length < 2,
    message: {
      en: "Enter your full name as it is written on your NID.",
      bn: "NID-তে যেমন আছে, সেভাবে পুরো নাম লিখুন।",
    },
  },
  {
    field: "nidNumber",
    // Only digits are counted, so spaces don't matter: "1234 567 890" has 10.
    fails: ({ nidNumber }) => ![10, 13, 17].includes(digitsOf(nidNumber).length),
    message: {
      en: "Enter your NID number — 10, 13 or 17 digits.",
      bn: "NID নম্বর লিখুন: ১০, ১৩ বা ১৭ সংখ্যার।",
    },
  },
  {
    field: "phone",
    fails: ({ phone }) => normalizeMobile(phone) === null,
    message: {
      en: "Enter a mobile number in Bangladesh, e.g. 01712-345678, or in Japan, e.g. 090-1234-5678.",
      bn: "বাংলাদেশের মোবাইল নম্বর লিখুন, যেমন 01712-345678, অথবা জাপানের, যেমন 090-1234-5678।",
    },
  },
  {
    field: "whatsapp",
    // The whole group is optional, so an empty field passes. Otherwise it takes 8 to 15 digits
    // after an optional plus sign; 1234567 has 7 and fails.
    fails: ({ whatsapp }) => !/^(\+?\d{8,15})?$/.test(cleanWhatsapp(whatsapp)),
    message: {
      en: "Enter a valid WhatsApp number, or leave it empty.",
      bn: "সঠিক WhatsApp নম্বর লিখুন, অথবা খালি রাখুন।",
    },
  },
  {
    field: "nidFront",
    fails: (_form, { nidFront }) => !nidFront,
    message: {
      en: "Add a clear photo of the front of your NID.",
      bn: "NID-র সামনের পাশের পরিষ্কার ছবি দিন।",
    },
  },
  {
    field: "nidBack",
    fails: (_form, { nidBack }) => !nidBack,
    message: {
      en: "Add a clear photo of the back of your NID.",
      bn: "NID-র পেছনের পাশের পরিষ্কার ছবি দিন।",
    },
  },
];

/**
 * Guards the three stock checks. Without it, applicants who keep stock at the business would get
 * errors for fields whose values aren't used.
 */
const keepsStockElsewhere = (form: SellerKycForm) => !form.stockSameAsBusiness;

const ADDRESS_CHECKS: Check[] = [
  {
    field: "businessDistrict",
    fails: ({ businessDistrict }) => !businessDistrict.trim(),
    message: { en: "Choose the district.", bn: "জেলা বেছে নিন।" },
  },
  {
    field: "businessArea",
    fails: ({ businessArea }) => !businessArea.trim(),
    message: { en: "Enter the area / thana.", bn: "এলাকা / থানা লিখুন।" },
  },
  {
    field: "businessAddress",
    fails: ({ businessAddress }) => businessAddress.trim().length < SHORTEST_ADDRESS,
    message: {
      en: "Enter the full address (house, road, area).",
      bn: "পুরো ঠিকানা লিখুন (বাসা, রোড, এলাকা)।",
    },
  },
  {
    field: "stockDistrict",
    fails: (form) => keepsStockElsewhere(form) && !form.stockDistrict.trim(),
    message: { en: "Choose the district where stock is kept.", bn: "পণ্য কোন জেলায় রাখেন, বেছে নিন।" },
  },
  {
    field: "stockArea",
    fails: (form) => keepsStockElsewhere(form) && !form.stockArea.trim(),
    message: {
      en: "Enter the area / thana where stock is kept.",
      bn: "পণ্য কোন এলাকা / থানায় রাখেন, লিখুন।",
    },
  },
  {
    field: "stockAddress",
    fails: (form) =>
      keepsStockElsewhere(form) && form.stockAddress.trim().length < SHORTEST_ADDRESS,
    message: { en: "Enter the full stock address.", bn: "পণ্য রাখার পুরো ঠিকানা লিখুন।" },
  },
];

/**
 * The keys are the steps that validateKycForm accepts.
 */
const CHECKS = { identity: IDENTITY_CHECKS, address: ADDRESS_CHECKS };

/**
 * A field without a problem is absent, so an empty object means that the form is valid.
 */
export type KycProblems = Partial<Record<Check["field"], Sentence>>;

/** The errors by field, of one step or both. */
export function validateKycForm(
  form: SellerKycForm,
  files: KycDocumentFiles,
  step?: keyof typeof CHECKS,
): KycProblems {
  // Without a step both lists run, identity first.
  const checks = step ? CHECKS[step] : Object.values(CHECKS).flat();
  // Entries are keyed by field, so a second check for the same field would replace the message of
  // the first.
  const problems: KycProblems = Object.fromEntries(
    checks.filter(({ fails }) => fails(form, files)).map(({ field, message }) => [field, message]),
  );
  // The trade licence is optional, so only a selected file can be wrong. It belongs to the
  // identity step and is also checked when no step is given. Its message comes from
  // checkKycDocument, which is why it isn't in the lists.
  const licence = step !== "address" && checkKycDocument(files.tradeLicence, true);
  return licence ? { ...problems, tradeLicence: licence } : problems;
}

type StoredPaths = Pick<SellerKyc, "nidFrontPath" | "nidBackPath" | "tradeLicencePath">;

/** The stored record, without its time. */
export function buildSellerKycRecord(uid: string, form: SellerKycForm, paths: StoredPaths) {
  // The fallback is for numbers that normalizeMobile rejects. It isn't reached after successful
  // validation.
  const phone = normalizeMobile(form.phone) ?? digitsOf(form.phone);
  // An empty WhatsApp field is stored as the phone number. The staff's review fields are left out
  // like the time, so this isn't yet a complete SellerKyc.
  return {
    uid,
    legalName: form.legalName.trim(),
    nidNumber: digitsOf(form.nidNumber),
    phone,
    whatsapp: cleanWhatsapp(form.whatsapp) || phone,
    businessDistrict: form.businessDistrict.trim(),
    businessArea: form.businessArea.trim(),
    businessAddress: form.businessAddress.trim(),
    stockSameAsBusiness: form.stockSameAsBusiness,
    ...effectiveStockLocation(form),
    tradeLicenceNumber: form.tradeLicenceNumber.trim(),
    ...paths,
  };
}
