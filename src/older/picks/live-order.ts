import { collection, doc, limit, query, where } from "firebase/firestore";
import { db } from "../../platform/handles";
import { useLiveDocument, useLiveQuery } from "../../platform/live";
import { type PicksOrder, toPicksOrder } from "./picks-order";

const TAG = { tag: "[picks orders] read failed:" };

/** An order for the account that it belongs to; nobody else may follow it. */
export const useOwnPicksOrder = (id: string | null) =>
  useLiveDocument<PicksOrder>(
    id ? doc(db, "orders", id) : null,
    (order) => toPicksOrder(order.id, order.data()),
    TAG,
  );

/** The one of somebody's orders that has this number. */
export const useOwnPicksOrderByNumber = (uid: string | undefined, orderNumber: string) =>
  useLiveQuery<PicksOrder>(
    uid &&
      query(
        collection(db, "orders"),
        where("userId", "==", uid),
        where("orderNumber", "==", orderNumber),
        limit(1),
      ),
    (order) => toPicksOrder(order.id, order.data()),
    TAG,
  );
