/**
 * OLDER. Stores quotations of the older builder. All functions reject when the change can't be
 * saved at once.
 */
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

/** Returns an unused number, so that two quotations can't be confused. */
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

/** Returns the new record's id. */
export async function createQuotationRecord(
  fields: QuotationFields,
  status: Status,
): Promise<string> {
  return (await addNow(quotations, newRecord(fields, status))).id;
}

/**
 * Changes a quotation, unless a newer version has replaced it. `next` is the id of the version
 * that this change creates.
 */
async function changeCurrent(
  id: string,
  change: (transaction: Transaction, current: DocumentReference) => void,
  next?: string,
): Promise<void> {
  await runTransaction(db, async (transaction) => {
    const current = await transaction.get(doc(quotations, id));
    const supersededBy = current.get("supersededBy");
    // The platform repeats a transaction whose answer was lost.
    if (supersededBy && supersededBy === next) return;
    if (supersededBy) {
      throw new Refused("A newer version of it has been saved meanwhile: edit that one.");
    }
    change(transaction, current.ref);
  });
}

const noted = (revisionNote: string) => ({ revisionNote: revisionNote.trim() || null });

/**
 * Changes a quotation without creating a new version. Set `isSending` when it is being sent to
 * the customer.
 */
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

/** Creates a new version and keeps the old one unchanged. Returns the new version's id. */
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
