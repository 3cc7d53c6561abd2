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

/** What the team notes about a record that others may read. */
export const useStaffNotes = (record: DocumentReference) =>
  useLiveDocument(notesOf(record), (document) => asText(document.get("adminNotes")), {
    tag: "[older records] notes could not be read:",
  });

/** They once stood in the record itself, and leave it. */
export const writeStaffNotes =
  (record: DocumentReference, adminNotes: string) => (transaction: Transaction) => {
    const updatedAt = serverTimestamp();
    transaction.set(notesOf(record), { adminNotes, updatedAt });
    transaction.update(record, { adminNotes: deleteField(), updatedAt });
  };
