import { collection, type DocumentSnapshot, query, where } from "firebase/firestore";
import { newestFirst } from "../lib/time";
import { db } from "../platform/handles";
import {
  documentRefOrNull,
  type LiveDocument,
  type LiveList,
  useLiveDocument,
  useLiveQuery,
} from "../platform/live";
import { type Order, type OrderKind, toOrder } from "./order";
import {
  ORDER_STAFF_NOTES,
  ORDER_STAFF_NOTES_COLLECTION,
  type OrderStaffNotes,
} from "./staff-notes";

export const ORDERS = "v4Orders";

export const readOrder = (document: DocumentSnapshot): Order =>
  toOrder(document.id, document.data() ?? {});

/** The orders of a buyer or a seller, optionally of one kind. */
const ordersOf = (field: "buyerId" | "sellerId", uid: string, kind?: OrderKind) =>
  query(
    collection(db, ORDERS),
    where(field, "==", uid),
    ...(kind ? [where("kind", "==", kind)] : []),
  );

export const useMyV4Orders = (
  buyerId: string | null | undefined,
  kind?: OrderKind,
): LiveList<Order> =>
  useLiveQuery(buyerId && ordersOf("buyerId", buyerId, kind), readOrder, {
    tag: "[v4 orders] useMyV4Orders failed:",
    sort: newestFirst,
  });

export const useMySellerV4Orders = (
  sellerId: string | null | undefined,
  kind?: OrderKind,
): LiveList<Order> =>
  useLiveQuery(sellerId && ordersOf("sellerId", sellerId, kind), readOrder, {
    tag: "[v4 orders] useMySellerV4Orders failed:",
    sort: newestFirst,
  });

/** One order; null also for people who may not see it. */
export const useV4Order = (orderId: string | null | undefined): LiveDocument<Order> =>
  useLiveDocument(documentRefOrNull(ORDERS, orderId), readOrder, {
    tag: "[v4 orders] useV4Order failed:",
  });

/** All orders of the same checkout, including this one; for staff. Empty for a single order. */
export const useCheckoutOrders = ({ checkoutGroupId: key }: Order): LiveList<Order> =>
  useLiveQuery(
    key !== "" && query(collection(db, ORDERS), where("checkoutGroupId", "==", key)),
    readOrder,
    { tag: "[v4 orders] useCheckoutOrders failed:" },
  );

/** Whether the lot of an order was offered to the next bidder; true also while nobody knows. */
export function useIsPassedOn({ id, kind }: Order): boolean {
  const { rows, loading } = useLiveQuery(
    kind === "auction" && query(collection(db, ORDERS), where("secondChanceOf", "==", id)),
    readOrder,
    { tag: "[v4 orders] useIsPassedOn failed:" },
  );
  return loading || rows.length > 0;
}

/** The orders that staff approved with one transaction; for staff. */
export const useOrdersApprovedWith = (trxId: string): LiveList<Order> =>
  useLiveQuery(
    trxId !== "" && query(collection(db, ORDERS), where("paymentApproval.trxId", "==", trxId)),
    readOrder,
    { tag: "[v4 orders] useOrdersApprovedWith failed:" },
  );

/** The team's notes about an order; null before the first note. */
export const useOrderStaffNotes = (orderId: string): LiveDocument<OrderStaffNotes> =>
  useLiveDocument(
    documentRefOrNull(ORDER_STAFF_NOTES_COLLECTION, orderId),
    (document) => ORDER_STAFF_NOTES(document.data()),
    { tag: "[v4 orders] the staff's notes could not be read:" },
  );
