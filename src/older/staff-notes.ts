import {
  type DocumentReference,
  deleteField,
  doc,
  serverTimestamp,
  type Transaction,
} from "firebase/firestore";
import { asText } from "../lib/records";
import { useLiveDocument } from "../platform/live";

const notesOf = (record: DocumentReference) => doc(record, "staffNotes", "notes");

/** The team's notes about a record that other people may read. */
export const useStaffNotes = (record: DocumentReference) =>
  useLiveDocument(notesOf(record), (document) => asText(document.get("adminNotes")), {
    tag: "[older records] notes could not be read:",
  });

/** Also removes notes from the record itself, where they were stored before. */
export const writeStaffNotes =
  (record: DocumentReference, adminNotes: string) => (transaction: Transaction) => {
    const updatedAt = serverTimestamp();
    transaction.set(notesOf(record), { adminNotes, updatedAt });
    transaction.update(record, { adminNotes: deleteField(), updatedAt });
  };
