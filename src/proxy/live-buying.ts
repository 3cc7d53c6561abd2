import { collection, query, where } from "firebase/firestore";
import { useMemo } from "react";
import { oldestFirst } from "../lib/time";
import type { Order } from "../order/order";
import { useOpenOrders } from "../order/staff-orders";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { isInBuyQueue, type JapanBuyRow } from "./buy-row";
import { useProxyRequestsById } from "./live-requests";
import { PRICE_WATCH, type PriceWatchItem, toPriceWatchItem } from "./price-watch-item";

const requestIdOf = ({ id, itemId }: Order): string => itemId || id;

/**
 * The orders that staff in Japan still have to buy, receive or weigh, oldest first. `held` orders
 * stay in the list, whatever their status.
 */
export function useJapanBuyQueue(held: ReadonlySet<string>): LiveList<JapanBuyRow> {
  const { rows: open, ...state } = useOpenOrders();
  const orders = useMemo(
    () => open.filter((order) => isInBuyQueue(order) || held.has(order.id)).sort(oldestFirst),
    [open, held],
  );
  const requests = useProxyRequestsById(orders.map(requestIdOf));
  const rows = useMemo(
    () =>
      orders.flatMap((order) => {
        const request = requests.get(requestIdOf(order));
        return request === undefined ? [] : [{ id: order.id, order, request }];
      }),
    [orders, requests],
  );
  const isFirstRead = orders.length > 0 && rows.length === 0;
  return { rows, ...state, loading: state.loading || isFirstRead };
}

const WATCHED = query(collection(db, PRICE_WATCH), where("active", "==", true));

/** The items in Japan whose price staff watch, by name. */
export const usePriceWatchList = (): LiveList<PriceWatchItem> =>
  useLiveQuery(WATCHED, toPriceWatchItem, {
    tag: "[price watch] the list could not be read:",
    sort: (a, b) => a.title.localeCompare(b.title),
  });
