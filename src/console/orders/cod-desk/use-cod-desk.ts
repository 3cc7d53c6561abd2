import { useMemo } from "react";
import { otherOrdersFinder } from "../../../order/cod/cod-buyer-flags";
import { countCodStages, groupCodCheckouts } from "../../../order/cod/cod-checkout";
import { useCodCalls } from "../../../order/cod/live-cod-calls";
import { useStaffOrders } from "../../../order/staff-orders";
import { combineStates } from "../../../platform/live";
import { useSellerBalances } from "../../../seller/live-payouts";
import { sellerCodFeesOwed } from "../../../seller/seller-balance";

export function useCodDesk() {
  const orders = useStaffOrders();
  const called = useCodCalls();
  const counting = useSellerBalances();
  const { rows, isWhole } = orders;
  const shopOrders = useMemo(() => rows.filter(({ kind }) => kind === "shop"), [rows]);
  const checkouts = useMemo(
    () => groupCodCheckouts(shopOrders, called.calls),
    [shopOrders, called.calls],
  );
  return {
    checkouts,
    counts: useMemo(() => countCodStages(checkouts), [checkouts]),
    /**
     * Null until all orders have loaded: without the older ones, a regular buyer looks like a new
     * one.
     */
    otherOrdersOf: useMemo(
      () => (isWhole ? otherOrdersFinder(shopOrders) : null),
      [shopOrders, isWhole],
    ),
    fees: useMemo(() => sellerCodFeesOwed(counting.balances), [counting.balances]),
    /** Loading states of the checkouts and of the fees. */
    calling: combineStates(orders, called),
    counting,
  };
}
