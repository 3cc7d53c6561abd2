import { useEffect, useState } from "react";
import { useLocation } from "react-router";
import { useAuthUser } from "../../../platform/session";
import { readHandOver } from "../last-order";
import { useOwnPicksOrderByNumber } from "../live-order";
import { lastDigitsOf, type PicksOrder } from "../picks-order";
import { trackPicksOrder } from "../track-order";

/**
 * The order with a number: its owner follows it, anybody else opens it by the digits of its mobile
 * number, or has it from the page where it was placed.
 */
export function useTrackedOrder(orderNumber: string) {
  const { state } = useLocation();
  const { user, loading } = useAuthUser();
  const [opened, setOpened] = useState(() => {
    const handed = readHandOver(state);
    return handed?.orderNumber === orderNumber ? handed : null;
  });
  const own = useOwnPicksOrderByNumber(user?.uid, orderNumber);
  const [ownOrder] = own.rows;

  // What was handed over is as old as the tab.
  const [handedDigits] = useState(() => opened && lastDigitsOf(opened.customer));
  useEffect(() => {
    if (!handedDigits) return;
    let isCurrent = true;
    trackPicksOrder(orderNumber, handedDigits).then((answer) => {
      if (isCurrent && answer.ok) setOpened(answer.data);
    });
    return () => {
      isCurrent = false;
    };
  }, [orderNumber, handedDigits]);

  const order: PicksOrder | null = ownOrder ?? opened;
  return {
    order,
    isOwner: ownOrder !== undefined,
    /** Whether it is still to be found out who looks at it. */
    loading: !order && (loading || own.loading),
    setOpened,
  };
}
