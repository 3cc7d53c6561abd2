/*
 * Leads staff from an order of kind "proxy" to the page where its work goes on. Kind and status
 * are checked first; then the buy queue and the Bangladesh desk are tested independently, and each
 * adds its own link.
 */
import { Link } from "react-router";
import { consolePaths, withQuery } from "../../../base/paths";
import type { Order } from "../../../order/order";
import { orderRef } from "../../../order/order-ref";
import { isAt, ORDER_STATUSES_ON_THE_WAY } from "../../../order/status";
import { isInBuyQueue } from "../../../proxy/buy-row";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { bdDeskStep } from "../bangladesh/desk-steps";

type JapanDeskLinkProps = {
  order: Order;
  /** Shorter, for a table row. */
  isInRow?: boolean;
};

/** Links a paid order from Japan to the desk that handles it. */
export function JapanDeskLink({ order, isInRow = false }: JapanDeskLinkProps) {
  // Other orders render nothing, not even the wrapper, so callers can place this component without
  // checking the order first.
  if (order.kind !== "proxy" || !isAt(ORDER_STATUSES_ON_THE_WAY, order)) return null;
  // The link passes this step along with the order's reference as `q`. Without a step there is no
  // link to that desk.
  const step = bdDeskStep(order);
  const look = isInRow ? `max-md:h-11! lg:h-8 ${BUTTON_SECONDARY_CLASS}` : BUTTON_PRIMARY_CLASS;
  return (
    <div>
      {isInBuyQueue(order) && (
        <Link to={withQuery(consolePaths.toBuy, { order: order.id })} className={look}>
          {isInRow ? "To the Japan desk" : "Go on at “To buy in Japan”"}
        </Link>
      )}
      {step && (
        <Link
          to={withQuery(consolePaths.bangladesh, { step, q: orderRef(order.id) })}
          className={look}
        >
          {isInRow ? "To the Bangladesh desk" : "Go on at the Bangladesh desk"}
        </Link>
      )}
    </div>
  );
}
