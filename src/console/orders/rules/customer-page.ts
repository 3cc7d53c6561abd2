import { consolePaths, withQuery } from "../../../base/paths";
import { digitsOf } from "../../../lib/phone";
import { accountOf } from "../../../order/buyer";
import type { Order } from "../../../order/order";

/** Links to an order on the customer's page. Guests are identified by phone number. */
export function customerPageOf(order: Order): string {
  const digits = digitsOf(order.buyerPhone);
  const key = accountOf(order) || (digits ? `phone:${digits}` : order.buyerId);
  return key
    ? withQuery(consolePaths.customer(encodeURIComponent(key)), { order: order.id })
    : consolePaths.allOrders;
}
