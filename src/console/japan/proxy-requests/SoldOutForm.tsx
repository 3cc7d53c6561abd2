/*
 * Asks for a note and marks one request as unavailable with it. A refusal appears at the field and
 * keeps the form open; success reports the request as done and closes the form.
 */
import { type FormEvent, useState } from "react";
import { useBusy } from "../../../lib/hooks";
import type { Sentence } from "../../../lib/sentence";
import { markV4ProxyRequestUnavailable } from "../../../proxy/change-request";
import type { ProxyRequest } from "../../../proxy/request";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { panelClass } from "../../../staff/kit/panel-class";
import { TextField } from "../../../widgets/TextField";
import { reportStaffDone, SOLD_OUT, soldOutNote } from "./staff-actions";

type SoldOutFormProps = { request: ProxyRequest; onClose: () => void };

/** Tells the customer that the item is sold out. */
export function SoldOutForm({ request, onClose }: SoldOutFormProps) {
  const { busy, run } = useBusy();
  // Starts with the standard text, so staff can submit at once or reword it.
  const [note, setNote] = useState(SOLD_OUT.en);
  const [problem, setProblem] = useState<Sentence>("");

  async function save() {
    const text = note.trim();
    // A note of spaces is refused as well, since it is trimmed first.
    if (!text) return setProblem("Tell the customer why it can’t be bought.");
    const saved = await markV4ProxyRequestUnavailable(request.id, soldOutNote(text), request);
    // Returns before the report and the closing, so the note stays there for another try.
    if (!saved.ok) return setProblem(saved.reason);
    reportStaffDone(request.id);
    onClose();
  }

  function submit(event: FormEvent) {
    event.preventDefault();
    // Going through `run` ties the save to `busy`, which the form's buttons receive.
    run(save);
  }

  return (
    <form onSubmit={submit} className={panelClass()}>
      <TextField
        label="Note to the customer"
        error={problem}
        autoFocus
        maxLength={300}
        value={note}
        onChange={setNote}
      />
      <FormButtons busy={busy} onClose={onClose}>
        Mark sold out
      </FormButtons>
    </form>
  );
}
