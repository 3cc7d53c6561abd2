import { collection, query, where } from "firebase/firestore";
import { useMemo } from "react";
import { useNow } from "../lib/hooks";
import { documentOf } from "../lib/record-table";
import { HOUR_MS, newestFirst } from "../lib/time";
import type { HeldSale } from "../order/seller-money";
import { useOpenOrders } from "../order/staff-orders";
import { db } from "../platform/handles";
import { combineStates, type LiveList, type LiveState, useLiveQuery } from "../platform/live";
import { PAYOUT, type SellerPayout } from "./payout";
import { heldSales, type SellerBalance, sellerBalances } from "./seller-balance";

export const PAYOUTS = "v4Payouts";

const readPayout = documentOf(PAYOUT);

const useAdminAllV4Payouts = (listening = true): LiveList<SellerPayout> =>
  useLiveQuery(listening && collection(db, PAYOUTS), readPayout, {
    tag: "[v4 payouts] useAdminAllV4Payouts failed:",
    sort: newestFirst,
  });

/** A seller's payouts, newest first. */
export const useV4PayoutsForSeller = (
  sellerId: string | null | undefined,
): LiveList<SellerPayout> =>
  useLiveQuery(
    sellerId && query(collection(db, PAYOUTS), where("sellerId", "==", sellerId)),
    readPayout,
    { tag: "[v4 payouts] useV4PayoutsForSeller failed:", sort: newestFirst },
  );

/** The payouts that settled an order, newest first, for staff. */
export const usePayoutsOfOrder = (orderId: string): LiveList<SellerPayout> =>
  useLiveQuery(
    orderId && query(collection(db, PAYOUTS), where("orderIds", "array-contains", orderId)),
    readPayout,
    { tag: "[v4 payouts] usePayoutsOfOrder failed:", sort: newestFirst },
  );

type SellerBalances = LiveState & {
  balances: SellerBalance[];
  held: HeldSale[];
  /** The payouts that the balances are calculated from. */
  payouts: LiveList<SellerPayout>;
};

/**
 * The balances between Zemora and its sellers, for staff. An order stays open until its seller is
 * paid. Without the payouts there are no balances, because settled orders would look unpaid.
 */
export function useSellerBalances(listening = true): SellerBalances {
  const orders = useOpenOrders(listening);
  const payouts = useAdminAllV4Payouts(listening);
  const state = combineStates(orders, payouts);
  const isThere = listening && !state.loading && !state.failed;
  const now = useNow(HOUR_MS);
  const sums = useMemo(() => {
    if (!isThere) return { balances: [], held: [] };
    return {
      balances: sellerBalances(orders.rows, payouts.rows, now),
      held: heldSales(orders.rows, payouts.rows, now),
    };
  }, [isThere, orders.rows, payouts.rows, now]);
  return { ...state, ...sums, payouts };
}
