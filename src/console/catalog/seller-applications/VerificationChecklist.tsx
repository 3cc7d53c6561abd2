/*
 * Shows the team's checks and private note for an applicant and saves them together. The values
 * live in the form passed in by the parent, which also counts the ticks for the decision, so this
 * component holds no copy of its own. Edits reach the form immediately and are stored only through
 * the save button.
 */
import type { RecordForm } from "../../../base/use-record-form";
import {
  type Applicant,
  type KycReview,
  saveV4KycReview,
} from "../../../seller/review-application";
import { KYC_REVIEW_CHECKS } from "../../../seller/seller-kyc";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { ChangedByColleague } from "../../../staff/kit/ChangedByColleague";
import { Checkbox } from "../../../widgets/Checkbox";
import { TextArea } from "../../../widgets/TextArea";
import type { ReportOutcome } from "./use-review-outcome";

type VerificationChecklistProps = {
  applicant: Applicant;
  /**
   * Owned by the parent, and shared with the count that the approval depends on.
   */
  form: RecordForm<KycReview>;
  /** Number of completed checks. */
  ticked: number;
  /**
   * False makes boxes and note read-only and removes the save button.
   */
  canSave: boolean;
  report: ReportOutcome;
};

/** The team's checks and notes about an applicant. */
export function VerificationChecklist({
  applicant,
  form,
  ticked,
  canSave,
  report,
}: VerificationChecklistProps) {
  const { reviewChecks, reviewNote } = form.typed;
  const total = KYC_REVIEW_CHECKS.length;
  // Clears the previous outcome first, so an old message is not taken for the result of this save.
  // The result is reported with the applicant it belongs to, whichever way it turned out; the text
  // about saved notes is only handed along with it.
  async function save() {
    report(applicant, null);
    const saved = await form.save((edit) => saveV4KycReview(applicant.uid, edit));
    report(applicant, saved, "Review notes saved.");
  }
  // A tick replaces the whole reviewChecks object, so the other checks are copied into the new
  // one; without the copy, ticking one box would lose the rest. The counter turns green only when
  // every check is ticked.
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
            checked={reviewChecks[key]}
            disabled={!canSave}
            onChange={(isTicked) =>
              form.change({ reviewChecks: { ...reviewChecks, [key]: isTicked } })
            }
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
        value={reviewNote}
        onChange={(text) => form.change({ reviewNote: text })}
      />
      <ChangedByColleague form={form} names={{ reviewNote: "Private note" }} />
      {canSave && (
        <div>
          <ActionButton onClick={save}>Save checklist & note</ActionButton>
        </div>
      )}
    </section>
  );
}
