import { collection, type DocumentSnapshot, query, where } from "firebase/firestore";
import { asNumber, asRecord, asText } from "../lib/records";
import { newestFirst, toMillis } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import type { OrderStatus } from "./status";

const ORDERS = "v4Orders";

export type OrderKind = "shop" | "proxy" | "auction" | "deposit";

/** One line of a purchase, whatever the service, `v4Orders/{id}`. */
export type Order = {
  id: string;
  kind: OrderKind;
  status: OrderStatus;
  itemTitle: string;
  /** What the buyer owes for this order, in whole Taka. */
  totalBdt: number;
  /** Milliseconds; 0 until the server's time has come back. */
  createdAt: number;
};

function readOrder(document: DocumentSnapshot): Order {
  const { kind, status, itemTitle, totalBdt, createdAt } = asRecord(document.data());
  return {
    id: document.id,
    kind: kind as OrderKind,
    status: status as OrderStatus,
    itemTitle: asText(itemTitle),
    totalBdt: asNumber(totalBdt),
    createdAt: toMillis(createdAt),
  };
}

/** What somebody has bought, newest first; of every kind unless one is given. */
export const useMyV4Orders = (
  buyerId: string | null | undefined,
  kind?: OrderKind,
): LiveList<Order> =>
  useLiveQuery(
    buyerId &&
      query(
        collection(db, ORDERS),
        where("buyerId", "==", buyerId),
        ...(kind ? [where("kind", "==", kind)] : []),
      ),
    readOrder,
    { tag: "[v4 orders] useMyV4Orders failed:", sort: newestFirst },
  );
