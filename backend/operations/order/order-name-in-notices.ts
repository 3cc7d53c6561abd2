import type { Bilingual } from "../../../src/lib/sentence";
import { MINUTE_MS } from "../../../src/lib/time";
import { clipText } from "../../../src/lib/words";
import type { Order } from "../../../src/order/order";
import { customerRef } from "../../../src/order/order-ref";
import type { Store } from "../../store";
import { findOrders } from "./stored-orders";

/** All orders of the same checkout, including this one. */
const checkoutOf = (order: Order, store: Store): Order[] =>
  order.checkoutGroupId
    ? findOrders(store, { field: "checkoutGroupId", op: "==", value: order.checkoutGroupId })
    : [order];

const movedWith =
  ({ status, updatedAt }: Order) =>
  (other: Order): boolean =>
    other.status === status && other.updatedAt === updatedAt;

/**
 * The orders of the checkout that changed to the same status at the same moment, including this
 * one.
 */
export const movedTogether = (order: Order, store: Store): Order[] =>
  checkoutOf(order, store).filter(movedWith(order));

/**
 * The orders that travel with this one and reached its status within some minutes: sellers move a
 * parcel's orders one after the other.
 */
export const movedInParcel = (order: Order, store: Store): Order[] =>
  checkoutOf(order, store).filter(
    ({ status, sellerId, tracking, updatedAt }) =>
      status === order.status &&
      sellerId === order.sellerId &&
      tracking?.trackingNumber === order.tracking?.trackingNumber &&
      Math.abs(updatedAt - order.updatedAt) < 2 * MINUTE_MS,
  );

/** Limits notices to one when several orders of a checkout change at the same moment. */
export const sendsSharedNotice = (order: Order, store: Store): boolean =>
  movedTogether(order, store).every(({ id }) => id >= order.id);

/**
 * An order's name in notices: its number, and its item when the notice doesn't concern the whole
 * checkout.
 */
export function orderNameInNotices(order: Order, store: Store): Bilingual {
  const isForAll = checkoutOf(order, store).every(movedWith(order));
  const item = isForAll ? "" : ` (${clipText(order.itemTitle, 60)})`;
  const name = `#${customerRef(order)}${item}`;
  return { en: `Order ${name}`, bn: `অর্ডার ${name}` };
}
