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

/** All that an applicant has answered. */
export type Answers = {
  app: SellerApplicationForm;
  kyc: SellerKycForm;
  files: KycDocumentFiles;
  /** Names of departments, in the order in which they were ticked. */
  categories: string[];
  otherCategory: string;
};

export const NO_ANSWERS: Answers = {
  app: EMPTY_SELLER_APPLICATION,
  kyc: EMPTY_KYC_FORM,
  files: { nidFront: null, nidBack: null, tradeLicence: null },
  categories: [],
  otherCategory: "",
};

export type Problems = Record<string, string>;

/** The application as it is checked and sent. */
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

function problemsWith(answers: Answers, ...fields: (keyof SellerApplicationForm)[]): Problems {
  const problems = Object.entries(validateSellerApplication(applicationOf(answers)));
  return Object.fromEntries(problems.filter(([field]) => fields.some((name) => name === field)));
}

export const APPLICATION_STEPS = [
  {
    key: "store",
    label: "Store",
    heading: "Your store",
    text: "How buyers will see you on Zem Shop.",
    check: (answers: Answers): Problems =>
      problemsWith(answers, "storeName", "profileType", "categoriesSummary"),
  },
  {
    key: "owner",
    label: "Owner & ID",
    heading: "Owner & identity",
    text: "Zemora verifies every seller before they can sell.",
    check: ({ kyc, files }: Answers): Problems => validateKycForm(kyc, files, "identity"),
  },
  {
    key: "address",
    label: "Address & stock",
    heading: "Address & stock location",
    text: "Where your business is and where the ready stock is kept.",
    check: ({ kyc, files }: Answers): Problems => validateKycForm(kyc, files, "address"),
  },
  {
    key: "products",
    label: "Products",
    heading: "Your products",
    text: "Tell us what you sell and how you keep stock.",
    check: (answers: Answers): Problems =>
      problemsWith(answers, "productsDescription", "availability"),
  },
  {
    key: "review",
    label: "Review",
    heading: "Check and submit",
    text: "Make sure everything is right — Zemora checks it against your NID.",
    check: ({ app }: Answers): Problems =>
      app.accuracyDeclared ? {} : { accuracyDeclared: "Tick the declaration to submit." },
  },
] as const;

export type StepKey = (typeof APPLICATION_STEPS)[number]["key"];

export const LAST_STEP = APPLICATION_STEPS.length - 1;

const isFree = (problems: Problems): boolean => Object.keys(problems).length === 0;

/** The first of the steps before `end` that isn't right, with what is wrong there. */
export function firstProblem(
  answers: Answers,
  end: number,
): { step: number; problems: Problems } | null {
  for (const [step, { check }] of APPLICATION_STEPS.slice(0, end).entries()) {
    const problems = check(answers);
    if (!isFree(problems)) return { step, problems };
  }
  return null;
}

/** How much is done, in percent; the review adds nothing. */
export const progressOf = (answers: Answers): number =>
  25 * APPLICATION_STEPS.slice(0, LAST_STEP).filter(({ check }) => isFree(check(answers))).length;
