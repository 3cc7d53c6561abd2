import { collection, query, where } from "firebase/firestore";
import { useMemo } from "react";
import { oldestFirst } from "../lib/time";
import { useOpenOrders } from "../order/staff-orders";
import { db } from "../platform/handles";
import { combineStates, type LiveList, useLiveQuery } from "../platform/live";
import { isInBuyQueue, type JapanBuyRow } from "./buy-row";
import { useAdminV4ProxyRequests } from "./live-requests";
import { PRICE_WATCH, type PriceWatchItem, toPriceWatchItem } from "./price-watch-item";

/**
 * The orders that staff in Japan still have to buy, receive or weigh, oldest first. `held` orders
 * stay in the list, whatever their status.
 */
export function useJapanBuyQueue(held: ReadonlySet<string>): LiveList<JapanBuyRow> {
  const orders = useOpenOrders();
  const requests = useAdminV4ProxyRequests();
  const rows = useMemo(() => {
    const known = new Map(requests.rows.map((request) => [request.id, request]));
    return orders.rows
      .filter((order) => isInBuyQueue(order) || held.has(order.id))
      .sort(oldestFirst)
      .map((order) => ({
        id: order.id,
        order,
        request: known.get(order.itemId || order.id) ?? null,
      }));
  }, [orders.rows, requests.rows, held]);
  return { rows, ...combineStates(orders, requests) };
}

const WATCHED = query(collection(db, PRICE_WATCH), where("active", "==", true));

/** The items in Japan whose price staff watch, by name. */
export const usePriceWatchList = (): LiveList<PriceWatchItem> =>
  useLiveQuery(WATCHED, toPriceWatchItem, {
    tag: "[price watch] the list could not be read:",
    sort: (a, b) => a.title.localeCompare(b.title),
  });
