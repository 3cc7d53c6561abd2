import { type Applicant, saveV4KycReview } from "../../../seller/review-application";
import { KYC_REVIEW_CHECKS } from "../../../seller/seller-kyc";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { Checkbox } from "../../../widgets/Checkbox";
import { TextArea } from "../../../widgets/TextArea";
import type { ReviewNotes } from "./use-review-notes";
import type { ReportOutcome } from "./use-review-outcome";

type VerificationChecklistProps = {
  applicant: Applicant;
  notes: ReviewNotes;
  canSave: boolean;
  report: ReportOutcome;
};

/** The team's checks and notes about an applicant. */
export function VerificationChecklist({
  applicant,
  notes: { checks, note, ticked, tick, setNote },
  canSave,
  report,
}: VerificationChecklistProps) {
  const total = KYC_REVIEW_CHECKS.length;
  async function save() {
    report(applicant, null);
    report(applicant, await saveV4KycReview(applicant.uid, checks, note), "Review notes saved.");
  }
  return (
    <section className="grid grid-cols-1 gap-2">
      <h3 className="flex justify-between gap-3 font-bold text-console-heading text-sm">
        Verification checklist
        <span className={`tabular-nums ${ticked === total ? "text-success" : "text-warning"}`}>
          {ticked}/{total} done
        </span>
      </h3>
      <div>
        {KYC_REVIEW_CHECKS.map(({ key, label }) => (
          <Checkbox
            key={key}
            checked={checks[key] ?? false}
            disabled={!canSave}
            onChange={(isTicked) => tick(key, isTicked)}
          >
            {label}
          </Checkbox>
        ))}
      </div>
      <TextArea
        rows={2}
        aria-label="Private note for the Zemora team"
        placeholder="Private note for the Zemora team (e.g. “Called 26 Sep, confirmed warehouse in Mirpur”)"
        maxLength={5_000}
        disabled={!canSave}
        value={note}
        onChange={setNote}
      />
      {canSave && (
        <div>
          <ActionButton onClick={save}>Save checklist & note</ActionButton>
        </div>
      )}
    </section>
  );
}
