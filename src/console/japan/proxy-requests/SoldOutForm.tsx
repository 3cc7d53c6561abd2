import { type FormEvent, useState } from "react";
import { useBusy } from "../../../lib/hooks";
import type { Sentence } from "../../../lib/sentence";
import { markV4ProxyRequestUnavailable } from "../../../proxy/change-request";
import type { ProxyRequest } from "../../../proxy/request";
import { INPUT_CLASS } from "../../../staff/kit/button-classes";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { panelClass } from "../../../staff/kit/panel-class";
import { Field } from "../../../widgets/Field";
import { reportStaffDone, SOLD_OUT, soldOutNote } from "./staff-actions";

type SoldOutFormProps = { request: ProxyRequest; onClose: () => void };

/** Tells the customer that the item is sold out. */
export function SoldOutForm({ request, onClose }: SoldOutFormProps) {
  const { busy, run } = useBusy();
  const [note, setNote] = useState(SOLD_OUT.en);
  const [problem, setProblem] = useState<Sentence>("");

  async function save() {
    const text = note.trim();
    if (!text) return setProblem("Tell the customer why it can’t be bought.");
    const saved = await markV4ProxyRequestUnavailable(request.id, soldOutNote(text), request);
    if (!saved.ok) return setProblem(saved.reason);
    reportStaffDone(request.id);
    onClose();
  }

  function submit(event: FormEvent) {
    event.preventDefault();
    run(save);
  }

  return (
    <form onSubmit={submit} className={panelClass()}>
      <Field label="Note to the customer" error={problem}>
        {(ties) => (
          <input
            {...ties}
            // biome-ignore lint/a11y/noAutofocus: it opens below the button that was pressed.
            autoFocus
            maxLength={300}
            value={note}
            onChange={({ target }) => setNote(target.value)}
            className={INPUT_CLASS}
          />
        )}
      </Field>
      <FormButtons busy={busy} onClose={onClose}>
        Mark sold out
      </FormButtons>
    </form>
  );
}
