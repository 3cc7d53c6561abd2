/*
 * Shows how many Cash on Delivery checkouts still need a call, with links to the call desk and to
 * each order. The number counts checkouts while the list below it names orders, so the two can
 * differ.
 */
import { memo } from "react";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import { Notice } from "../../../widgets/Notice";

/** Links to the desk with Cash on Delivery orders that need a call. */
export const CodBanner = memo(function CodBanner({ orders }: { orders: Order[] }) {
  // Orders of one checkout share a group id and need one call. Three orders, two of them in the
  // same group and one with no group, give 2; an empty group id falls back to the order's own id.
  const count = new Set(orders.map(({ id, checkoutGroupId }) => checkoutGroupId || id)).size;
  // Drawing nothing lets the page hide the strip around the banners when the other boxes are empty
  // too.
  if (count === 0) return null;
  return (
    <Notice tone="info" className="grow max-lg:basis-full lg:items-center lg:rounded-[9px] lg:py-1">
      <div className="flex flex-wrap items-baseline gap-x-4">
        <Link to={consolePaths.cashOnDelivery} className="block">
          <b>
            {count} Cash on Delivery checkout{count === 1 ? "" : "s"}
          </b>{" "}
          <span className="max-sm:hidden lg:sr-only">
            waiting for a confirmation call — they are on the COD call desk, not in this list.
          </span>{" "}
          <span className="whitespace-nowrap font-semibold underline">Open →</span>
        </Link>
        <details className="max-sm:hidden">
          <summary className="cursor-pointer">Their orders</summary>
          <span className="flex flex-wrap gap-x-4">
            {orders.map(({ id }) => (
              <Link key={id} to={consolePaths.order(id)} className="py-2 underline">
                {orderShortRef(id)}
              </Link>
            ))}
          </span>
        </details>
      </div>
    </Notice>
  );
});
