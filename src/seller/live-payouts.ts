import { collection, limit, orderBy, query, where } from "firebase/firestore";
import { documentOf } from "../lib/record-table";
import { newestFirst } from "../lib/time";
import { useOrderAnswer } from "../order/use-order-answer";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import type { SellerOperations } from "./operations";
import { PAYOUT, type SellerPayout } from "./payout";

export const PAYOUTS = "v4Payouts";

const readPayout = documentOf(PAYOUT);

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

const NEWEST = query(collection(db, PAYOUTS), orderBy("createdAt", "desc"), limit(1));

const NO_BALANCES: ReturnType<SellerOperations["sellerBalances"]> = {
  balances: [],
  held: [],
  payouts: [],
  payoutCount: 0,
};

/**
 * The balances between Zemora and its sellers, and the newest payouts, for staff. The back end
 * calculates them, because an open order may have been settled long ago.
 */
export function useSellerBalances({ listening = true, payouts = 0 } = {}) {
  const [newest] = useLiveQuery(listening && NEWEST, readPayout, {
    tag: "[v4 payouts] the newest payout could not be read:",
  }).rows;
  const after = newest?.id ?? "";
  const { value, ...state } = useOrderAnswer(
    "sellerBalances",
    listening ? { payouts, after } : null,
  );
  return { ...state, ...(value ?? NO_BALANCES) };
}
