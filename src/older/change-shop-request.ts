import { type DocumentData, doc, serverTimestamp, type Transaction } from "firebase/firestore";
import { attempt, type Result } from "../lib/result";
import { writeNow } from "../platform/write-now";
import { shopRequests } from "./shop-request";
import { writeStaffNotes } from "./staff-notes";

const save = (write: (transaction: Transaction) => void): Promise<Result> =>
  attempt(() => writeNow(write), {
    tag: "[ShopOrders] save failed:",
    fallback: "✗ Not saved. Check your connection and try again.",
  });

export const updateShopRequest = (id: string, fields: DocumentData): Promise<Result> =>
  save((transaction) =>
    transaction.update(doc(shopRequests, id), { ...fields, updatedAt: serverTimestamp() }),
  );

export const saveRequestNotes = (id: string, notes: string): Promise<Result> =>
  save(writeStaffNotes(doc(shopRequests, id), notes));
