import {
  type CollectionReference,
  type DocumentData,
  type DocumentReference,
  doc,
  type Timestamp,
} from "firebase/firestore";
import { retryDelay } from "../lib/connection";
import { wasUnanswered } from "../lib/result";
import { db } from "./handles";
import { Transaction } from "./transaction";

async function sendOnceOnline(transaction: Transaction): Promise<Timestamp> {
  for (;;) {
    try {
      return await transaction.send();
    } catch (error) {
      if (!wasUnanswered(error)) throw error;
      await retryDelay();
    }
  }
}

let last: Promise<unknown> = Promise.resolve();

/** Sends one write after the other, so that the last one counts. */
function queue(write: (transaction: Transaction) => void): Promise<Timestamp> {
  const transaction = new Transaction(db);
  write(transaction);
  const stored = last.then(() => sendOnceOnline(transaction));
  last = stored.catch(() => {});
  return stored;
}

// Writes that wait for the network: for automatic changes such as read marks and log entries.
// When somebody presses a button, use `write-now`, which reports failures.
// They return the time at which the document was stored.

export const queueSet = (
  record: DocumentReference,
  fields: DocumentData,
  options?: { merge?: boolean },
): Promise<Timestamp> => queue((transaction) => transaction.set(record, fields, options));

export const queueUpdate = (record: DocumentReference, changes: DocumentData): Promise<Timestamp> =>
  queue((transaction) => transaction.update(record, changes));

export const queueAdd = (records: CollectionReference, fields: DocumentData): Promise<Timestamp> =>
  queueSet(doc(records), fields);
