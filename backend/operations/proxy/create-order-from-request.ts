/*
 * Turns a request into an order on the terms that staff agreed with the customer in a chat. The
 * typed values are checked first; then everything that depends on stored data happens in one step
 * of the store: finding an earlier order, fitting the price, writing the order and the request,
 * and recording a payment. The order and its request get the same amounts. If an order exists
 * already, it is returned as it is and the new terms are ignored.
 */
import { roundHalfUp } from "../../../src/lib/money";
import { asNumber, asRecord, asText } from "../../../src/lib/records";
import { cutText } from "../../../src/lib/words";
import { AGREED_CHANNELS } from "../../../src/order/channels";
import { newOrderFields } from "../../../src/order/new-order";
import type { Order } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import {
  type RecordedPayment,
  summarizeOrderPayments,
  validateRecordedPayment,
} from "../../../src/order/payments";
import { proxyOrderInput } from "../../../src/order/proxy-order";
import type { AgreedOrder, OrderOfRequest } from "../../../src/proxy/operations";
import {
  needsVariantChoice,
  type ProxyRequest,
  quotedPrice,
  toProxyRequest,
} from "../../../src/proxy/request";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import type { OperationContext } from "../handlers";
import { paymentRef, recordPayment } from "../order/record-payment";
import { orderPath, storedOrder } from "../order/stored-orders";
import { requireManager } from "../staff-call";
import { type LineCosts, spreadByPrice } from "./line-costs";

/**
 * Returns null if no payment was typed. The payment is measured against the full total, as for an
 * order on which nothing has been paid yet.
 */
function readPayment(typed: unknown, totalBdt: number): RecordedPayment | null {
  if (!typed) return null;
  const { amountBdt, method, ref, note } = asRecord(typed);
  const payment = {
    amountBdt: roundHalfUp(asNumber(amountBdt)),
    method: asText(method) as RecordedPayment["method"],
    ref: paymentRef(method, ref),
    note: cutText(asText(note).trim(), 200),
  };
  const due = summarizeOrderPayments({ totalBdt });
  const mistake = validateRecordedPayment(payment.amountBdt, due, payment.method, payment.ref);
  return mistake ? reject("invalid-argument", mistake) : payment;
}

function readAgreement(agreed: AgreedOrder) {
  // Rounded before it is compared, so 0.4 becomes 0 and is refused.
  const totalBdt = roundHalfUp(asNumber(agreed.totalBdt));
  if (totalBdt <= 0) reject("invalid-argument", "Type the order total.");
  const buyerName = cutText(asText(agreed.name).trim(), 120);
  const buyerPhone = asText(agreed.phone).trim().slice(0, 30);
  if (!buyerName || !buyerPhone) {
    reject("invalid-argument", "The customer name and phone are needed.");
  }
  // An unknown channel is stored as "other" rather than refused.
  const channel = AGREED_CHANNELS.find((name) => name === agreed.channel) ?? "other";
  const buyerAddress = cutText(asText(agreed.address).trim(), 500);
  return {
    totalBdt,
    payment: readPayment(agreed.payment, totalBdt),
    facts: { buyerName, buyerPhone, buyerAddress, channel, source: "chat" },
  };
}

/**
 * The amounts that the customer saw. An agreed extra is added in the same way as in a quotation.
 */
function agreedSums(request: ProxyRequest, totalBdt: number): LineCosts {
  // Starts from the quote, or else from the estimate. If there is neither, the whole total counts
  // as the item's cost and nothing is left to spread. With a quote of 12,448 and an agreed 13,000,
  // the remaining 552 is spread over the parts; the difference is negative if less was agreed.
  const { estimate } = request;
  const { productCostBdt, feeBdt, shippingBdt } = quotedPrice(request) ?? {
    productCostBdt: estimate?.itemBdt ?? totalBdt,
    feeBdt: estimate?.feeBdt ?? 0,
    shippingBdt: estimate?.deliveryBdt ?? 0,
  };
  // Each part is rounded before adding, so the subtotal is the exact sum of what is stored: 100.5
  // and 50.5 become 101 + 51 = 152, not 151.
  const [item, fee, delivery] = [productCostBdt, feeBdt, shippingBdt ?? 0].map(roundHalfUp) as [
    number,
    number,
    number,
  ];
  const subtotalBdt = item + fee + delivery;
  const seen = { productCostBdt: item, feeBdt: fee, shippingBdt: delivery, subtotalBdt };
  return spreadByPrice([seen], totalBdt - subtotalBdt)[0] as LineCosts;
}

const answerOf = (order: Order): OrderOfRequest => {
  const { paidBdt, dueBdt } = orderMoney(order);
  return { orderId: order.id, paidBdt, dueBdt, status: order.status };
};

/**
 * Creates the order for a request that the customer accepted in a chat. It has the request's id,
 * as when the customer accepts on the site, so a request can't become two orders.
 */
export function createOrderFromRequest(
  agreed: AgreedOrder,
  { caller, store, now }: OperationContext,
): OrderOfRequest {
  requireManager(caller, "marketplace", "create orders");
  const id = asText(agreed.requestId);
  const path = `v4ProxyRequests/${id}`;
  // Runs before the stored data is read, so even a repeated call needs a valid total, name and
  // phone.
  const { totalBdt, payment, facts } = readAgreement(agreed);

  // If anything in here is refused, including the payment at the end, neither the order nor the
  // accepted request remains.
  return store.together(() => {
    const stored = id ? store.get(path) : null;
    if (!stored) reject("not-found", "This request is no longer there.");
    const request = toProxyRequest({ id, data: () => stored });
    const time = new Time(now);
    const accept = { status: "accepted", updatedAt: time };
    // The request may name an order with another id, which is looked up before the request's own
    // id.
    const made = storedOrder(store, request.orderId || id);
    if (made) {
      // A request can be reopened after its order was made. It is closed again here, but its
      // amounts stay as they were.
      if (request.status !== "accepted") {
        store.write((batch) => batch.update(path, { ...accept, orderId: made.id }));
      }
      return { ...answerOf(made), already: true };
    }
    // Comes after the search for an existing order, so a repeated call still gets its answer when
    // the item has since sold out.
    if (request.status === "unavailable") {
      reject("failed-precondition", "This item is sold out. Reopen the request first.");
    }

    // An empty field keeps the choice that the customer made in the request.
    const variant = cutText(asText(agreed.variant).trim(), 500) || request.variant;
    if (needsVariantChoice({ ...request, variant })) {
      reject("invalid-argument", "Write the size or colour that the customer wants.");
    }

    const sums = agreedSums(request, totalBdt);
    // The later values win: the agreed sums replace the stored ones, and the name, phone and
    // address from the chat replace those of the request.
    const input = { ...proxyOrderInput(id, { ...stored, ...sums }), ...facts };
    store.write((batch) => {
      batch.set(orderPath(id), {
        ...newOrderFields(input, id, null, now),
        createdAt: time,
        updatedAt: time,
      });
      batch.update(path, { ...sums, ...accept, ...(variant && { variant }), orderId: id });
    });
    // A separate step, so that the customer gets the usual notice about the payment.
    const order = storedOrder(store, id) as Order;
    if (payment) recordPayment(store, order, payment, { caller, now });
    // Read again, because the payment may have changed the paid amount and the status since the
    // order was created.
    return answerOf(storedOrder(store, id) as Order);
  });
}
