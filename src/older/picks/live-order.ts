import { collection, doc, limit, query, where } from "firebase/firestore";
import { db } from "../../platform/handles";
import { useLiveDocument, useLiveQuery } from "../../platform/live";
import { type PicksOrder, toPicksOrder } from "./picks-order";

const TAG = { tag: "[picks orders] read failed:" };

/** An order for its owner, updated live. Nobody else may subscribe to it. */
export const useOwnPicksOrder = (id: string | null) =>
  useLiveDocument<PicksOrder>(
    id ? doc(db, "orders", id) : null,
    (order) => toPicksOrder(order.id, order.data()),
    TAG,
  );

/** Finds an order by its number among the user's own. */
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
