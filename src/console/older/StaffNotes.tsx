import type { DocumentReference } from "firebase/firestore";
import { useState } from "react";
import { useStaffNotes } from "../../older/staff-notes";
import { ActionButton } from "../../staff/kit/ActionButton";
import { TextArea } from "../../widgets/TextArea";
import { WhenLoaded } from "../../widgets/WhenLoaded";

type StaffNotesProps = {
  of: DocumentReference;
  /** Shown until staff have written a note. */
  earlier: string;
  label: string;
  placeholder: string;
  onSave: (notes: string) => Promise<void>;
};

export function StaffNotes({ of, earlier, label, placeholder, onSave }: StaffNotesProps) {
  const notes = useStaffNotes(of);
  const [typed, setTyped] = useState<string | null>(null);
  const text = typed ?? notes.value ?? earlier;
  return (
    <WhenLoaded of={notes}>
      <div className="grid grid-cols-1 justify-items-start gap-2">
        <div className="w-full">
          <TextArea label={label} placeholder={placeholder} value={text} onChange={setTyped} />
        </div>
        <ActionButton busyText="Saving..." onClick={() => onSave(text)}>
          Save Notes
        </ActionButton>
      </div>
    </WhenLoaded>
  );
}
