import { resolveHttpUrl } from "../../../lib/links";
import {
  suggestUpdateTemplate,
  type UpdateFacts,
  type UpdateTemplateKey,
} from "../../../order/customer-updates";
import type { Order } from "../../../order/order";
import { extraAskedBdt, extraDueBdt, orderMoney } from "../../../order/order-money";
import { orderRef } from "../../../order/order-ref";
import { isCodOrder } from "../../../order/payment-methods";
import { activePayments } from "../../../order/payments";
import { ENDED_ORDER_STATUSES, isAt } from "../../../order/status";
import { MAIN_SITE_ORIGIN } from "../../../platform/settings";

/** What a message to the customer can tell of the order. */
export function updateFactsOf(order: Order): Omit<UpdateFacts, "bkashNumber"> {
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
  };
}

/**
 * The message that fits the order as it stands. None does for cash at the door before the parcel
 * leaves: they all speak of a payment.
 */
export function fittingMessage(order: Order): UpdateTemplateKey | null {
  const { status, weighIn, japanArrivedAt } = order;
  if (extraDueBdt(order) > 0) return "weigh_extra";
  if (status === "processing" && weighIn?.outcome === "credit") return "weigh_credit";
  if (status === "processing" && japanArrivedAt > 0) return "arrived_japan";
  const hasLeft = isAt(["shipped", "in_transit", "delivered", "completed", "cancelled"], order);
  if (isCodOrder(order) && !hasLeft) return null;
  return suggestUpdateTemplate(status, orderMoney(order));
}
