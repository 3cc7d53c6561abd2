/*
 * Offers approval and rejection of one applicant and moves between three modes: idle with the two
 * buttons, a confirmation for approving with open checks, and a form for the rejection message.
 * Both decisions go through decide, which clears the old outcome, waits for the answer and reports
 * it. The page shows that outcome, so nothing about success or failure is kept here.
 */
import { type FormEvent, useState } from "react";
import { useDraftTexts } from "../../../base/use-draft-state";
import { focusElement } from "../../../lib/focus";
import { useBusy } from "../../../lib/hooks";
import type { Result } from "../../../lib/result";
import {
  type Applicant,
  approveV4SellerApplication,
  rejectV4SellerApplication,
} from "../../../seller/review-application";
import { KYC_REVIEW_CHECKS } from "../../../seller/seller-kyc";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_GREEN_CLASS, BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import { TextArea } from "../../../widgets/TextArea";
import type { ReportOutcome } from "./use-review-outcome";

/**
 * The whole text becomes the message, while the button shows only the part before " — ". The first
 * reason is therefore labelled "NID photo is not clear", and those without a dash appear in full.
 * The notice for applicants without papers quotes the last reason, so change the two together.
 */
const SELLER_REJECTION_REASONS = [
  "NID photo is not clear — please re-apply with sharp photos of both sides.",
  "The name on the NID does not match the application.",
  "We could not reach you on the phone number given.",
  "These products cannot be sold on Zem Shop.",
  "Please re-apply with your NID and stock address.",
];

/**
 * Measured after trimming: "  ok  " counts as 2 characters and keeps the reject button disabled.
 */
const SHORTEST_MESSAGE = 5;

type ApplicationDecisionProps = {
  applicant: Applicant;
  /** Number of completed checks. */
  ticked: number;
  /**
   * Called twice for a decision, first with null to clear the old outcome and then with the
   * answer.
   */
  report: ReportOutcome;
};

/** Approves or rejects the applicant. Stays visible below the documents. */
export function ApplicationDecision({ applicant, ticked, report }: ApplicationDecisionProps) {
  // One busy flag serves both decisions, so the reject button is disabled while an approval is
  // running.
  const { busy, run } = useBusy();
  const [mode, setMode] = useState<"idle" | "approve" | "reject">("idle");
  // The draft is stored under the uid, so a message begun for one applicant does not turn up in
  // the form of another.
  const { typed, type, forget } = useDraftTexts(`applicant ${applicant.uid}`, { message: "" });
  const { message } = typed;
  const total = KYC_REVIEW_CHECKS.length;
  // Changes only the mode. The typed message stays in the draft and is there again when the form
  // is reopened.
  const close = () => setMode("idle");

  // The steps run in a fixed order. The old outcome is cleared before the request, so that it is
  // not mistaken for the new answer. The panel returns to idle whether the answer is good or bad,
  // but the draft is dropped only on success, which lets a failed rejection be sent again without
  // retyping. The applicant is passed to report explicitly because another one may be open by the
  // time the answer arrives.
  const decide = (action: () => Promise<Result>, done: string) =>
    run(async () => {
      report(applicant, null);
      const answer = await action();
      setMode("idle");
      if (answer.ok) forget();
      report(applicant, answer, done);
    });
  // Used both by the direct button, when all checks are ticked, and by the confirmation. Open
  // checks therefore ask for a second click but do not prevent an approval.
  const approve = () =>
    decide(() => approveV4SellerApplication(applicant), "Approved — they can now list products.");
  const reject = (event: FormEvent) => {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    decide(
      () => rejectV4SellerApplication(applicant, message),
      "Rejected — the applicant has been told why.",
    );
  };

  // Exactly one of the three blocks is rendered at a time. In the reject form, picking a reason
  // overwrites the message, and editing the text afterwards unmarks the reason, because a reason
  // is marked only while it equals the message exactly.
  return (
    <div
      data-step={mode}
      className="sticky bottom-0 -mx-4 -mb-4 rounded-b-2xl border-line border-t bg-white p-4 md:-mx-5 md:-mb-5 md:px-5"
    >
      {mode === "idle" && (
        <div className="flex flex-wrap gap-2">
          <BusyButton
            busy={busy}
            look={BUTTON_GREEN_CLASS}
            onClick={ticked === total ? approve : () => setMode("approve")}
          >
            Approve seller
          </BusyButton>
          <Button disabled={busy} onClick={() => setMode("reject")}>
            Reject…
          </Button>
        </div>
      )}
      {mode === "approve" && (
        <div
          ref={focusElement}
          role="alertdialog"
          aria-label="Approve without all checks"
          className="flex flex-wrap items-center gap-2 outline-none"
        >
          <p className="min-w-0 flex-1 basis-60">
            Only {ticked} of {total} checks are ticked. Approve anyway?
          </p>
          <BusyButton busy={busy} look={BUTTON_GREEN_CLASS} onClick={approve}>
            Yes, approve
          </BusyButton>
          <Button onClick={close}>Back</Button>
        </div>
      )}
      {mode === "reject" && (
        <form onSubmit={reject} className="grid grid-cols-1 gap-2">
          <p ref={focusElement} className="outline-none">
            Why? The applicant sees this message and can apply again.
          </p>
          <div className="flex flex-wrap gap-1.5">
            {SELLER_REJECTION_REASONS.map((reason) => (
              <button
                key={reason}
                type="button"
                aria-pressed={reason === message}
                onClick={() => type({ message: reason })}
                className={`min-h-9 rounded-full border px-3 text-left text-xs ${reason === message ? "border-console bg-console text-white" : "border-line hover:bg-[#F9FAFB]"}`}
              >
                {reason.split(" — ", 1)}
              </button>
            ))}
          </div>
          <TextArea
            rows={2}
            aria-label="Message to the applicant"
            placeholder="Message to the applicant"
            maxLength={1_000}
            value={message}
            onChange={(message) => type({ message })}
          />
          <div className="flex flex-wrap gap-2">
            <BusyButton
              type="submit"
              busy={busy}
              disabled={message.trim().length < SHORTEST_MESSAGE}
              look={BUTTON_PRIMARY_CLASS}
            >
              Reject application
            </BusyButton>
            <Button onClick={close}>Cancel</Button>
          </div>
        </form>
      )}
    </div>
  );
}
