import { useDraftState } from "../../../base/use-draft-state";
import { record, text } from "../../../lib/record-table";
import {
  KYC_REVIEW_CHECKS,
  type KycReviewChecks,
  SELLER_KYC,
  type SellerKyc,
} from "../../../seller/seller-kyc";

const { reviewChecks, reviewNote } = SELLER_KYC.fields;

const NOTES = record({
  checks: reviewChecks,
  note: reviewNote,
  /** What was saved when staff began to type. */
  since: text(),
});

/**
 * What staff tick off and note about an applicant, whom they may be calling meanwhile: what was saved
 * last, until they change it.
 */
export function useReviewNotes(uid: string, kyc: SellerKyc | null) {
  const saved = { checks: reviewChecks(kyc?.reviewChecks), note: kyc?.reviewNote ?? "" };
  const since = JSON.stringify(saved);
  const { value: typed, set } = useDraftState(`checks ${uid}`, NOTES);
  // A colleague may save meanwhile: two people can't note different things.
  const now = typed.since === since ? typed : { ...saved, since };
  return {
    ...now,
    ticked: KYC_REVIEW_CHECKS.filter(({ key }) => now.checks[key]).length,
    tick: (key: keyof KycReviewChecks, isTicked: boolean) =>
      set(() => ({ ...now, checks: { ...now.checks, [key]: isTicked } })),
    setNote: (note: string) => set(() => ({ ...now, note })),
  };
}

export type ReviewNotes = ReturnType<typeof useReviewNotes>;
