/*
 * Turns an order, and the orders paid together with it, into the plain facts that a customer
 * message is written from. Sums over the whole group come first, then details of the one order are
 * laid over them. Facts that don't apply are left out as keys instead of being set to undefined,
 * while the report numbers fall back to an empty text. Nothing is stored or sent here.
 */
import { buyerOrderPath } from "../base/paths";
import { formatDayMonth } from "../lib/dhaka-dates";
import { resolveHttpUrl } from "../lib/links";
import { sumOf } from "../lib/numbers";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import type { OrderFacts } from "./customer-updates";
import type { Order } from "./order";
import { dueOf, extraAskedBdt, orderMoney } from "./order-money";
import { orderRef } from "./order-ref";
import { paidWorkOf } from "./paid-work";
import { askForExtra, isHeldForCustoms, toPayableOrder } from "./payable-orders";
import { isCodOrder } from "./payment-methods";
import { activePayments } from "./payments";
import { refundDueSince, refundPromisedBy } from "./refunds-due";
import { isSentBySeller } from "./seller-money";
import { ENDED_ORDER_STATUSES, isAt } from "./status";

/** One transfer pays for all unpaid parcels of a checkout, so the message asks for the total. */
function sumsOf(order: Order, together: readonly Order[]) {
  // The group has to contain the order itself: three parcels give otherItems 2. The last payment
  // adds up the final active payment of each order, with 0 for an order that has none, so a
  // transfer split as 500 and 300 over two parcels reads as 800.
  return {
    title: order.itemTitle,
    otherItems: together.length - 1,
    totalBdt: sumOf(together, ({ totalBdt }) => totalBdt),
    paidBdt: sumOf(together, (each) => orderMoney(each).paidBdt),
    dueBdt: dueOf(together),
    lastPaymentBdt: sumOf(
      together,
      ({ payments }) => activePayments(payments).at(-1)?.amountBdt ?? 0,
    ),
  };
}

/**
 * The facts for a message to the customer, including orders that are paid together with this one.
 */
export function updateFactsOf(order: Order, together: readonly Order[] = [order]): OrderFacts {
  const { tracking, weighIn, trackingPhotos } = order;
  const sums = sumsOf(order, together);
  // An ended order switches the message from what is still to be paid to what goes back.
  const hasEnded = isAt(ENDED_ORDER_STATUSES, order);
  const photoUrl = resolveHttpUrl(trackingPhotos.at(-1)?.url, MAIN_SITE_ORIGIN);
  // The order of the spreads matters. For an ended order, paidBdt replaces the group's sum with
  // the refundable amount of this order alone, while totalBdt, dueBdt and lastPaymentBdt still
  // cover the group.
  return {
    name: order.buyerName || "there",
    ref: orderRef(order.id),
    quantity: order.quantity,
    ...sums,
    // For an ended order, the customer is told the remaining refund.
    ...(hasEnded && {
      paidBdt: orderMoney(order).refundableBdt,
      refundBy: formatDayMonth(refundPromisedBy(refundDueSince(order))),
    }),
    cancelNote: order.cancelNote,
    ...(tracking && {
      carrier: tracking.carrierName,
      trackingNumber: tracking.trackingNumber,
      trackingUrl: tracking.trackingUrl,
    }),
    ...(weighIn && { weighKg: weighIn.chargedKg }),
    ...(weighIn?.outcome === "extra" && { extraBdt: extraAskedBdt(order) }),
    ...(weighIn?.outcome === "credit" && { creditBdt: weighIn.amountBdt }),
    ...(photoUrl && { photoUrl }),
    ...(order.kind !== "shop" && { page: buyerOrderPath(order) }),
    work: paidWorkOf(order),
    isLocal: isSentBySeller(order),
    isCash: isCodOrder(order),
    isHeld: isHeldForCustoms(order),
    reportedTrxId: toPayableOrder(order).report?.trxId ?? "",
    reportedExtraTrxId: askForExtra(order)?.report?.trxId ?? "",
  };
}
