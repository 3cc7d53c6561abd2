import { useMemo } from "react";
import { useElapsed } from "../lib/hooks";
import { SECOND_MS } from "../lib/time";
import type { LiveDocument } from "../platform/live";
import { useAuthUser } from "../platform/session";
import { useMyV4Orders } from "./live-orders";
import { findOrderGroup, type ShopOrderGroup } from "./order-group";

/** A new order can take a moment to appear in the live list. */
const GRACE_MS = 5 * SECOND_MS;

/** The checkout that contains this order, if the signed-in visitor placed it. */
export function useOrderGroup(orderId: string): LiveDocument<ShopOrderGroup> {
  const { user, loading } = useAuthUser();
  const { rows, ...orders } = useMyV4Orders(user?.uid);
  const isLate = useElapsed(GRACE_MS);
  const value = useMemo(() => findOrderGroup(rows, orderId) ?? null, [rows, orderId]);
  return { ...orders, value, loading: loading || orders.loading || !(value || isLate) };
}
