/*
 * Joins live orders, COD call records and seller balances with a searched history answer into the
 * data of one desk. Shop orders and calls are grouped into checkouts, and the stage counts are
 * taken from those same groups, so list and counts agree. Orders and calls share one loading
 * state; the balances keep their own.
 */
import { useMemo } from "react";
import { type CodStage, countCodStages, groupCodCheckouts } from "../../../order/cod/cod-checkout";
import { useCodCalls } from "../../../order/cod/live-cod-calls";
import { useOpenOrders } from "../../../order/staff-orders";
import { useOrderAnswer } from "../../../order/use-order-answer";
import { combineStates } from "../../../platform/live";
import { useSellerBalances } from "../../../seller/live-payouts";
import { sellerCodFeesOwed } from "../../../seller/seller-balance";

/** The desk's records, with those finished checkouts of the stage that match the search. */
export function useCodDesk(stage: CodStage | null, q: string) {
  const orders = useOpenOrders();
  const called = useCodCalls();
  const counting = useSellerBalances();
  const history = useOrderAnswer("codHistory", { stage, q });
  const checkouts = useMemo(
    () =>
      groupCodCheckouts(
        orders.rows.filter(({ kind }) => kind === "shop"),
        called.calls,
      ),
    [orders.rows, called.calls],
  );
  // Both are undefined until the history has answered, so finished checkouts have no count yet,
  // rather than a false zero.
  const { confirmed, cancelled } = history.value?.counts ?? {};
  return {
    checkouts,
    history,
    counts: useMemo(
      () => ({ ...countCodStages(checkouts), confirmed, cancelled }),
      [checkouts, confirmed, cancelled],
    ),
    fees: useMemo(() => sellerCodFeesOwed(counting.balances), [counting.balances]),
    /** Loading states of the checkouts and of the fees. */
    calling: combineStates(orders, called),
    counting,
  };
}
