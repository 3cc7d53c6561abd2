/*
 * Lets staff set a quotation's status, close it with a reason, remove or restore it, and keep a
 * note. Status and note both go through changeLead by way of one save helper, so they share a busy
 * flag and a place for problems. Closing and removing go through runQuoteCleanup in their own
 * buttons, which keep their own messages.
 */
import { type FormEvent, useState } from "react";
import { useRecordForm } from "../../../base/use-record-form";
import { useBusy } from "../../../lib/hooks";
import type { Result } from "../../../lib/result";
import type { Sentence } from "../../../lib/sentence";
import { runQuoteCleanup } from "../../../proxy/quote-cleanup";
import { changeLead } from "../../../quotation/change-lead";
import {
  OPEN_LEAD_STATUSES,
  QUOTE_LEAD_STATUS_LABELS,
  QUOTE_LEAD_STATUSES,
  type QuoteLead,
} from "../../../quotation/quote-lead";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { ChangedByColleague } from "../../../staff/kit/ChangedByColleague";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import { CleanupCloseButton } from "./CleanupCloseButton";

/** Records what became of the quotation. */
export function LeadFollowUp({ lead }: { lead: QuoteLead }) {
  const { id, status, adminNote, ordered } = lead;
  const { busy, run } = useBusy();
  // The note is edited as a record form keyed by the quotation's id; the same object drives the
  // field, the save button and the notice about a colleague's change.
  const note = useRecordForm({ adminNote }, `lead ${id}`);
  const [problem, setProblem] = useState<Sentence>("");
  const isRemoved = status === "archived";
  // "Archived" can't be picked as a status, since removing has its own button. It joins the
  // options only when the quotation is already removed, so the disabled select can still show its
  // current value.
  const choices = QUOTE_LEAD_STATUSES.filter((its) => its !== "archived" || isRemoved);

  // Takes the work as a function so that it starts inside run, which is what marks the controls
  // busy. A success also wipes the message of an earlier failure.
  const save = (work: () => Promise<Result>) =>
    run(async () => {
      const saved = await work();
      setProblem(saved.ok ? "" : saved.reason);
    });

  function saveNote(event: FormEvent) {
    event.preventDefault();
    // The form supplies the edit and changeLead sends it, so the note reports its result through
    // save just as the status does.
    save(() => note.save((edit) => changeLead(id, edit)));
  }

  return (
    <div className="flex flex-wrap items-center gap-2 border-line border-t pt-3">
      <Select
        label="Status"
        isInline
        value={status}
        disabled={busy || isRemoved}
        onChange={(chosen) => {
          const now = { status: chosen };
          // Sends the status this card was showing along with the chosen one, in the same
          // was-and-now shape.
          save(() => changeLead(id, { was: { status }, now }));
        }}
        options={choices.map((its) => [its, QUOTE_LEAD_STATUS_LABELS[its]] as const)}
      />
      {OPEN_LEAD_STATUSES.includes(status) && !ordered && (
        <CleanupCloseButton kind="lead" id={id} />
      )}
      <LeadRemoveButton id={id} removed={isRemoved} />
      <form onSubmit={saveNote} className="flex min-w-0 flex-1 basis-72 gap-2">
        <TextField
          aria-label="Note"
          placeholder="Note (e.g. called, will order on Friday)"
          maxLength={500}
          value={note.typed.adminNote}
          onChange={(adminNote) => note.change({ adminNote })}
          className="min-w-0 grow"
        />
        <BusyButton
          type="submit"
          busy={busy}
          disabled={!note.isChanged}
          look={BUTTON_SECONDARY_CLASS}
        >
          Save note
        </BusyButton>
      </form>
      <ChangedByColleague form={note} names={{ adminNote: "Note" }} />
      <Problem text={problem} />
    </div>
  );
}

/** Hides a quotation from the staff's list, or restores it. */
function LeadRemoveButton({ id, removed }: { id: string; removed: boolean }) {
  // Kept apart from the problem of the status and note, so a failed removal shows next to its own
  // button.
  const [problem, setProblem] = useState<Sentence>("");

  async function press() {
    const action = removed ? "restore" : "remove";
    const answer = await runQuoteCleanup({ kind: "lead", id, action });
    setProblem(answer.ok ? "" : answer.reason);
  }

  return (
    <>
      <ActionButton onClick={press}>{removed ? "Restore" : "Remove"}</ActionButton>
      <Problem text={problem} />
    </>
  );
}
