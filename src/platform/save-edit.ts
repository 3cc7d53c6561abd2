import type { DocumentData, DocumentReference, DocumentSnapshot } from "firebase/firestore";
import { answerWithin } from "../lib/connection";
import { EDIT_CONFLICT } from "../lib/edit-conflicts";
import { changedFields, type Edit, mergeEdit } from "../lib/record-edit";
import { asText } from "../lib/records";
import { NO_CONNECTION, Refused, wasUnanswered } from "../lib/result";
import { db } from "./handles";
import { runTransaction, type Transaction, WRITE_LIMIT_MS } from "./transaction";

/**
 * Applies a form's changes to the stored record. Throws when somebody else has changed the same
 * fields.
 */
export function withEdit<T extends object>(stored: T, edit: Edit<T>, by = ""): T {
  const { record, conflicts } = mergeEdit(stored, edit);
  if (conflicts.length > 0) throw new Refused(EDIT_CONFLICT, { meanwhile: { by, conflicts } });
  return record;
}

const signerOf = (document: DocumentSnapshot): string => asText(document.get("updatedBy"));

const withTrimmedTexts = <T extends object>(fields: T): T =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [
      name,
      typeof value === "string" ? value.trim() : value,
    ]),
  ) as T;

const GONE = {
  en: "Somebody has deleted this meanwhile.",
  bn: "এর মধ্যে এটি মুছে ফেলা হয়েছে।",
};

type EditedRecord<T extends object> = {
  record: DocumentReference;
  /** Must read the document in the same way as the form does. */
  read: (document: DocumentSnapshot) => T;
  /**
   * Returns the fields to store. `whole` is the record with the changes; throw here when it is
   * invalid.
   */
  write: (
    changes: Partial<T>,
    whole: T,
    document: DocumentSnapshot,
    transaction: Transaction,
  ) => DocumentData;
  /**
   * The person who changed it last, by name or e-mail address; the stored "updatedBy" by default.
   */
  signedBy?: (document: DocumentSnapshot, transaction: Transaction) => string | Promise<string>;
  /**
   * Creates the document when it doesn't exist. Without this, a deleted document can't be
   * changed.
   */
  mayBeNew?: boolean;
  /** Saves even without changes, because saving itself has a meaning. */
  evenUnchanged?: boolean;
};

/** Nothing has been sent yet, so the change surely isn't stored. */
function refuseOffline(error: unknown): never {
  throw wasUnanswered(error) ? new Refused(NO_CONNECTION) : error;
}

/**
 * Saves a form's changes. Other fields keep their stored values. When somebody else has changed
 * the same fields, nothing is saved: the form shows both values and its author decides.
 */
export const saveEdit = <T extends object>(
  { record, read, write, signedBy = signerOf, mayBeNew, evenUnchanged }: EditedRecord<T>,
  edit: Edit<T>,
): Promise<void> =>
  answerWithin(
    WRITE_LIMIT_MS,
    runTransaction(db, async (transaction) => {
      const document = await transaction.get(record).catch(refuseOffline);
      if (!document.exists() && !mayBeNew) throw new Refused(GONE);
      const stored = read(document);
      const [by] = (await signedBy(document, transaction)).split("@");
      const whole = withEdit(stored, edit, by);
      const changes = withTrimmedTexts(changedFields(stored, whole));
      if (Object.keys(changes).length === 0 && !evenUnchanged) return;
      const fields = write(changes, whole, document, transaction);
      if (document.exists()) transaction.update(record, fields);
      else transaction.set(record, fields);
    }),
  );
