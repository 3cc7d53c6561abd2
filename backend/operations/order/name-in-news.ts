import { clipText } from "../../../src/lib/words";
import type { Order } from "../../../src/order/order";
import { customerRef } from "../../../src/order/order-ref";
import type { Store } from "../../store";
import { findOrders } from "./stored-orders";

/** All that was ordered together, the order itself as well. */
const checkoutOf = ({ checkoutGroupId }: Order, store: Store): Order[] =>
  checkoutGroupId
    ? findOrders(store, { field: "checkoutGroupId", op: "==", value: checkoutGroupId })
    : [];

const movedWith =
  ({ status, updatedAt }: Order) =>
  (other: Order): boolean =>
    other.status === status && other.updatedAt === updatedAt;

/** The buyer hears once of what happens to a whole checkout at the same moment. */
export const isFirstOfItsMove = (order: Order, store: Store): boolean =>
  checkoutOf(order, store)
    .filter(movedWith(order))
    .every(({ id }) => id >= order.id);

/**
 * How news calls an order: by the number of its purchase, and by its item as well when the news isn't
 * for all that was ordered together.
 */
export function nameInNews(order: Order, store: Store): string {
  const number = `Order #${customerRef(order)}`;
  const isForAll = checkoutOf(order, store).every(movedWith(order));
  return isForAll ? number : `${number} (${clipText(order.itemTitle, 60)})`;
}
