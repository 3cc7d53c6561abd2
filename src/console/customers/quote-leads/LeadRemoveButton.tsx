/*
 * Sends a remove or restore for one quotation, depending on its present state, and shows the
 * reason if that fails.
 */
import { useState } from "react";
import type { Sentence } from "../../../lib/sentence";
import { runQuoteCleanup } from "../../../proxy/quote-cleanup";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { Problem } from "../../../widgets/FormError";

type LeadRemoveButtonProps = { id: string; removed: boolean; onDone?: () => void };

/** Takes a quotation out of the staff's list, or puts it back. */
export function LeadRemoveButton({ id, removed, onDone }: LeadRemoveButtonProps) {
  const [problem, setProblem] = useState<Sentence>("");

  async function press() {
    // The action comes from the removed prop, not from local state, so the label turns only when
    // the parent passes a new value.
    const action = removed ? "restore" : "remove";
    const answer = await runQuoteCleanup({ kind: "lead", id, action });
    setProblem(answer.ok ? "" : answer.reason);
    // The parent hears of successes only; after a failure the message stays here.
    if (answer.ok) onDone?.();
  }

  return (
    <>
      <ActionButton onClick={press}>{removed ? "Restore" : "Remove"}</ActionButton>
      <Problem text={problem} />
    </>
  );
}
