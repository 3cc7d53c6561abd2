import { collection, limit, orderBy, query, Timestamp, where } from "firebase/firestore";
import { newestFirst, startOfDay } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { sharedLiveList } from "../platform/shared-live-list";
import { ORDERS, readOrder } from "./live-orders";
import type { Order } from "./order";

/**
 * The orders that somebody still has to work on, and those finished since yesterday. Pages share
 * this list, so that none has to read the thousands that are finished.
 */
export const useOpenOrders = sharedLiveList(
  query(collection(db, ORDERS), where("openUntilMs", ">", Date.now())),
  readOrder,
  {
    tag: "[v4 orders] useOpenOrders failed:",
    sort: newestFirst,
    isPrivate: true,
    atOnce: true,
  },
);

const since = (from: number, to: number) =>
  query(
    collection(db, ORDERS),
    where("createdAt", ">=", Timestamp.fromMillis(from)),
    where("createdAt", "<", Timestamp.fromMillis(to)),
  );

/** Later than any order. */
const NO_END = Date.parse("9999-01-01");

/**
 * The orders placed from the day of `from` until before `to`, live; `false` reads nothing. It asks
 * for whole days, because a new query loads everything again.
 */
export const useOrdersSince = (from: number | false, to = NO_END): LiveList<Order> =>
  useLiveQuery(from !== false && since(startOfDay(from), to), readOrder, {
    tag: "[v4 orders] useOrdersSince failed:",
    sort: newestFirst,
  });

/** The newest orders, however old they are. */
export const useLatestOrders = (count: number, listening = true): LiveList<Order> =>
  useLiveQuery(
    listening && query(collection(db, ORDERS), orderBy("createdAt", "desc"), limit(count)),
    readOrder,
    { tag: "[v4 orders] useLatestOrders failed:" },
  );
