/*
 * Starts as a plain button and turns into a small form that asks why the request or quotation is
 * closed. Submitting sends the reason through runQuoteCleanup; a failure leaves the form open with
 * its message, and a success empties the draft, folds the form and tells the parent.
 */
import { type FormEvent, useState } from "react";
import { useDraftText } from "../../../base/use-draft-state";
import { useBusy } from "../../../lib/hooks";
import type { Sentence } from "../../../lib/sentence";
import type { QuoteCleanup } from "../../../proxy/operations";
import { runQuoteCleanup } from "../../../proxy/quote-cleanup";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { TextField } from "../../../widgets/TextField";

type CleanupCloseButtonProps = {
  kind: QuoteCleanup["kind"];
  id: string;
  /**
   * Runs only after a successful close, not on cancel or failure.
   */
  onDone?: () => void;
  label?: string;
};

/** Closes a request or quotation that won't become an order. Asks for the reason. */
export function CleanupCloseButton({
  kind,
  id,
  onDone,
  label = "Not buying — close",
}: CleanupCloseButtonProps) {
  const { busy, run } = useBusy();
  const [isOpen, setIsOpen] = useState(false);
  // The id is part of the draft's key, so reasons typed for different records stay apart.
  const [reason, setReason] = useDraftText(`why close ${id}`);
  const [problem, setProblem] = useState<Sentence>("");

  if (!isOpen) {
    return (
      <button type="button" onClick={() => setIsOpen(true)} className={BUTTON_SECONDARY_CLASS}>
        {label}
      </button>
    );
  }

  // Folds the form and drops the message but keeps the typed reason, so it is there again after
  // Cancel.
  function leave() {
    setIsOpen(false);
    setProblem("");
  }

  async function close() {
    // A reason of spaces alone becomes "", and spreading "" adds no key, so the request then
    // carries no reason at all.
    const why = reason.trim();
    const closed = await runQuoteCleanup({
      kind,
      id,
      action: "close",
      ...(why && { reason: why }),
    });
    if (!closed.ok) return setProblem(closed.reason);
    // Cleared only once the close has succeeded, so a failed attempt can be sent again without
    // retyping.
    setReason("");
    leave();
    onDone?.();
  }

  function submit(event: FormEvent) {
    // Keeps the browser from submitting the form itself, which would reload the page.
    event.preventDefault();
    run(close);
  }

  return (
    <form onSubmit={submit} className="flex w-full flex-wrap items-center gap-2">
      <TextField
        autoFocus
        aria-label="Reason"
        placeholder={
          kind === "request" ? "Why? The customer reads it" : "Why? (No reply from the customer)"
        }
        maxLength={200}
        value={reason}
        onChange={setReason}
        className="min-w-0 flex-1 basis-56"
      />
      <BusyButton type="submit" busy={busy} look={BUTTON_PRIMARY_CLASS}>
        Close it
      </BusyButton>
      <button type="button" onClick={leave} className={BUTTON_SECONDARY_CLASS}>
        Cancel
      </button>
      <Problem text={problem} />
    </form>
  );
}
