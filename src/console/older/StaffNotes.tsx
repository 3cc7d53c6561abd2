/*
 * Lets staff edit the notes kept with one document. The stored note comes from useStaffNotes and
 * seeds a record form, which tracks the typed text and what colleagues change meanwhile. Saving
 * goes through the form to the caller's save function, and the pending result is handed to onSave
 * for display.
 */
import type { DocumentReference } from "firebase/firestore";
import { useRecordForm } from "../../base/use-record-form";
import type { Result } from "../../lib/result";
import { type NotesEdit, useStaffNotes } from "../../older/staff-notes";
import { ActionButton } from "../../staff/kit/ActionButton";
import { ChangedByColleague } from "../../staff/kit/ChangedByColleague";
import { TextArea } from "../../widgets/TextArea";
import { WhenLoaded } from "../../widgets/WhenLoaded";

type StaffNotesProps = {
  of: DocumentReference;
  /** Shown until staff have written a note. */
  earlier: string;
  label: string;
  placeholder: string;
  save: (edit: NotesEdit) => Promise<Result>;
  /** Shows the result. */
  onSave: (saving: Promise<Result>) => Promise<void>;
};

export function StaffNotes({ of, earlier, label, placeholder, save, onSave }: StaffNotesProps) {
  const notes = useStaffNotes(of);
  // Only a missing note falls back to the earlier text, so a note that staff have emptied stays
  // empty. The document path in the key tells the notes of different documents apart.
  const form = useRecordForm({ adminNotes: notes.value ?? earlier }, `notes ${of.path}`);
  return (
    <WhenLoaded of={notes}>
      <div className="grid grid-cols-1 justify-items-start gap-2">
        <div className="w-full">
          <TextArea
            label={label}
            placeholder={placeholder}
            value={form.typed.adminNotes}
            onChange={(adminNotes) => form.change({ adminNotes })}
          />
        </div>
        <ChangedByColleague form={form} names={{ adminNotes: "Notes" }} />
        <ActionButton busyText="Saving..." onClick={() => onSave(form.save(save))}>
          Save Notes
        </ActionButton>
      </div>
    </WhenLoaded>
  );
}
