/** OLDER. Writes the quotations of the older builder. All of it rejects when it can't be done at once. */
import {
  collection,
  type DocumentData,
  type DocumentReference,
  doc,
  runTransaction,
  serverTimestamp,
  type Transaction,
} from "firebase/firestore";
import { generateQuoteNumber } from "../../documents/quotation";
import { Refused } from "../../lib/result";
import { auth, db } from "../../platform/handles";
import { addNow, updateNow } from "../../platform/write-now";
import { unusedNumber } from "../../quotation/unused-number";
import { QUOTATIONS, type Quotation, type QuotationFields } from "./quotation";

const quotations = collection(db, QUOTATIONS);

/** Under one number, two customers' quotations would read as one. */
export const newQuoteNumber = (): Promise<string> =>
  unusedNumber(QUOTATIONS, "quoteNumber", generateQuoteNumber);

type Status = Quotation["status"];

const newRecord = (fields: QuotationFields, status: Status) => ({
  ...fields,
  status,
  createdAt: serverTimestamp(),
  createdBy: auth.currentUser?.email || auth.currentUser?.uid || "admin",
  sentAt: status === "sent" ? serverTimestamp() : null,
});

/** Answers the id of the new record. */
export async function createQuotationRecord(
  fields: QuotationFields,
  status: Status,
): Promise<string> {
  return (await addNow(quotations, newRecord(fields, status))).id;
}

/** What has been replaced stays as it was; `next` is what this change replaces it by. */
async function changeCurrent(
  id: string,
  change: (transaction: Transaction, current: DocumentReference) => void,
  next?: string,
): Promise<void> {
  await runTransaction(db, async (transaction) => {
    const current = await transaction.get(doc(quotations, id));
    const supersededBy = current.get("supersededBy");
    // The platform tries again when its answer was lost.
    if (supersededBy && supersededBy === next) return;
    if (supersededBy) {
      throw new Refused("A newer version of it has been saved meanwhile: edit that one.");
    }
    change(transaction, current.ref);
  });
}

const noted = (revisionNote: string) => ({ revisionNote: revisionNote.trim() || null });

/** Changes a quotation in place. Given "sent" as it goes out to its customer, `isSending`. */
export const updateQuotationRecord = (
  id: string,
  fields: QuotationFields,
  status: Status,
  revisionNote: string,
  isSending = false,
): Promise<void> =>
  changeCurrent(id, (transaction, current) => {
    const changes: DocumentData = { ...fields, status, ...noted(revisionNote) };
    if (isSending) changes.sentAt = serverTimestamp();
    transaction.update(current, { ...changes, updatedAt: serverTimestamp() });
  });

/** Keeps the quotation as it was, and puts a new version in its place. Answers the id of that. */
export async function createQuotationVersion(
  replaced: { id: string; version: number },
  fields: QuotationFields,
  revisionNote: string,
): Promise<string> {
  const created = doc(quotations);
  const replace = (transaction: Transaction, current: DocumentReference) => {
    transaction.set(created, {
      ...newRecord(fields, "sent"),
      versionNumber: replaced.version + 1,
      previousVersionId: replaced.id,
      ...noted(revisionNote),
    });
    transaction.update(current, { supersededBy: created.id, updatedAt: serverTimestamp() });
  };
  await changeCurrent(replaced.id, replace, created.id);
  return created.id;
}

export const markQuotationSent = (id: string): Promise<void> =>
  updateNow(doc(quotations, id), { status: "sent", sentAt: serverTimestamp() });
