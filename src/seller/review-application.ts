/*
 * Gives staff live lists of seller applicants, live reads of an applicant's identity record and
 * documents, and the writes that follow from them. Profiles in `v4Users` pass through
 * `readApplicant`, and staff hand part of that result back to the approve and reject functions.
 * Both go through `review`, which gives `decide` the status and submission time that staff saw,
 * along with the fields to change. The review notes are kept apart in `v4SellerKyc` and are saved
 * as an edit, without touching the application's status.
 */
import { collection, doc, query, where } from "firebase/firestore";
import { PROFILE, type UserProfile } from "../account/profile";
import { decide } from "../account/staff-decision";
import type { Edit } from "../lib/record-edit";
import { orNull, record, text } from "../lib/record-table";
import { attempt, type Result, refuse } from "../lib/result";
import { db } from "../platform/handles";
import {
  documentRefOrNull,
  type LiveDocument,
  type LiveList,
  useLiveDocument,
  useLiveQuery,
} from "../platform/live";
import { saveEdit } from "../platform/save-edit";
import { fileAddress } from "../platform/upload-file";
import { useRequest } from "../platform/use-request";
import { SELLER_APPLICATION_SUMMARY } from "./seller-application";
import { SELLER_KYC, type SellerKyc } from "./seller-kyc";

/** Staff functions for seller applications. */

const APPLICANT = record({
  ...PROFILE.fields,
  /** Null for applications from before the form existed. */
  sellerApplication: orNull(SELLER_APPLICATION_SUMMARY),
  /** The staff member who decided. */
  reviewedBy: text(),
});

/** Reads a profile with its application and the application's date. */
export const readApplicant = (document: { id: string; data: () => unknown }) => {
  const profile = APPLICANT(document.data());
  const { sellerApplication, updatedAt, createdAt } = profile;
  // `||` passes over a time of 0 as well as a missing one. An application without a submission
  // time is dated by the profile's last update, and failing that by its creation: with 0, 0 and 5
  // in this order, the date is 5.
  const appliedAt = sellerApplication?.submittedAt || updatedAt || createdAt;
  return { ...profile, uid: document.id, appliedAt };
};

export type Applicant = ReturnType<typeof readApplicant>;

/**
 * Matches profiles with one of the given statuses. At least one status is needed, as Firestore
 * refuses an `in` filter without values. Profiles that lack the field don't match.
 */
const applicantsWith = (...statuses: Applicant["sellerApplicationStatus"][]) =>
  query(collection(db, "v4Users"), where("sellerApplicationStatus", "in", statuses));

/**
 * While `listening` is false, the hook gets `false` in place of a query, and no query is built.
 */
export const useAdminV4PendingSellerApplications = (listening = true): LiveList<Applicant> =>
  useLiveQuery(listening && applicantsWith("pending"), readApplicant, {
    tag: "[v4 seller approval] useAdminV4PendingSellerApplications failed:",
  });

export const useAdminV4SellerApplicants = (): LiveList<Applicant> =>
  useLiveQuery(applicantsWith("pending", "approved", "rejected"), readApplicant, {
    tag: "[v4 seller approval] useAdminV4SellerApplicants failed:",
  });

export const useV4SellerKyc = (uid: string | null | undefined): LiveDocument<SellerKyc> =>
  useLiveDocument(
    documentRefOrNull("v4SellerKyc", uid),
    (document) => SELLER_KYC(document.data()),
    {
      tag: "[v4 seller kyc] read failed:",
    },
  );

/**
 * Turns a failed lookup into a refusal with a message and the error's code, so the promise doesn't
 * reject.
 */
async function readDocumentUrl(path: string): Promise<Result<string>> {
  try {
    return { ok: true, data: await fileAddress(path) };
  } catch (error) {
    const { code } = error as { code?: string };
    console.warn("[v4 seller kyc] useKycDocumentUrl failed:", code);
    return refuse("Could not open this document.", code);
  }
}

/**
 * The temporary URL of an applicant's document. It gives access to anybody, so it must never be
 * stored.
 */
export const useKycDocumentUrl = (path: string | null | undefined): LiveDocument<string> =>
  useRequest(path, readDocumentUrl);

export type KycReview = Pick<SellerKyc, "reviewChecks" | "reviewNote">;

/** The staff's notes in an applicant's record; empty without a record. */
export function kycReviewOf(kyc: unknown): KycReview {
  const { reviewChecks, reviewNote } = SELLER_KYC(kyc);
  return { reviewChecks, reviewNote };
}

/**
 * Saves an edit of the two note fields. `read` cuts the stored record down with `kycReviewOf`,
 * which gives it the same shape as the edit, and `write` passes the changes on under their own
 * field names.
 */
export const saveV4KycReview = (uid: string, edit: Edit<KycReview>): Promise<Result> =>
  attempt(
    () =>
      saveEdit(
        {
          record: doc(db, "v4SellerKyc", uid),
          read: (document) => kycReviewOf(document.data()),
          write: (changes) => changes,
        },
        edit,
      ),
    {
      tag: "[v4 seller kyc] saveV4KycReview failed:",
      fallback: "Could not save the review notes.",
    },
  );

/** The application as staff saw it. It may have been sent again since. */
type SeenApplication = Pick<Applicant, "uid" | "sellerApplicationStatus" | "sellerApplication">;

/**
 * The status that staff saw counts as the waiting one, not a fixed `pending`, because the full
 * list of applicants also holds approved and rejected ones.
 */
const review = (
  { uid, sellerApplicationStatus, sellerApplication }: SeenApplication,
  changes: Partial<UserProfile>,
  saying: { tag: string; fallback: string },
): Promise<Result> =>
  decide(
    {
      name: "application",
      field: "sellerApplicationStatus",
      waiting: sellerApplicationStatus,
      done: { approved: "approved it", rejected: "rejected it" },
    },
    doc(db, "v4Users", uid),
    {
      changes: () => changes,
      // The status alone can't tell two submissions apart, but their times can: seen with 1000 and
      // stored with 2000 means that the application was sent again. If neither side has an
      // application, both values are undefined and count as equal.
      isAsSeen: (stored) =>
        APPLICANT(stored).sellerApplication?.submittedAt === sellerApplication?.submittedAt,
    },
    saying,
  );

/**
 * Sets the flag, the role and the status together, and empties the note so that the words of an
 * earlier rejection don't stay in the profile.
 */
export const approveV4SellerApplication = (seen: SeenApplication): Promise<Result> =>
  review(
    seen,
    {
      isSellerApproved: true,
      role: "seller",
      sellerApplicationStatus: "approved",
      sellerApplicationNote: "",
    },
    {
      tag: "[v4 seller approval] approveV4SellerApplication failed:",
      fallback: "Could not approve this account. Refresh and try again.",
    },
  );

/** `message` is shown to the applicant. */
export const rejectV4SellerApplication = (
  seen: SeenApplication,
  message: string,
): Promise<Result> =>
  review(
    seen,
    { sellerApplicationStatus: "rejected", sellerApplicationNote: message.trim() },
    {
      tag: "[v4 seller approval] rejectV4SellerApplication failed:",
      fallback: "Could not reject this account. Refresh and try again.",
    },
  );
