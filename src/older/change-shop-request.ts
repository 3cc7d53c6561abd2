/*
 * Writes staff changes to a shop request: its fields inside a transaction, its notes through
 * saveStaffNotes. Both functions take the request as the caller last read it and report failures
 * with the same SAYING.
 */
import { type DocumentData, doc, serverTimestamp } from "firebase/firestore";
import { attempt, Refused, type Result } from "../lib/result";
import { db } from "../platform/handles";
import { runTransaction } from "../platform/transaction";
import { type ShopRequest, shopRequestStyle, shopRequests, toShopRequest } from "./shop-request";
import { type NotesEdit, saveStaffNotes } from "./staff-notes";

const SAYING = {
  tag: "[ShopOrders] save failed:",
  fallback: "✗ Not saved. Check your connection and try again.",
};

/**
 * Moves a request to its next status. Fails when a colleague has changed the status meanwhile,
 * because customers get an e-mail for each change.
 */
export function updateShopRequest(
  { id, status, totalAmountBdt }: ShopRequest,
  fields: DocumentData,
): Promise<Result> {
  return attempt(
    () =>
      runTransaction(db, async (transaction) => {
        const document = await transaction.get(doc(shopRequests, id));
        const now = toShopRequest(document);
        // A repeated run can find the wanted status already there from its own earlier write. It
        // then stops quietly, because the next check would refuse that very status as a
        // colleague's change.
        if (transaction.mayBeStored && now.status === fields.status) return;
        // A total that differs from the caller's copy refuses the save too, even when the status
        // is still the same.
        if (now.status !== status || now.totalAmountBdt !== totalAmountBdt) {
          const state = document.exists() ? shopRequestStyle(now.status).label : "it is gone";
          throw new Refused(`✗ Somebody was first: ${state}. Look at it again.`);
        }
        transaction.update(document.ref, { ...fields, updatedAt: serverTimestamp() });
      }),
    SAYING,
  );
}

export const saveRequestNotes = (
  { id, adminNotes }: ShopRequest,
  edit: NotesEdit,
): Promise<Result> =>
  attempt(() => saveStaffNotes(doc(shopRequests, id), adminNotes, edit), SAYING);
