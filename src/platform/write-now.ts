import {
  type CollectionReference,
  type DocumentData,
  type DocumentReference,
  doc,
} from "firebase/firestore";
import { wasForbidden } from "../lib/result";
import { db } from "./handles";
import { runTransaction, type Transaction } from "./transaction";

/**
 * Writes everything at once, or fails. Queued writes wait for the network, and are lost silently
 * when the page is closed before.
 */
export const writeNow = (work: (transaction: Transaction) => void): Promise<void> =>
  runTransaction(db, async (transaction) => {
    work(transaction);
  });

// Writes a single record.

export const setNow = (
  record: DocumentReference,
  fields: DocumentData,
  options?: { merge?: boolean },
): Promise<void> => writeNow((transaction) => transaction.set(record, fields, options));

/** Fails for a record that doesn't exist. */
export const updateNow = (record: DocumentReference, changes: DocumentData): Promise<void> =>
  writeNow((transaction) => transaction.update(record, changes));

export const deleteNow = (record: DocumentReference): Promise<void> =>
  writeNow((transaction) => transaction.delete(record));

/**
 * Records that may exist although the answer was lost. Sending them again must not create
 * duplicates.
 */
const unanswered = new Map<string, DocumentReference>();

/**
 * Adds a record and returns its reference. `more` adds fields that depend on the new id or on the
 * time. After a lost answer, calling it again with equal `fields` doesn't add a second record.
 */
export async function addNow(
  records: CollectionReference,
  fields: DocumentData,
  more: (id: string) => DocumentData = () => ({}),
): Promise<DocumentReference> {
  const key = JSON.stringify([records.path, fields]);
  const earlier = unanswered.get(key);
  const record = earlier ?? doc(records);
  unanswered.set(key, record);
  try {
    await setNow(record, { ...fields, ...more(record.id) });
  } catch (error) {
    // A user who may add but not change a record gets this error when the first attempt had
    // succeeded.
    if (!earlier || !wasForbidden(error)) {
      if (wasForbidden(error)) unanswered.delete(key);
      throw error;
    }
  }
  unanswered.delete(key);
  return record;
}
