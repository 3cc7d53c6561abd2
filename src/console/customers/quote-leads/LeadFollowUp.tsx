import { type FormEvent, useState } from "react";
import { useBusy } from "../../../lib/hooks";
import type { Sentence } from "../../../lib/sentence";
import { changeLead } from "../../../quotation/change-lead";
import {
  OPEN_LEAD_STATUSES,
  QUOTE_LEAD_STATUS_LABELS,
  QUOTE_LEAD_STATUSES,
  type QuoteLead,
  type QuoteLeadStatus,
} from "../../../quotation/quote-lead";
import { BUTTON_SECONDARY_CLASS, INPUT_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { CleanupCloseButton } from "./CleanupCloseButton";
import { LeadRemoveButton } from "./LeadRemoveButton";

/** What became of the quotation, for whoever may write it down. */
export function LeadFollowUp({ lead }: { lead: QuoteLead }) {
  const { id, status, adminNote, ordered } = lead;
  const { busy, run } = useBusy();
  // Until somebody types, the note is the stored one, also when a colleague changes it.
  const [typed, setTyped] = useState<string | null>(null);
  const [problem, setProblem] = useState<Sentence>("");
  const isRemoved = status === "archived";
  const choices = QUOTE_LEAD_STATUSES.filter((its) => its !== "archived" || isRemoved);

  const save = (change: Parameters<typeof changeLead>[1], onSaved?: () => void) =>
    run(async () => {
      const saved = await changeLead(id, change);
      setProblem(saved.ok ? "" : saved.reason);
      if (saved.ok) onSaved?.();
    });

  function saveNote(event: FormEvent) {
    event.preventDefault();
    if (typed !== null) save({ adminNote: typed.trim() }, () => setTyped(null));
  }

  return (
    <div className="flex flex-wrap items-center gap-2 border-line border-t pt-3">
      <label className="flex items-center gap-2 whitespace-nowrap text-console-muted">
        Status
        <select
          value={status}
          disabled={busy || isRemoved}
          onChange={({ target }) => save({ status: target.value as QuoteLeadStatus })}
          className={INPUT_CLASS}
        >
          {choices.map((its) => (
            <option key={its} value={its}>
              {QUOTE_LEAD_STATUS_LABELS[its]}
            </option>
          ))}
        </select>
      </label>
      {OPEN_LEAD_STATUSES.includes(status) && !ordered && (
        <CleanupCloseButton kind="lead" id={id} />
      )}
      <LeadRemoveButton id={id} removed={isRemoved} />
      <form onSubmit={saveNote} className="flex min-w-0 flex-1 basis-72 gap-2">
        <input
          aria-label="Note"
          placeholder="Note (e.g. called, will order on Friday)"
          maxLength={500}
          value={typed ?? adminNote}
          onChange={({ target }) => setTyped(target.value)}
          className={`${INPUT_CLASS} min-w-0`}
        />
        <BusyButton
          type="submit"
          busy={busy}
          disabled={(typed ?? adminNote) === adminNote}
          look={BUTTON_SECONDARY_CLASS}
        >
          Save note
        </BusyButton>
      </form>
      <Problem text={problem} />
    </div>
  );
}
