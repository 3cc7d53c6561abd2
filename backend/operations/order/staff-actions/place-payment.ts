import { asText } from "../../../../src/lib/records";
import {
  INCOMING_PAYMENT,
  type IncomingPayment,
  unplacedBdt,
} from "../../../../src/order/incoming-payment";
import type { Order } from "../../../../src/order/order";
import { countedOf } from "../../../../src/order/order-journal";
import { orderShortRef } from "../../../../src/order/order-ref";
import { normalizeTrxId } from "../../../../src/order/payments";
import { placementOf, placingProblem } from "../../../../src/order/place-payment";
import { reject } from "../../../errors";
import type { Store } from "../../../store";
import { checkIsLeft } from "../claim-transaction";
import { paidElsewhere } from "../paid-elsewhere";
import { INCOMING_PAYMENTS } from "../payments";
import { recordPayment } from "../record-payment";
import { settleExtra } from "../settle-payment";
import { othersOf, storedOrder, updateOrder } from "../stored-orders";
import { type Action, DONE_BEFORE } from "./action";

export const storedPayment = ({ get }: Pick<Store, "get">, id: unknown): IncomingPayment => {
  const stored = asText(id) && get(`${INCOMING_PAYMENTS}/${asText(id)}`);
  return stored
    ? { id: asText(id), ...INCOMING_PAYMENT(stored) }
    : reject("not-found", "This payment does not exist.");
};

/** A colleague was faster: says who it was, and where the money is now. */
export function rejectPlaced(store: Store, { orderIds, trxId, sentBack }: IncomingPayment): never {
  if (sentBack) reject("failed-precondition", `${sentBack.by} has sent this payment back already.`);
  const order = storedOrder(store, orderIds[0] ?? "");
  if (!order) {
    const [place] = paidElsewhere(store, trxId);
    const what = place ? ` It is for ${place.what}.` : "";
    reject("failed-precondition", `This payment has its place by now.${what}`);
  }
  const by = order.payments.findLast(({ ref }) => normalizeTrxId(ref) === trxId)?.by;
  const who = by && by !== "SMS" ? `${by} has put it` : "It is";
  return reject(
    "failed-precondition",
    `This payment has its place by now. ${who} on order ${orderShortRef(order.id)}.`,
  );
}

/** Gives money that has arrived without an order to one, also to one that has ended. */
export const placePayment: Action<"place_payment"> = (order, request, { store, now, by }) => {
  const payment = storedPayment(store, request.paymentId);
  const { channel: method, trxId: ref } = payment;
  const amountBdt = unplacedBdt(payment);
  if (amountBdt === 0) {
    return countedOf(order, ref) > 0 ? DONE_BEFORE : rejectPlaced(store, payment);
  }
  const problem = placingProblem(order);
  if (problem) reject("failed-precondition", problem);
  const { shares, isExtra } = placementOf(order, othersOf(store, order), amountBdt);
  if (isExtra) payExtra(store, order, { ...payment, amountBdt });
  else {
    for (const [each, shareBdt] of shares.filter(([, share]) => share > 0)) {
      recordPayment(store, each, { amountBdt: shareBdt, method, ref, note: "" }, { by, now });
    }
  }
  return { ok: true, amountBdt, count: shares.length };
};

function payExtra(store: Store, order: Order, payment: IncomingPayment): void {
  const { channel: method, trxId, amountBdt } = payment;
  checkIsLeft(store, order, { trxId, amountBdt });
  store.write((batch) => {
    settleExtra(batch, payment, order);
    updateOrder(batch, order.id, { "weighIn.extraReport": { method, trxId } });
  });
}
