/*
 * Finds the order that shows that a caller has bought an item. Orders of both checkouts are
 * brought into one shape, Purchase, and only paid ones are let through. requireOwnPurchase then
 * chooses among them by the caller's account or, if an order number is given, by that number and
 * the phone.
 */
import { asList, asRecord, asText } from "../../src/lib/records";
import { customerRef } from "../../src/order/order-ref";
import { isAt, PAID_ORDER_STATUSES } from "../../src/order/status";
import { reject } from "../errors";
import { storedOrder } from "../operations/order/stored-orders";
import type { Store } from "../store";
import type { WorkerContext } from "./endpoint";
import { findGuestOrder } from "./find-guest-order";

/** A paid order of an item. */
export type Purchase = {
  orderId: string;
  /** The number that the customer knows. */
  orderNumber: string;
  /**
   * Compared with the caller's account when no order number is given.
   */
  uid: string;
  customerName: string;
  phone: string;
};

/**
 * The query only supplies IDs; storedOrder then reads each order in full. Those it can't give are
 * dropped first, because the check of the status needs an order.
 */
const ordersOf = (store: Store, itemId: string): Purchase[] =>
  store
    .find({
      collection: "v4ProxyRequests",
      where: [{ field: "productId", op: "==", value: itemId }],
    })
    .map(({ id }) => storedOrder(store, id))
    .filter((order) => order !== null)
    .filter((order) => isAt(PAID_ORDER_STATUSES, order))
    .map((order) => ({
      orderId: order.id,
      orderNumber: customerRef(order),
      uid: order.buyerId,
      customerName: order.buyerName,
      phone: order.buyerPhone,
    }));

/** Orders of the older checkout may contain several items. */
const olderOrdersOf = (store: Store, itemId: string): Purchase[] =>
  store
    .find({ collection: "orders" })
    .filter(
      ({ data }) =>
        data.paymentStatus === "verified" &&
        data.orderStatus !== "cancelled" &&
        asList(data.items).some((item) => asRecord(item).itemId === itemId),
    )
    .map(({ id, data }) => ({
      orderId: id,
      orderNumber: asText(data.orderNumber),
      uid: asText(data.userId),
      customerName: asText(asRecord(data.customer).name),
      phone: asText(asRecord(data.customer).mobile),
    }));

/**
 * The order with which the caller bought the item: one of their account, or the one that a guest
 * proves with its number and the last four digits of their phone number.
 */
export function requireOwnPurchase(
  input: Record<string, unknown>,
  context: WorkerContext,
): Purchase {
  const { caller, store } = context;
  const itemId = asText(input.itemId);
  // Without an item nothing is searched, so the caller is refused below. Orders of the current
  // checkout stand first and win if both have a match.
  const purchases = itemId ? [...ordersOf(store, itemId), ...olderOrdersOf(store, itemId)] : [];
  // Trimmed first, so that the # is at the start when it is removed: " #ab12 " becomes "AB12".
  const orderNumber = asText(input.orderNumber).trim().replace(/^#/, "").toUpperCase();
  if (!orderNumber) {
    return (
      purchases.find(({ uid }) => uid === caller.uid) ??
      reject("permission-denied", {
        en: "We couldn't find a qualifying order for this item on your account.",
        bn: "আপনার অ্যাকাউন্টে এই পণ্যের কোনো অর্ডার পাওয়া যায়নি।",
      })
    );
  }
  // A given number decides even for callers with an account. If no order fits, one message covers
  // both a wrong number and a wrong phone.
  const numbered = purchases.filter((purchase) => purchase.orderNumber === orderNumber);
  return (
    findGuestOrder(numbered, ({ phone }) => phone, { orderNumber, phone: input.phone }, context) ??
    reject("permission-denied", {
      en: "We couldn't find an order of this item with that number and phone.",
      bn: "এই অর্ডার নম্বর ও ফোন নম্বরে পণ্যটির কোনো অর্ডার পাওয়া যায়নি।",
    })
  );
}
