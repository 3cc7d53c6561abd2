import { collection, type DocumentReference, doc, serverTimestamp } from "firebase/firestore";
import { db } from "../platform/handles";
import { ORDERS } from "./live-orders";
import { newOrderFields, type OrderInput } from "./new-order";

/**
 * Prepares an unpaid order; the caller stores `order` at `ref` in its own batch or transaction.
 * `approvedAt` is when the seller was approved.
 */
export function buildV4Order(
  input: OrderInput,
  orderId?: string,
  approvedAt?: number | null,
): { ref: DocumentReference; order: Record<string, unknown> } {
  const orders = collection(db, ORDERS);
  const ref = orderId ? doc(orders, orderId) : doc(orders);
  const order = {
    ...newOrderFields(input, ref.id, approvedAt, Date.now()),
    createdAt: serverTimestamp(),
    updatedAt: serverTimestamp(),
  };
  return { ref, order };
}
