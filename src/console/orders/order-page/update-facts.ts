import { resolveHttpUrl } from "../../../lib/links";
import {
  type OrderFacts,
  suggestUpdateTemplate,
  type UpdateTemplateKey,
} from "../../../order/customer-updates";
import type { Order } from "../../../order/order";
import { extraAskedBdt, extraDueBdt, orderMoney } from "../../../order/order-money";
import { orderRef } from "../../../order/order-ref";
import { isCodOrder } from "../../../order/payment-methods";
import { activePayments } from "../../../order/payments";
import { isSentBySeller } from "../../../order/seller-money";
import { ENDED_ORDER_STATUSES, isAt } from "../../../order/status";
import { MAIN_SITE_ORIGIN } from "../../../platform/settings";
import { awaitsPayment } from "./next-step";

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

/** The message that fits the order as it stands; null when none does. */
export function fittingMessage(order: Order): UpdateTemplateKey | null {
  const { status, weighIn, japanArrivedAt } = order;
  const isUnpaid = awaitsPayment(order);
  if (status === "cancelled") return "cancelled";
  // Of a deposit that is paid, its bid tells.
  if (order.kind === "deposit") return isUnpaid ? "payment_reminder" : null;
  // These speak of a payment by transfer.
  if (isCodOrder(order) && (isUnpaid || status === "confirmed")) return null;
  if (status === "refunded") return null;
  if (status === "completed") return "thank_you";
  if (extraDueBdt(order) > 0) return "weigh_extra";
  if (status === "processing" && weighIn?.outcome === "credit") return "weigh_credit";
  if (status === "processing" && japanArrivedAt > 0) return "arrived_japan";
  return suggestUpdateTemplate(status, orderMoney(order));
}
