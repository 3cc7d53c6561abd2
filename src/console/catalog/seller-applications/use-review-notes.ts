import { useState } from "react";
import {
  KYC_REVIEW_CHECKS,
  type KycReviewChecks,
  type SellerKyc,
} from "../../../seller/seller-kyc";

type Notes = { checks: Partial<KycReviewChecks>; note: string };

/** What staff tick off and note about an applicant: what was saved last, until they change it. */
export function useReviewNotes(kyc: SellerKyc | null) {
  const saved: Notes = { checks: kyc?.reviewChecks ?? {}, note: kyc?.reviewNote ?? "" };
  const version = JSON.stringify(saved);
  const [typed, setTyped] = useState({ version, ...saved });
  // A colleague may save meanwhile: two people can't note different things.
  const now = typed.version === version ? typed : { version, ...saved };
  return {
    ...now,
    ticked: KYC_REVIEW_CHECKS.filter(({ key }) => now.checks[key]).length,
    tick: (key: keyof KycReviewChecks, isTicked: boolean) =>
      setTyped({ ...now, checks: { ...now.checks, [key]: isTicked } }),
    setNote: (note: string) => setTyped({ ...now, note }),
  };
}

export type ReviewNotes = ReturnType<typeof useReviewNotes>;
