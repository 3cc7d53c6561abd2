import { Link } from "react-router";
import { consolePaths, withQuery } from "../../../base/paths";
import type { Order } from "../../../order/order";
import { orderRef } from "../../../order/order-ref";
import { isAt, ORDER_STATUSES_ON_THE_WAY } from "../../../order/status";
import { isInBuyQueue } from "../../../proxy/buy-row";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { bdDeskStep } from "../bangladesh/desk-steps";

/** Links a paid order from Japan to the desk that handles it. */
export function JapanDeskLink({ order }: { order: Order }) {
  if (order.kind !== "proxy" || !isAt(ORDER_STATUSES_ON_THE_WAY, order)) return null;
  const step = bdDeskStep(order);
  return (
    <div>
      {isInBuyQueue(order) && (
        <Link
          to={withQuery(consolePaths.toBuy, { order: order.id })}
          className={BUTTON_PRIMARY_CLASS}
        >
          Go on at “To buy in Japan”
        </Link>
      )}
      {step && (
        <Link
          to={withQuery(consolePaths.bangladesh, { step, q: orderRef(order.id) })}
          className={BUTTON_PRIMARY_CLASS}
        >
          Go on at the Bangladesh desk
        </Link>
      )}
    </div>
  );
}
