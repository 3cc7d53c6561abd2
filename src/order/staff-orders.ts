import { collection, limit, or, orderBy, query, Timestamp, where } from "firebase/firestore";
import { useEffect, useState } from "react";
import { DAY_MS, newestFirst, startOfDay } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, type LiveState, useLiveQuery } from "../platform/live";
import { sharedLiveList } from "../platform/shared-live-list";
import { ORDERS, readOrder, useAdminV4Orders } from "./live-orders";
import type { Order } from "./order";
import { ORDER_STATUSES_ON_THE_WAY, UNPAID_ORDER_STATUSES } from "./status";

/** Two months, because the staff's figures compare a month with the previous one. */
const RECENT_MS = 61 * DAY_MS;

const PAUSE_MS = 500;

const useFirstOrders = sharedLiveList(
  query(
    collection(db, ORDERS),
    or(
      where("status", "in", [...UNPAID_ORDER_STATUSES, ...ORDER_STATUSES_ON_THE_WAY]),
      where("createdAt", ">=", Timestamp.fromMillis(Date.now() - RECENT_MS)),
    ),
  ),
  readOrder,
  {
    tag: "[v4 orders] useStaffOrders failed:",
    sort: newestFirst,
    isPrivate: true,
    atOnce: true,
  },
);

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

type StaffOrders = LiveList<Order> & {
  isWhole: boolean;
  /** The loading state of the complete list. */
  whole: LiveState;
};

/**
 * All orders for staff, like `useAdminV4Orders`. Loading thousands takes a while: until then the
 * list has the open orders and those of the last two months.
 */
export function useStaffOrders(listening = true): StaffOrders {
  const [wantsAll, setWantsAll] = useState(useAdminV4Orders.isThere);
  const all = useAdminV4Orders(listening && wantsAll);
  const isWhole = wantsAll && !all.loading && !all.failed;
  const first = useFirstOrders(listening && !isWhole);
  // Loads the complete list after the short one and the page's other data, so that they don't
  // compete.
  const isNext = listening && !wantsAll && !first.loading;
  useEffect(() => {
    if (!isNext) return;
    const timer = setTimeout(() => setWantsAll(true), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [isNext]);
  const { failed, retry } = all;
  const whole = { loading: listening && !isWhole && !failed, failed, retry };
  return { ...(isWhole ? all : first), isWhole, whole };
}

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
