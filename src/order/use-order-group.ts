import { useMemo } from "react";
import { useElapsed } from "../lib/hooks";
import { SECOND_MS } from "../lib/time";
import { useAuthUser } from "../platform/session";
import { useMyV4Orders } from "./live-orders";
import { findOrderGroup, type ShopOrderGroup } from "./order-group";

/** An order that was placed a moment ago may still be on its way into the list. */
const GRACE_MS = 5 * SECOND_MS;

type OrderGroupState =
  | { state: "signedOut" | "loading" | "missing" }
  | { state: "failed"; retry: () => void }
  | { state: "found"; group: ShopOrderGroup };

/** The checkout with this order, live, if the visitor has placed it. */
export function useOrderGroup(orderId: string): OrderGroupState {
  const { user, loading } = useAuthUser();
  const orders = useMyV4Orders(user?.uid, "shop");
  const isLate = useElapsed(GRACE_MS);
  const group = useMemo(() => findOrderGroup(orders.rows, orderId), [orders.rows, orderId]);
  if (!loading && !user) return { state: "signedOut" };
  if (group) return { state: "found", group };
  if (orders.failed) return { state: "failed", retry: orders.retry };
  return { state: loading || orders.loading || !isLate ? "loading" : "missing" };
}
