import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { inEnglish } from "../../../lib/sentence";
import type { QuoteCleanup } from "../../../proxy/operations";
import { runQuoteCleanup } from "../../../proxy/quote-cleanup";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";

const WHICH: Record<QuoteCleanup["kind"], string> = {
  request: "Quoted requests the customer never answered",
  lead: "New or contacted quotations with no order",
};

type CloseOldButtonProps = { kind: QuoteCleanup["kind"]; days: number };

/** Closes everything that has had no answer for this many days. */
export function CloseOldButton({ kind, days }: CloseOldButtonProps) {
  const { busy, run } = useBusy();
  const [outcome, setOutcome] = useState("");

  async function close() {
    setOutcome("");
    const answer = await runQuoteCleanup({ kind, action: "closeOld", days });
    if (!answer.ok) return setOutcome(inEnglish(answer.reason));
    setOutcome(answer.data > 0 ? `${answer.data} closed.` : "Nothing that old is open.");
  }

  return (
    <div className="flex flex-wrap items-center gap-x-3 gap-y-1">
      <BusyButton
        busy={busy}
        title={WHICH[kind]}
        onClick={() => run(close)}
        look={BUTTON_SECONDARY_CLASS}
      >
        Close all older than {days} days
      </BusyButton>
      <p role="status" className="text-console-muted text-sm empty:-ml-3">
        {outcome}
      </p>
    </div>
  );
}
