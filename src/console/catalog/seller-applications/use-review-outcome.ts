import { useState } from "react";
import type { Result } from "../../../lib/result";
import type { Applicant } from "../../../seller/review-application";
import { type DeskMessage, toMessage } from "../../../staff/kit/DeskNotice";
import { applicantName } from "./applicant-list";

export type ReportOutcome = (
  applicant: Applicant,
  answer: Result<unknown> | null,
  done?: string,
) => void;

/**
 * How the last step went. Who was decided about has left the list by then, so the next application
 * tells of it, with the name of the one before.
 */
export function useReviewOutcome() {
  const [last, setLast] = useState<{ applicant: Applicant; message: DeskMessage } | null>(null);
  const report: ReportOutcome = (applicant, answer, done = "") =>
    setLast(answer && { applicant, message: toMessage(answer, done) });
  return {
    report,
    outcomeFor({ uid }: Applicant): DeskMessage | null {
      if (!last || last.applicant.uid === uid) return last?.message ?? null;
      const { ok, text } = last.message;
      return { ok, text: `${applicantName(last.applicant)}: ${text}` };
    },
  };
}
