/*
 * Warns on one order's page that other parcels of the same checkout still wait for their COD call,
 * and links to the desk that confirms them together.
 */
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { counted } from "../../../lib/words";
import { useCheckoutOrders } from "../../../order/live-orders";
import type { Order } from "../../../order/order";
import { Notice } from "../../../widgets/Notice";
import { awaitsCodCall } from "../rules/on-board";

/** Nobody should be called twice for what was ordered together. */
export function CashTogether({ order }: { order: Order }) {
  const { rows } = useCheckoutOrders(order);
  // The open order is left out, as the text counts “more” parcels. Those no longer awaiting a call
  // don't count either, and at 0 nothing is shown.
  const others = rows.filter((other) => other.id !== order.id && awaitsCodCall(other)).length;
  if (others === 0) return null;
  return (
    <Notice tone="info">
      {counted(others, "more parcel")} of this checkout must be confirmed, too. The{" "}
      <Link to={consolePaths.cashOnDelivery} className="underline">
        COD call desk
      </Link>{" "}
      confirms all that was ordered together after one call.
    </Notice>
  );
}
