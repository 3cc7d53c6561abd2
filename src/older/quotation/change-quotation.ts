/**
 * OLDER. Stores quotations of the older builder. All functions reject when the change can't be
 * saved at once.
 */
import { collection, type DocumentReference, doc, serverTimestamp } from "firebase/firestore";
import { generateQuoteNumber } from "../../documents/quotation";
import { EDIT_CONFLICT } from "../../lib/edit-conflicts";
import { isSame } from "../../lib/record-edit";
import { Refused } from "../../lib/result";
import { auth, db } from "../../platform/handles";
import { runTransaction, type Transaction } from "../../platform/transaction";
import { addNow, updateNow } from "../../platform/write-now";
import { unusedNumber } from "../../quotation/unused-number";
import {
  QUOTATION_CONTENT,
  QUOTATIONS,
  type Quotation,
  type QuotationContent,
  type QuotationFields,
  toQuotation,
} from "./quotation";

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

/** A stored quotation as its editor has read it. */
type ReadQuotation = { id: string; read: QuotationContent };

/**
 * Changes a quotation, unless a newer version or a colleague's change has replaced what its editor
 * has read. `next` is the id of the version that this change creates.
 */
async function changeCurrent(
  { id, read }: ReadQuotation,
  written: QuotationContent,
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
    // Its parts can't be merged: the total and the PDF belong to all of them together.
    const value = QUOTATION_CONTENT(toQuotation(current));
    if (!isSame(value, read) && !isSame(value, written)) {
      const conflicts = [{ path: ["quotation"], value }];
      throw new Refused(EDIT_CONFLICT, { meanwhile: { by: "", conflicts } });
    }
    change(transaction, current.ref);
  });
}

const noted = (revisionNote: string) => ({ revisionNote: revisionNote.trim() || null });

/** Changes a quotation without creating a new version. */
export const updateQuotationRecord = (
  edited: ReadQuotation,
  fields: QuotationFields,
  status: Status,
  revisionNote: string,
): Promise<void> => {
  const changes = { ...fields, status };
  return changeCurrent(edited, QUOTATION_CONTENT(changes), (transaction, current) =>
    transaction.update(current, {
      ...changes,
      ...noted(revisionNote),
      updatedAt: serverTimestamp(),
    }),
  );
};

/** Creates a new version and keeps the old one unchanged. Returns the new version's id. */
export async function createQuotationVersion(
  replaced: ReadQuotation & { version: number },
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
  const written = QUOTATION_CONTENT({ ...fields, status: "sent" });
  await changeCurrent(replaced, written, replace, created.id);
  return created.id;
}

export const markQuotationSent = (id: string): Promise<void> =>
  updateNow(doc(quotations, id), { status: "sent", sentAt: serverTimestamp() });
