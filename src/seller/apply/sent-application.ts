import type { UserProfile } from "../../account/profile";
import { SHOP_DEPARTMENTS } from "../../base/departments";
import { documentRefOrNull, useLiveDocument } from "../../platform/live";
import { readApplicant, useV4SellerKyc } from "../review-application";
import type { SELLER_APPLICATION_SUMMARY } from "../seller-application";
import type { SellerKyc } from "../seller-kyc";
import { type Answers, NO_ANSWERS } from "./application-steps";

/**
 * Splits a summary into known departments and other text. Department names can contain commas, so
 * splitting at commas isn't enough.
 */
export function categoriesIn(summary: string): Pick<Answers, "categories" | "otherCategory"> {
  let rest = `, ${summary}, `;
  const categories = SHOP_DEPARTMENTS.map(({ name }) => name).filter((name) => {
    const isNamed = rest.includes(`, ${name}, `);
    if (isNamed) rest = rest.replace(`, ${name}, `, ", ");
    return isNamed;
  });
  return { categories, otherCategory: rest.slice(2, -2) };
}

/** The answers to correct. Photos and the declaration have to be given again. */
export function answersOf(
  application: ReturnType<typeof SELLER_APPLICATION_SUMMARY> | null,
  kyc: SellerKyc | null,
): Answers {
  const { app, kyc: noKyc, files } = NO_ANSWERS;
  const taken = <Form extends object>(empty: Form, sent: object | null): Form => {
    const known = Object.entries(sent ?? {}).filter(([field]) => field in empty);
    return { ...empty, ...Object.fromEntries(known) };
  };
  return {
    app: { ...taken(app, application), accuracyDeclared: false },
    kyc: taken(noKyc, kyc),
    files,
    ...categoriesIn(application?.categoriesSummary ?? ""),
  };
}

/** The answers of a rejected application; null when there is none. */
export function useRefusedAnswers(uid: string | undefined, profile: UserProfile | null) {
  const asked = profile?.sellerApplicationStatus === "rejected" && uid;
  const applicant = useLiveDocument(documentRefOrNull("v4Users", asked), readApplicant, {
    tag: "[v4 seller application] the last one could not be read:",
  });
  const kyc = useV4SellerKyc(asked || null);
  return {
    loading: Boolean(asked) && (applicant.loading || kyc.loading),
    answers: applicant.value && answersOf(applicant.value.sellerApplication, kyc.value),
  };
}
