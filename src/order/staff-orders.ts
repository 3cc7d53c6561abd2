import { collection, or, query, Timestamp, where } from "firebase/firestore";
import { useEffect, useState } from "react";
import { DAY_MS, newestFirst } from "../lib/time";
import { db } from "../platform/handles";
import type { LiveList, LiveState } from "../platform/live";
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

/** A list that includes every order made since `from`, for statistics. */
export function useOrdersSince(from: number): LiveList<Order> {
  const isRecent = from >= Date.now() - RECENT_MS;
  const atWork = useStaffOrders(isRecent);
  const all = useAdminV4Orders(!isRecent);
  return isRecent ? atWork : all;
}
