/*
 * Shows the orders behind a chat-order link and lets a signed-in customer take them into their
 * account. Both operations go through `openLink`, which turns the token into stored orders or
 * rejects it. Until it is claimed, an order has a `buyerId` with the chat prefix; claiming
 * replaces that with the caller's uid. The link's own record isn't changed by this, so the link
 * keeps working.
 */
import { safeHttpUrl } from "../../../src/lib/links";
import { sumOf } from "../../../src/lib/numbers";
import { asNumber, asText, asTexts } from "../../../src/lib/records";
import { CHAT_BUYER_PREFIX } from "../../../src/order/buyer";
import { undeliveredOrders } from "../../../src/order/chat-order/link-payment";
import { guestMoneyBack } from "../../../src/order/money-back";
import type { ChatOrderLink } from "../../../src/order/operations";
import type { Order } from "../../../src/order/order";
import {
  isPaymentBeingChecked,
  parcelWeight,
  toPayableOrder,
} from "../../../src/order/payable-orders";
import { toPaymentDetails } from "../../../src/order/payment-details";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import type { Store } from "../../store";
import type { OperationContext } from "../handlers";
import { orderPath, storedOrder } from "./stored-orders";

/** The record with the orders of a chat-order link. */
export const chatLinkPath = (token: string): string => `chatOrderLinks/${token}`;

/** The order ids that a token gives access to; empty for an invalid token. */
export const ordersOfLink = ({ get }: Pick<Store, "get">, token: string): string[] =>
  /^[\w-]{16,64}$/.test(token) ? asTexts(get(chatLinkPath(token))?.orderIds) : [];

/**
 * Ids without a stored order are left out. A malformed token, an unknown one and a link with no
 * orders left all end in the same message.
 */
function openLink(store: Store, token: string): Order[] {
  const orders = ordersOfLink(store, token)
    .map((id) => storedOrder(store, id))
    .filter((order) => order !== null);
  if (orders.length === 0)
    reject("not-found", { en: "This link doesn’t work any more.", bn: "এই লিংকটি আর কাজ করছে না।" });
  return orders;
}

const isUnclaimed = ({ buyerId }: Order): boolean => buyerId.startsWith(CHAT_BUYER_PREFIX);

function shownOrder(store: Store, order: Order): ChatOrderLink["orders"][number] {
  // The picture, marketplace and price parts come from the proxy request, the state and the total
  // from the order itself. An order without a stored request is still shown, with an empty record
  // in its place.
  const request = store.get(`v4ProxyRequests/${order.itemId}`) ?? {};
  const { carrierName, trackingNumber, trackingUrl } = order.tracking ?? {};
  // Outside the unpaid statuses, a pending customs check or a reported payment is no longer shown.
  const isUnpaid = isAt(UNPAID_ORDER_STATUSES, order);
  const weight = parcelWeight(order);
  const money = guestMoneyBack(order);
  // Without a tracking number, weight or money back, the conditional spreads leave the key out
  // altogether instead of sending an empty value.
  return {
    id: order.id,
    title: order.itemTitle,
    imageUrl: asText(request.imageUrl),
    marketplace: asText(request.marketplace),
    priceJpy: asNumber(request.jpyPrice),
    quantity: order.quantity,
    itemBdt: asNumber(request.productCostBdt),
    feeBdt: asNumber(request.feeBdt),
    shippingBdt: asNumber(request.shippingBdt),
    customsBdt: order.customsBdt,
    totalBdt: order.totalBdt,
    status: order.status,
    customsPending: isUnpaid && order.customsCheck === "pending",
    ...(trackingNumber && {
      tracking: {
        carrierName: carrierName ?? "",
        trackingNumber,
        trackingUrl: safeHttpUrl(trackingUrl) ?? "",
      },
    }),
    paymentReported: isUnpaid && isPaymentBeingChecked(order),
    payment: toPayableOrder(order),
    ...(weight && { weight }),
    ...(money && { money }),
  };
}

/** Returns the orders of a chat-order link; the link alone gives access. */
export function getChatOrderLink(
  { token }: { token: string },
  { caller, store }: OperationContext,
): ChatOrderLink {
  const orders = openLink(store, asText(token));
  // `claimed` needs every order to have left the chat prefix, and `yours` needs every order to be
  // the caller's: with one of two orders claimed, both are false.
  return {
    name: asText(store.get(chatLinkPath(token))?.name),
    orders: orders.map((order) => shownOrder(store, order)),
    totalBdt: sumOf(undeliveredOrders(orders), ({ totalBdt }) => totalBdt),
    payment: toPaymentDetails(store.get("config/orderSettings") ?? undefined),
    claimed: !orders.some(isUnclaimed),
    yours: caller.uid !== null && orders.every(({ buyerId }) => buyerId === caller.uid),
  };
}

/**
 * Adds the orders of a chat-order link to the caller's account, unless they belong to another
 * one.
 */
export function claimChatOrders(
  { token }: { token: string },
  { caller: { uid }, store, now }: OperationContext,
): { ok: true } {
  if (!uid)
    reject("unauthenticated", {
      en: "Sign in to add this order to your account.",
      bn: "অর্ডারটি আপনার অ্যাকাউন্টে রাখতে সাইন ইন করুন।",
    });
  const orders = openLink(store, asText(token));
  // One order of another account rejects the whole claim before the first write, so the remaining
  // orders stay unclaimed too.
  if (!orders.every((order) => order.buyerId === uid || isUnclaimed(order))) {
    reject("already-exists", {
      en: "This order is saved in another Zemora account.",
      bn: "এই অর্ডারটি অন্য একটি Zemora অ্যাকাউন্টে রাখা আছে।",
    });
  }
  store.write((batch) => {
    const changes = { buyerId: uid, updatedAt: new Time(now) };
    // Orders that the caller already has are skipped, so claiming again changes nothing and still
    // answers ok.
    for (const { id, itemId } of orders.filter(isUnclaimed)) {
      batch.update(orderPath(id), changes);
      const request = `v4ProxyRequests/${itemId}`;
      // The request gets the same owner and time as its order, but is updated only if it is
      // stored.
      if (batch.get(request)) batch.update(request, changes);
    }
  });
  return { ok: true };
}
