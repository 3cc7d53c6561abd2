import { resolveHttpUrl } from "../lib/links";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import type { OrderFacts } from "./customer-updates";
import type { Order } from "./order";
import { extraAskedBdt, orderMoney } from "./order-money";
import { orderRef } from "./order-ref";
import { isCodOrder } from "./payment-methods";
import { activePayments } from "./payments";
import { isSentBySeller } from "./seller-money";
import { ENDED_ORDER_STATUSES, isAt } from "./status";

/** What a message to the customer can tell of the order. */
export function updateFactsOf(order: Order): OrderFacts {
  const { tracking, weighIn, trackingPhotos } = order;
  const { paidBdt, dueBdt, refundableBdt } = orderMoney(order);
  const last = activePayments(order.payments).at(-1);
  const photoUrl = resolveHttpUrl(trackingPhotos.at(-1)?.url, MAIN_SITE_ORIGIN);
  return {
    name: order.buyerName || "there",
    ref: orderRef(order.id),
    title: order.itemTitle,
    quantity: order.quantity,
    totalBdt: order.totalBdt,
    // Of an order that has ended, the customer waits for what is still to go back.
    paidBdt: isAt(ENDED_ORDER_STATUSES, order) ? refundableBdt : paidBdt,
    dueBdt,
    cancelNote: order.cancelNote,
    ...(last && { lastPaymentBdt: last.amountBdt }),
    ...(tracking && {
      carrier: tracking.carrierName,
      trackingNumber: tracking.trackingNumber,
      trackingUrl: tracking.trackingUrl,
    }),
    ...(weighIn && { weighKg: weighIn.chargedKg }),
    ...(weighIn?.outcome === "extra" && { extraBdt: extraAskedBdt(order) }),
    ...(weighIn?.outcome === "credit" && { creditBdt: weighIn.amountBdt }),
    ...(photoUrl && { photoUrl }),
    isLocal: isSentBySeller(order),
    isCash: isCodOrder(order),
  };
}
