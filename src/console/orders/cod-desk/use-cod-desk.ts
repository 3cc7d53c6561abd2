import { useMemo } from "react";
import { otherOrdersFinder } from "../../../order/cod/cod-buyer-flags";
import { countCodStages, groupCodCheckouts } from "../../../order/cod/cod-checkout";
import { useCodCalls } from "../../../order/cod/live-cod-calls";
import { useAdminV4Orders } from "../../../order/live-orders";
import { joinStates } from "../../../platform/live";
import { sellerCodFeesOwed } from "../../../seller/cod-fees";
import { useAdminAllV4Payouts } from "../../../seller/payouts";

/** All that the desk shows, live. */
export function useCodDesk() {
  const orders = useAdminV4Orders();
  const called = useCodCalls();
  const payouts = useAdminAllV4Payouts();
  const { rows } = orders;
  const shopOrders = useMemo(() => rows.filter(({ kind }) => kind === "shop"), [rows]);
  const checkouts = useMemo(
    () => groupCodCheckouts(shopOrders, called.calls),
    [shopOrders, called.calls],
  );
  return {
    checkouts,
    counts: useMemo(() => countCodStages(checkouts), [checkouts]),
    otherOrdersOf: useMemo(() => otherOrdersFinder(shopOrders), [shopOrders]),
    fees: useMemo(
      () =>
        sellerCodFeesOwed(shopOrders, new Set(payouts.rows.flatMap(({ orderIds }) => orderIds))),
      [shopOrders, payouts.rows],
    ),
    /** Of the checkouts, and of the fees. */
    calling: joinStates(orders, called),
    counting: joinStates(orders, payouts),
  };
}
