/*
 * Asks for a last confirmation before a bulk action, with either a note field or a plain question.
 * It is a form, so Enter in the note field confirms as the button does. The caller runs the action
 * and reports it through busy, which locks the note and the back button meanwhile.
 */
import { type FormEvent, useState } from "react";
import { BusyButton } from "../../widgets/BusyButton";
import { TextField } from "../../widgets/TextField";
import { Button } from "./Button";
import { BUTTON_PRIMARY_CLASS } from "./button-classes";

type BulkQuestionProps = {
  /** Placeholder of the note field. Without it, the panel asks for confirmation only. */
  placeholder: string | undefined;
  question: string | undefined;
  confirmText: string;
  backText: string;
  busy: boolean;
  onConfirm: (note: string) => void;
  onBack: () => void;
};

export function BulkQuestion({
  placeholder,
  question,
  confirmText,
  backText,
  busy,
  onConfirm,
  onBack,
}: BulkQuestionProps) {
  const [note, setNote] = useState("");

  // Prevents the browser's own submit, which would reload the page. The note arrives trimmed, and
  // is "" if left blank or not asked for.
  function submit(event: FormEvent) {
    event.preventDefault();
    onConfirm(note.trim());
  }

  return (
    <form onSubmit={submit} className="flex flex-wrap items-center gap-2">
      {placeholder ? (
        <TextField
          autoFocus
          aria-label="Note"
          placeholder={placeholder}
          maxLength={200}
          value={note}
          readOnly={busy}
          onChange={setNote}
          className="min-w-0 flex-1 basis-64"
        />
      ) : (
        <p className="min-w-0 flex-1 basis-64">{question}</p>
      )}
      <BusyButton type="submit" busy={busy} look={BUTTON_PRIMARY_CLASS}>
        {confirmText}
      </BusyButton>
      <Button disabled={busy} onClick={onBack}>
        {backText}
      </Button>
    </form>
  );
}
