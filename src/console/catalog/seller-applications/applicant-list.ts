/*
 * Holds the rules for the applicant queue without any rendering: who counts as late or lacking
 * papers, and who is listed in what order. Counting and filtering use the same lacksPapers test,
 * so the number on that tile agrees with the list it opens as long as no search is active.
 */
import { DAY_MS } from "../../../lib/time";
import type { Applicant } from "../../../seller/review-application";
import { queueSearch } from "../../../staff/kit/queue-search";

const LATE_MS = 3 * DAY_MS;

/**
 * The type below is derived from this array, so a new status is added here once.
 */
export const APPLICATION_STATUSES = ["pending", "rejected", "approved"] as const;

export type ApplicationStatus = (typeof APPLICATION_STATUSES)[number];

export type ApplicationSort = "old" | "new";

const isPending = ({ sellerApplicationStatus }: Applicant): boolean =>
  sellerApplicationStatus === "pending";

/**
 * Limited to pending applicants, so decided ones never count, whatever they handed in. A missing
 * application counts as lacking papers.
 */
const lacksPapers = (applicant: Applicant): boolean =>
  isPending(applicant) && !applicant.sellerApplication?.kycSubmitted;

/**
 * The groups overlap: a pending applicant who has waited long and has no papers is counted under
 * pending, late and noPapers. The limit is inclusive, so an applicant is late from exactly three
 * days on.
 */
export function countApplicants(applicants: readonly Applicant[], now: number) {
  const count = (isCounted: (applicant: Applicant) => boolean) =>
    applicants.filter(isCounted).length;
  const having = (status: ApplicationStatus) =>
    count(({ sellerApplicationStatus }) => sellerApplicationStatus === status);
  return {
    pending: having("pending"),
    rejected: having("rejected"),
    approved: having("approved"),
    late: count((applicant) => isPending(applicant) && now - applicant.appliedAt >= LATE_MS),
    noPapers: count(lacksPapers),
  };
}

/**
 * The phone number is given both as text and as a number.
 */
const search = queueSearch<Applicant>(({ fullName, email, phone, sellerApplication }) => ({
  texts: [
    fullName,
    email,
    phone,
    sellerApplication?.storeName ?? "",
    sellerApplication?.district ?? "",
  ],
  numbers: [phone],
}));

type ApplicantView = {
  status: ApplicationStatus;
  sort: ApplicationSort;
  onlyNoPapers: boolean;
  search: string;
};

/**
 * All conditions must hold together. filter returns a new array, so sorting in place leaves the
 * caller's rows untouched. For times 100 and 200 the difference is -100: "old" keeps the sign and
 * puts 100 first, "new" turns it round and puts 200 first.
 */
export function findApplicants(applicants: readonly Applicant[], view: ApplicantView): Applicant[] {
  const isFound = search.matcher(view.search);
  return applicants
    .filter(
      (applicant) =>
        applicant.sellerApplicationStatus === view.status &&
        (!view.onlyNoPapers || lacksPapers(applicant)) &&
        isFound(applicant),
    )
    .sort((a, b) => (view.sort === "old" ? 1 : -1) * (a.appliedAt - b.appliedAt));
}

/** Store name, or the applicant's own name. */
export const applicantName = ({ sellerApplication, fullName }: Applicant): string =>
  sellerApplication?.storeName || fullName || "Unnamed";
