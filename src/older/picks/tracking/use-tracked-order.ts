import { useEffect, useState } from "react";
import { useLocation } from "react-router";
import { useAuthUser } from "../../../platform/session";
import { readOrderState } from "../last-order";
import { useOwnPicksOrderByNumber } from "../live-order";
import { lastDigitsOf, type PicksOrder } from "../picks-order";
import { trackPicksOrder } from "../track-order";

/**
 * Returns the order with a number. Its owner reads it live. Other people open it with the last
 * digits of its phone number, or get it from the page where they placed it.
 */
export function useTrackedOrder(orderNumber: string) {
  const { state } = useLocation();
  const { user, loading } = useAuthUser();
  const [opened, setOpened] = useState(() => {
    const handed = readOrderState(state);
    return handed?.orderNumber === orderNumber ? handed : null;
  });
  const own = useOwnPicksOrderByNumber(user?.uid, orderNumber);
  const [ownOrder] = own.rows;

  // The order from the previous page may be outdated, so load it again.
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
    /** True until the signed-in user and their orders are known. */
    loading: !order && (loading || own.loading),
    setOpened,
  };
}
