/*
 * Lists the first few notes about a customer and takes a new one. The text being typed is held as
 * a draft under the customer's key. Saving sends it through adminCustomerUpdate, then empties the
 * draft and calls onSaved; a refusal goes to `report`. The list is drawn from the `notes` prop
 * alone, so a new note appears once the parent passes a fresh list.
 */
import { useDraftText } from "../../../../base/use-draft-state";
import { formatDateTime } from "../../../../lib/time-text";
import type { Customer360 } from "../../../../staff/customer-record";
import { adminCustomerUpdate } from "../../../../staff/customer-tools";
import { type Report, toMessage } from "../../../../staff/kit/DeskNotice";
import { OneLineForm } from "./OneLineForm";
import { PanelSection } from "./PanelSection";

/**
 * Counted from the start of `notes`, so the order of that list decides which ones are seen.
 */
const MOST_NOTES = 5;

type TeamNotesProps = {
  customerKey: string;
  notes: Customer360["notes"];
  onSaved: () => void;
  report: Report;
};

/** The team's notes about the customer. */
export function TeamNotes({ customerKey, notes, onSaved, report }: TeamNotesProps) {
  const [typed, setTyped] = useDraftText(`team note ${customerKey}`, "");

  async function save() {
    // Removes the message of an earlier attempt before the new one starts.
    report(null);
    const saved = await adminCustomerUpdate(customerKey, { note: typed.trim() });
    // Returns before the draft is emptied, so the text stays in the field for another try.
    if (!saved.ok) return report(toMessage(saved, ""));
    setTyped("");
    onSaved();
  }

  return (
    <PanelSection title="Team notes (private)">
      {notes.length === 0 && (
        <p className="text-console-muted">No notes. The customer never sees these.</p>
      )}
      <ul className="grid grid-cols-1 gap-2 empty:hidden">
        {notes.slice(0, MOST_NOTES).map(({ text, by, atMs }) => (
          <li key={`${atMs} ${text}`}>
            <p className="whitespace-pre-line">{text}</p>
            <p className="text-console-muted text-xs">
              {by} · {formatDateTime(atMs)}
            </p>
          </li>
        ))}
      </ul>
      <OneLineForm
        label="Team note"
        placeholder="e.g. Prefers evening calls"
        value={typed}
        onChange={setTyped}
        onSubmit={save}
      >
        Save
      </OneLineForm>
    </PanelSection>
  );
}
