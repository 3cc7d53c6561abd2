import { digitsOf } from "../../src/lib/phone";
import { asList, asRecord, asText } from "../../src/lib/records";
import { MINUTE_MS } from "../../src/lib/time";
import { orderRef } from "../../src/order/order-ref";
import { isPaidOrder } from "../../src/order/order-review";
import { PlatformError } from "../errors";
import { storedOrder } from "../operations/order/stored-orders";
import type { Store } from "../store";
import type { WorkerContext } from "./endpoint";
import { createLimit } from "./limits";

/** Somebody's paid order of an item. */
export type Purchase = {
  orderId: string;
  /** As its customer knows it. */
  orderNumber: string;
  uid: string;
  customerName: string;
  phone: string;
};

const ordersOf = (store: Store, itemId: string): Purchase[] =>
  store
    .find({
      collection: "v4ProxyRequests",
      where: [{ field: "productId", op: "==", value: itemId }],
    })
    .map(({ id }) => storedOrder(store, id))
    .filter((order) => order !== null)
    .filter(isPaidOrder)
    .map((order) => ({
      orderId: order.id,
      orderNumber: orderRef(order.checkoutGroupId || order.id),
      uid: order.buyerId,
      customerName: order.buyerName,
      phone: order.buyerPhone,
    }));

/** Orders of the older checkout hold several items each. */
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

/** Four digits are soon guessed, so wrong ones are counted for the order and for the caller. */
const wrongTries = createLimit(8, 15 * MINUTE_MS);

const refuse = (sentence: string): never => {
  throw new PlatformError("permission-denied", sentence);
};

/**
 * The order by which the caller has bought an item: one of the account, or the one whose number and
 * last four phone digits a guest gives. An unknown order and wrong digits get the same answer.
 */
export function provenPurchase(
  input: Record<string, unknown>,
  { caller, store, address, now }: Pick<WorkerContext, "caller" | "store" | "address" | "now">,
): Purchase {
  const itemId = asText(input.itemId);
  const purchases = itemId ? [...ordersOf(store, itemId), ...olderOrdersOf(store, itemId)] : [];
  const orderNumber = asText(input.orderNumber).trim().replace(/^#/, "").toUpperCase();
  if (!orderNumber) {
    return (
      (caller && purchases.find(({ uid }) => uid === caller.uid)) ??
      refuse("We couldn't find a qualifying order for this item on your account.")
    );
  }

  const digits = digitsOf(asText(input.phone));
  const counted = [`order ${orderNumber}`, `caller ${address}`];
  if (counted.some((key) => wrongTries.isReached(key, now))) {
    refuse("Too many tries. Please wait 15 minutes and try again.");
  }
  const isOurs = (purchase: Purchase) =>
    purchase.orderNumber === orderNumber &&
    digits.length === 4 &&
    digitsOf(purchase.phone).endsWith(digits);
  const found = purchases.find(isOurs);
  if (found) return found;
  for (const key of counted) wrongTries.count(key, now);
  return refuse("We couldn't find an order of this item with that number and phone.");
}
