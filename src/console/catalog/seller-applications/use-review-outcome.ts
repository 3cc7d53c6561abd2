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

/** What a colleague has decided since the application was opened; null if nothing has changed. */
function byColleague(shown: Applicant, now: Applicant | undefined): Outcome | null {
  const status = now?.sellerApplicationStatus;
  // A rejected applicant may have applied again.
  if (!now || status === "pending" || status === shown.sellerApplicationStatus) return null;
  if (!now.reviewedBy || now.reviewedBy === auth.currentUser?.uid) return null;
  return { applicant: now, message: { ok: true, text: `A colleague has ${status} it.` } };
}

/**
 * Result of the last step. Its applicant has left the list by then, so it is shown above the next
 * one, with the name.
 */
export function useReviewOutcome(
  applicants: readonly Applicant[],
  /** The applicant on the screen. */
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
