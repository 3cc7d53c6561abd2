import { useMemo } from "react";
import { useElapsed } from "../lib/hooks";
import { SECOND_MS } from "../lib/time";
import type { LiveDocument } from "../platform/live";
import { useAuthUser } from "../platform/session";
import { useMyV4Orders } from "./live-orders";
import { findOrderGroup, type ShopOrderGroup } from "./order-group";

/** An order that was placed a moment ago may still be on its way into the list. */
const GRACE_MS = 5 * SECOND_MS;

/** The checkout with this order, if the signed-in visitor has placed it. */
export function useOrderGroup(orderId: string): LiveDocument<ShopOrderGroup> {
  const { user, loading } = useAuthUser();
  const { rows, ...orders } = useMyV4Orders(user?.uid);
  const isLate = useElapsed(GRACE_MS);
  const value = useMemo(() => findOrderGroup(rows, orderId) ?? null, [rows, orderId]);
  return { ...orders, value, loading: loading || orders.loading || !(value || isLate) };
}
