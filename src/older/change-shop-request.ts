import { type DocumentData, doc, runTransaction, serverTimestamp } from "firebase/firestore";
import { attempt, Refused, type Result } from "../lib/result";
import { db } from "../platform/handles";
import { writeNow } from "../platform/write-now";
import { type ShopRequest, shopRequestStyle, shopRequests, toShopRequest } from "./shop-request";
import { writeStaffNotes } from "./staff-notes";

const SAYING = {
  tag: "[ShopOrders] save failed:",
  fallback: "✗ Not saved. Check your connection and try again.",
};

/**
 * Takes a request a step further from where staff have seen it. Of two people the second one is refused:
 * customers get a letter with each step.
 */
export function updateShopRequest(
  { id, status, totalAmountBdt }: ShopRequest,
  fields: DocumentData,
): Promise<Result> {
  let isSent = false;
  return attempt(
    () =>
      runTransaction(db, async (transaction) => {
        const document = await transaction.get(doc(shopRequests, id));
        const now = toShopRequest(document);
        // The platform tries again when its answer was lost.
        if (isSent && now.status === fields.status) return;
        if (now.status !== status || now.totalAmountBdt !== totalAmountBdt) {
          const state = document.exists() ? shopRequestStyle(now.status).label : "it is gone";
          throw new Refused(`✗ Somebody was first: ${state}. Look at it again.`);
        }
        transaction.update(document.ref, { ...fields, updatedAt: serverTimestamp() });
        isSent = true;
      }),
    SAYING,
  );
}

export const saveRequestNotes = (id: string, notes: string): Promise<Result> =>
  attempt(() => writeNow(writeStaffNotes(doc(shopRequests, id), notes)), SAYING);
