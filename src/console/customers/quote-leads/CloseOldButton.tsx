/*
 * Closes in one go all requests or quotations without an answer for a given number of days, after
 * a confirmation that says which ones and what customers will notice. The outcome, a count or the
 * reason for failure, appears beside the button.
 */
import { useState } from "react";
import { inEnglish } from "../../../lib/sentence";
import type { QuoteCleanup } from "../../../proxy/operations";
import { runQuoteCleanup } from "../../../proxy/quote-cleanup";
import { BUTTON_RED_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { ConfirmButton } from "../../../widgets/ConfirmButton";

const WHICH: Record<QuoteCleanup["kind"], string> = {
  request: "Quoted requests the customer never answered",
  lead: "New or contacted quotations with no order",
};

/**
 * Shown in the question before anything is closed, because the kinds differ for the customer: one
 * is told, the other isn't.
 */
const WHAT_HAPPENS: Record<QuoteCleanup["kind"], string> = {
  request: "Each customer reads that Zemora has closed the request.",
  lead: "They count as lost. The customers aren't told.",
};

type CloseOldButtonProps = { kind: QuoteCleanup["kind"]; days: number };

/** Closes everything that has had no answer for this many days. */
export function CloseOldButton({ kind, days }: CloseOldButtonProps) {
  const [outcome, setOutcome] = useState("");

  async function close() {
    // Removes the previous outcome first, so an old count isn't taken for the result of the run in
    // progress.
    setOutcome("");
    const answer = await runQuoteCleanup({ kind, action: "closeOld", days });
    if (!answer.ok) return setOutcome(inEnglish(answer.reason));
    // The answer holds the number closed: 3 gives "3 closed.", while 0 is a success too and gets
    // its own sentence.
    setOutcome(answer.data > 0 ? `${answer.data} closed.` : "Nothing that old is open.");
  }

  return (
    <div className="flex flex-wrap items-center gap-x-3 gap-y-1">
      <ConfirmButton
        look={BUTTON_SECONDARY_CLASS}
        confirmLook={BUTTON_RED_CLASS}
        question={`${WHICH[kind]}. ${WHAT_HAPPENS[kind]}`}
        confirmText="Yes, close them all"
        keepText="Keep them open"
        onConfirm={close}
      >
        Close all older than {days} days
      </ConfirmButton>
      <p role="status" className="text-console-muted text-sm empty:-ml-3">
        {outcome}
      </p>
    </div>
  );
}
