import { collection, or, query, Timestamp, where } from "firebase/firestore";
import { useState } from "react";
import { DAY_MS, newestFirst } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { ORDERS, readOrder, useAdminV4Orders } from "./live-orders";
import type { Order } from "./order";
import { ORDER_STATUSES_ON_THE_WAY, UNPAID_ORDER_STATUSES } from "./status";

/** The staff's figures compare a month with the one before. */
const RECENT_MS = 61 * DAY_MS;

const atWork = () =>
  query(
    collection(db, ORDERS),
    or(
      where("status", "in", [...UNPAID_ORDER_STATUSES, ...ORDER_STATUSES_ON_THE_WAY]),
      where("createdAt", ">=", Timestamp.fromMillis(Date.now() - RECENT_MS)),
    ),
  );

/**
 * Every order for staff, as `useAdminV4Orders` has them. Thousands take their time: until they have
 * come, these are the ones under way and those of the last two months.
 */
export function useOrdersAtWork(listening: boolean): LiveList<Order> {
  const [source] = useState(atWork);
  const [isFirstThere, setIsFirstThere] = useState(false);
  const all = useAdminV4Orders(listening && isFirstThere);
  const isWaiting = !isFirstThere || all.loading;
  const first = useLiveQuery(listening && isWaiting && source, readOrder, {
    tag: "[v4 orders] useOrdersAtWork failed:",
    sort: newestFirst,
  });
  if (listening && !isFirstThere && !first.loading) setIsFirstThere(true);
  return isWaiting ? first : all;
}
