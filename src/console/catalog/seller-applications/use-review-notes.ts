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
  /** The saved state when editing began. */
  since: text(),
});

/**
 * Checks and notes about an applicant: the saved ones until staff change them. Unsaved changes
 * survive a reload.
 */
export function useReviewNotes(uid: string, kyc: SellerKyc | null) {
  const saved = { checks: reviewChecks(kyc?.reviewChecks), note: kyc?.reviewNote ?? "" };
  const since = JSON.stringify(saved);
  const { value: typed, set } = useDraftState(`checks ${uid}`, NOTES);
  // Drop unsaved changes if a colleague has saved others meanwhile.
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
