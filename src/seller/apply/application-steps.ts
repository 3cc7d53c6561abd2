/*
 * Defines the answers of an application and the five steps that collect them. Each step has a
 * check that returns its problems by field name, and both the search for the first invalid step
 * and the progress run those checks afresh, so no record of completed steps can go stale. The
 * store and products steps validate the converted application, the owner and address steps
 * validate the KYC form, and the review looks only at the declaration.
 */
import type { Bilingual, Sentence } from "../../lib/sentence";
import {
  EMPTY_SELLER_APPLICATION,
  type SellerApplicationForm,
  validateSellerApplication,
} from "../seller-application";
import {
  EMPTY_KYC_FORM,
  type KycDocumentFiles,
  type SellerKycForm,
  validateKycForm,
} from "../seller-kyc";

/** All answers of an application. */
export type Answers = {
  /**
   * `contactName` and `categoriesSummary` in here are replaced by `applicationOf`, and `district`
   * gives way to the business district when there is one.
   */
  app: SellerApplicationForm;
  kyc: SellerKycForm;
  files: KycDocumentFiles;
  /** The names of the selected departments, in the sequence of selection. */
  categories: string[];
  /**
   * Kept as typed; `applicationOf` trims it, so " Tea " is sent as "Tea" and blanks alone add
   * nothing to the summary.
   */
  otherCategory: string;
};

/**
 * Shared by identity: saving a draft compares against this very object to see whether anything was
 * typed. It must not be mutated, and an untouched form has to hold it, not a copy.
 */
export const NO_ANSWERS: Answers = {
  app: EMPTY_SELLER_APPLICATION,
  kyc: EMPTY_KYC_FORM,
  files: { nidFront: null, nidBack: null, tradeLicence: null },
  categories: [],
  otherCategory: "",
};

/**
 * An empty object means that there are no problems.
 */
export type Problems = Record<string, Sentence>;

/** Converts the answers to the fields that are validated and sent. */
export const applicationOf = ({
  app,
  kyc,
  categories,
  otherCategory,
}: Answers): SellerApplicationForm => ({
  ...app,
  categoriesSummary: [...categories, otherCategory.trim()].filter(Boolean).join(", "),
  contactName: kyc.legalName.trim(),
  district: kyc.businessDistrict || app.district,
});

/**
 * Validates the whole application but keeps only the named fields, so that the store step isn't
 * blocked by a product description that comes three steps later.
 */
function problemsWith(answers: Answers, ...fields: (keyof SellerApplicationForm)[]): Problems {
  const problems = Object.entries(validateSellerApplication(applicationOf(answers)));
  return Object.fromEntries(problems.filter(([field]) => fields.some((name) => name === field)));
}

export type StepKey = "store" | "owner" | "address" | "products" | "review";

type Step = {
  key: StepKey;
  label: Bilingual;
  heading: Bilingual;
  text: Bilingual;
  check: (answers: Answers) => Problems;
};

/**
 * The position is the step number that drafts store and `firstProblem` returns, so moving a step
 * changes where a saved draft reopens.
 */
export const APPLICATION_STEPS: readonly [Step, ...Step[]] = [
  {
    key: "store",
    label: { en: "Store", bn: "স্টোর" },
    heading: { en: "Your store", bn: "আপনার স্টোর" },
    text: {
      en: "How buyers will see you on Zem Shop.",
      bn: "Zem Shop-এ ক্রেতারা আপনাকে যেভাবে দেখবেন।",
    },
    check: (answers) => problemsWith(answers, "storeName", "profileType", "categoriesSummary"),
  },
  {
    key: "owner",
    label: { en: "Owner & ID", bn: "মালিক ও NID" },
    heading: { en: "Owner & identity", bn: "মালিক ও পরিচয়" },
    text: {
      en: "Zemora verifies every seller before they can sell.",
      bn: "বিক্রি শুরুর আগে Zemora প্রত্যেক বিক্রেতার পরিচয় যাচাই করে।",
    },
    check: ({ kyc, files }) => validateKycForm(kyc, files, "identity"),
  },
  {
    key: "address",
    label: { en: "Address & stock", bn: "ঠিকানা ও স্টক" },
    heading: { en: "Address & stock location", bn: "ঠিকানা ও পণ্য রাখার জায়গা" },
    text: {
      en: "Where your business is and where the ready stock is kept.",
      bn: "আপনার ব্যবসা কোথায় আর রেডি স্টক কোথায় রাখেন।",
    },
    check: ({ kyc, files }) => validateKycForm(kyc, files, "address"),
  },
  {
    key: "products",
    label: { en: "Products", bn: "পণ্য" },
    heading: { en: "Your products", bn: "আপনার পণ্য" },
    text: {
      en: "Tell us what you sell and how you keep stock.",
      bn: "কী বিক্রি করেন আর স্টকের হিসাব কীভাবে রাখেন, জানান।",
    },
    check: (answers) => problemsWith(answers, "productsDescription", "availability"),
  },
  {
    key: "review",
    label: { en: "Review", bn: "দেখে নিন" },
    heading: { en: "Check and submit", bn: "দেখে পাঠিয়ে দিন" },
    text: {
      en: "Make sure everything is right — Zemora checks it against your NID.",
      bn: "সব ঠিক আছে কি না দেখুন। Zemora আপনার NID-র সাথে মিলিয়ে দেখবে।",
    },
    check: ({ app }): Problems =>
      app.accuracyDeclared
        ? {}
        : {
            accuracyDeclared: {
              en: "Tick the declaration to submit.",
              bn: "পাঠাতে ঘরটিতে টিক দিন।",
            },
          },
  },
];

/**
 * Currently 4, which is also the upper limit for a stored step. Four steps come before it, hence
 * the 25 per cent for each in `progressOf`; adding a step means changing that factor.
 */
export const LAST_STEP = APPLICATION_STEPS.length - 1;

const isFree = (problems: Problems): boolean => Object.keys(problems).length === 0;

/** The first invalid step before `end`, with its errors. */
export function firstProblem(
  answers: Answers,
  end: number,
): { step: number; problems: Problems } | null {
  // The slice starts at 0, so its indexes are the real step numbers. `end` itself isn't checked.
  for (const [step, { check }] of APPLICATION_STEPS.slice(0, end).entries()) {
    const problems = check(answers);
    if (!isFree(problems)) return { step, problems };
  }
  return null;
}

/** The percentage of completed steps. The final review doesn't count. */
export const progressOf = (answers: Answers): number =>
  25 * APPLICATION_STEPS.slice(0, LAST_STEP).filter(({ check }) => isFree(check(answers))).length;
