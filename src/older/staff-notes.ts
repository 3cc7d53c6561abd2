import { type DocumentReference, deleteField, doc, serverTimestamp } from "firebase/firestore";
import type { Edit } from "../lib/record-edit";
import { asText } from "../lib/records";
import { useLiveDocument } from "../platform/live";
import { saveEdit } from "../platform/save-edit";

export type NotesEdit = Edit<{ adminNotes: string }>;

const notesOf = (record: DocumentReference) => doc(record, "staffNotes", "notes");

/** The team's notes about a record that other people may read. */
export const useStaffNotes = (record: DocumentReference) =>
  useLiveDocument(notesOf(record), (document) => asText(document.get("adminNotes")), {
    tag: "[older records] notes could not be read:",
  });

/**
 * Also removes notes from the record itself, where they were stored before. `earlier` are those
 * notes.
 */
export const saveStaffNotes = (
  record: DocumentReference,
  earlier: string,
  edit: NotesEdit,
): Promise<void> =>
  saveEdit(
    {
      record: notesOf(record),
      read: (notes) => ({
        adminNotes: notes.exists() ? asText(notes.get("adminNotes")) : earlier,
      }),
      write(_changes, { adminNotes }, _notes, transaction) {
        const updatedAt = serverTimestamp();
        transaction.update(record, { adminNotes: deleteField(), updatedAt });
        return { adminNotes, updatedAt };
      },
      mayBeNew: true,
      evenUnchanged: true,
    },
    edit,
  );
