import { useState } from "react";
import type { Result } from "../../../lib/result";
import { auth } from "../../../platform/handles";
import type { Applicant } from "../../../seller/review-application";
import { type DeskMessage, toMessage } from "../../../staff/kit/DeskNotice";
import { applicantName } from "./applicant-list";

export type ReportOutcome = (
  applicant: Applicant,
  answer: Result<unknown> | null,
  done?: string,
) => void;

type Outcome = { applicant: Applicant; message: DeskMessage };

/** What a colleague has done with an application since it was shown; null when it is as it was. */
function byColleague(shown: Applicant, now: Applicant | undefined): Outcome | null {
  const status = now?.sellerApplicationStatus;
  // Whoever was rejected may have applied again.
  if (!now || status === "pending" || status === shown.sellerApplicationStatus) return null;
  if (!now.reviewedBy || now.reviewedBy === auth.currentUser?.uid) return null;
  return { applicant: now, message: { ok: true, text: `A colleague has ${status} it.` } };
}

/**
 * How the last step went. Who was decided about has left the list by then, so the next application
 * tells of it, with the name of the one before.
 */
export function useReviewOutcome(
  applicants: readonly Applicant[],
  /** The one that staff look at. */
  open: Applicant | undefined,
) {
  const [last, setLast] = useState<Outcome | null>(null);
  const [shown, setShown] = useState(open);
  if (open !== shown) {
    setShown(open);
    const left = shown && shown.uid !== open?.uid ? shown : null;
    const theirs =
      left &&
      byColleague(
        left,
        applicants.find(({ uid }) => uid === left.uid),
      );
    if (theirs) setLast(theirs);
  }
  const report: ReportOutcome = (applicant, answer, done = "") =>
    setLast(answer && { applicant, message: toMessage(answer, done) });

  if (!last || last.applicant.uid === open?.uid) return { report, outcome: last?.message ?? null };
  const { ok, text } = last.message;
  return { report, outcome: { ok, text: `${applicantName(last.applicant)}: ${text}` } };
}
