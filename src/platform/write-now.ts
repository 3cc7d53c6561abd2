import {
  type CollectionReference,
  type DocumentData,
  type DocumentReference,
  doc,
  runTransaction,
  type SetOptions,
  type Transaction,
} from "firebase/firestore";
import { wasForbidden } from "../lib/result";
import { db } from "./handles";

/**
 * Writes all at once and now, or fails. Any other write would wait for the network, and be lost
 * without a word when the page is closed before.
 */
export const writeNow = (work: (transaction: Transaction) => void): Promise<void> =>
  runTransaction(
    db,
    async (transaction) => {
      work(transaction);
    },
    { maxAttempts: 1 },
  );

// The same for a single record.

export const setNow = (
  record: DocumentReference,
  fields: DocumentData,
  options: SetOptions = {},
): Promise<void> => writeNow((transaction) => transaction.set(record, fields, options));

/** Fails for a record that doesn't exist. */
export const updateNow = (record: DocumentReference, changes: DocumentData): Promise<void> =>
  writeNow((transaction) => transaction.update(record, changes));

export const deleteNow = (record: DocumentReference): Promise<void> =>
  writeNow((transaction) => transaction.delete(record));

/** Those whose answer was lost may be there: sent again, they must not be there twice. */
const unanswered = new Map<string, DocumentReference>();

/**
 * Answers the new record's place. `more` adds what depends on its id or on the moment; the same `fields`
 * are the same record.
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
    // Who may add a record but not change one is refused now because it is there.
    if (!earlier || !wasForbidden(error)) {
      if (wasForbidden(error)) unanswered.delete(key);
      throw error;
    }
  }
  unanswered.delete(key);
  return record;
}
