/*
 * Puts money that came in, but isn't fully assigned yet, on an order chosen by staff. The stored
 * payment is loaded and its free remainder worked out. That remainder is then either recorded in
 * shares on the order and those paid with it, or settled as an extra payment for the weighed
 * parcel. When nothing is free, the answer depends on whether the money is already on this order
 * or somewhere else.
 */
import { asText } from "../../../../src/lib/records";
import {
  INCOMING_PAYMENT,
  type IncomingPayment,
  unallocatedBdt,
} from "../../../../src/order/incoming-payment";
import type { Order } from "../../../../src/order/order";
import { orderShortRef } from "../../../../src/order/order-ref";
import { placementOf, placingProblem } from "../../../../src/order/place-payment";
import { reject } from "../../../errors";
import type { Store } from "../../../store";
import { AUTOMATIC_AUTHOR, allocationsToOrder, findAllocations, ordersOf } from "../allocations";
import { checkIsOwn } from "../claim-transaction";
import { paidElsewhere } from "../paid-elsewhere";
import { INCOMING_PAYMENTS } from "../payments";
import { recordPayment } from "../record-payment";
import { settleExtra } from "../settle-payment";
import { maybePaidWith, updateOrder } from "../stored-orders";
import { type Action, ALREADY_DONE } from "./action";

export const storedPayment = ({ get }: Pick<Store, "get">, id: unknown): IncomingPayment => {
  // An empty id skips the read and is rejected like an unknown one.
  const stored = asText(id) && get(`${INCOMING_PAYMENTS}/${asText(id)}`);
  return stored
    ? { id: asText(id), ...INCOMING_PAYMENT(stored) }
    : reject("not-found", "This payment does not exist.");
};

/** A colleague was faster: tells who, and where the money is now. */
export function rejectAllocated(store: Store, { trxId, sentBack }: IncomingPayment): never {
  // A payment that was sent back has no place to name, so this comes before the search for an
  // order.
  if (sentBack) reject("failed-precondition", `${sentBack.by} has sent this payment back already.`);
  const allocations = findAllocations(store, trxId);
  const [order] = ordersOf(store, allocations);
  // The defaults give an empty name when the payment wasn't used elsewhere either, and the message
  // then ends without a place.
  const [{ name } = { name: "" }] = paidElsewhere(store, trxId);
  const by = allocations[0]?.by ?? AUTOMATIC_AUTHOR;
  const who = by === AUTOMATIC_AUTHOR ? "It is" : `${by} has put it`;
  const where = order
    ? ` ${who} on order ${orderShortRef(order.id)}.`
    : name && ` It is for ${name}.`;
  return reject("failed-precondition", `This payment has its place by now.${where}`);
}

/** Assigns unallocated money to an order, even to an ended one. */
export const placePayment: Action<"place_payment"> = (order, request, { store, now, caller }) => {
  const payment = storedPayment(store, request.paymentId);
  const { channel: method, trxId: ref } = payment;
  const amountBdt = unallocatedBdt(payment);
  // Checked before placingProblem, so that a repeated request gets ALREADY_DONE even if the order
  // can't take money any more.
  if (amountBdt === 0) {
    const isHere = allocationsToOrder(order, findAllocations(store, ref)).length > 0;
    return isHere ? ALREADY_DONE : rejectAllocated(store, payment);
  }
  const problem = placingProblem(order);
  if (problem) reject("failed-precondition", problem);
  // The remainder may cover other orders from the same checkout or payment report, so these are
  // offered for the split too.
  const { shares, isExtra } = placementOf(order, maybePaidWith(store, order), amountBdt);
  if (isExtra) payExtra(store, order, { ...payment, amountBdt });
  else {
    // Shares of 0 are left out, so no empty entries are recorded. The reference is the same for
    // each share, which ties them to one transaction.
    for (const [each, shareBdt] of shares.filter(([, share]) => share > 0)) {
      recordPayment(store, each, { amountBdt: shareBdt, method, ref, note: "" }, { caller, now });
    }
  }
  return { ok: true, amountBdt, count: shares.length };
};

function payExtra(store: Store, order: Order, payment: IncomingPayment): void {
  const { channel: method, trxId } = payment;
  // Must pass before the batch starts, as this path doesn't go through recordPayment.
  checkIsOwn(store, order, trxId);
  store.write((batch) => {
    settleExtra(batch, payment, order);
    updateOrder(batch, order.id, { "weighIn.extraReport": { method, trxId } });
  });
}
