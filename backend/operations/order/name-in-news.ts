import type { Bilingual } from "../../../src/lib/sentence";
import { clipText } from "../../../src/lib/words";
import type { Order } from "../../../src/order/order";
import { customerRef } from "../../../src/order/order-ref";
import type { Store } from "../../store";
import { findOrders } from "./stored-orders";

/** All that was ordered together, the order itself as well. */
const checkoutOf = (order: Order, store: Store): Order[] =>
  order.checkoutGroupId
    ? findOrders(store, { field: "checkoutGroupId", op: "==", value: order.checkoutGroupId })
    : [order];

const movedWith =
  ({ status, updatedAt }: Order) =>
  (other: Order): boolean =>
    other.status === status && other.updatedAt === updatedAt;

/** The orders of its checkout to which the same has happened at the same moment, itself as well. */
export const movedTogether = (order: Order, store: Store): Order[] =>
  checkoutOf(order, store).filter(movedWith(order));

/** The buyer hears once of what happens to a whole checkout at the same moment. */
export const isFirstOfItsMove = (order: Order, store: Store): boolean =>
  movedTogether(order, store).every(({ id }) => id >= order.id);

/**
 * How news calls an order: by the number of its purchase, and by its item as well when the news isn't
 * for all that was ordered together.
 */
export function nameInNews(order: Order, store: Store): Bilingual {
  const isForAll = checkoutOf(order, store).every(movedWith(order));
  const item = isForAll ? "" : ` (${clipText(order.itemTitle, 60)})`;
  const name = `#${customerRef(order)}${item}`;
  return { en: `Order ${name}`, bn: `অর্ডার ${name}` };
}
