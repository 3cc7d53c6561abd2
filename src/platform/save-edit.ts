import {
  type DocumentData,
  type DocumentReference,
  type DocumentSnapshot,
  runTransaction,
  type Transaction,
} from "firebase/firestore";
import { EDIT_CONFLICT } from "../lib/edit-conflicts";
import { changedFields, type Edit, mergeEdit } from "../lib/record-edit";
import { asText } from "../lib/records";
import { Refused } from "../lib/result";
import { db } from "./handles";

/** The record with what was changed in a form. It refuses where somebody else has changed the same. */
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
  /** Reads the document as the form has read it. */
  read: (document: DocumentSnapshot) => T;
  /** What is stored of the changes. `whole` is the record with them: what can't be saved is refused. */
  write: (changes: Partial<T>, whole: T, document: DocumentSnapshot) => DocumentData;
  /** Who has changed it last, by name or e-mail address; "updatedBy" says so unless given. */
  signedBy?: (document: DocumentSnapshot, transaction: Transaction) => string | Promise<string>;
  /** It is made with its first change; without this, one that is gone can't be changed. */
  mayBeNew?: boolean;
  /** Saving it says something, though nothing was changed. */
  evenUnchanged?: boolean;
};

/**
 * Saves what was changed in a form. All else stays as it is stored by then, and what somebody else has
 * changed, too, is refused: the form's author reads to what, and decides.
 */
export const saveEdit = <T extends object>(
  { record, read, write, signedBy = signerOf, mayBeNew, evenUnchanged }: EditedRecord<T>,
  edit: Edit<T>,
): Promise<void> =>
  runTransaction(db, async (transaction) => {
    const document = await transaction.get(record);
    if (!document.exists() && !mayBeNew) throw new Refused(GONE);
    const stored = read(document);
    const [by] = (await signedBy(document, transaction)).split("@");
    const whole = withEdit(stored, edit, by);
    const changes = withTrimmedTexts(changedFields(stored, whole));
    if (Object.keys(changes).length === 0 && !evenUnchanged) return;
    const fields = write(changes, whole, document);
    if (document.exists()) transaction.update(record, fields);
    else transaction.set(record, fields);
  });
