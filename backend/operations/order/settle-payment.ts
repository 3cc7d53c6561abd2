import { sumOf } from "../../../src/lib/numbers";
import { splitByWeights } from "../../../src/lib/split-by-weights";
import type { IncomingPayment } from "../../../src/order/incoming-payment";
import type { PaymentReportAnswer } from "../../../src/order/operations";
import type { Order, WeighIn } from "../../../src/order/order";
import { dueOf, extraDueBdt, orderMoney } from "../../../src/order/order-money";
import { comparePayment } from "../../../src/order/payment-verdict";
import { normalizeTrxId, summarizeOrderPayments } from "../../../src/order/payments";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { type Plain, Time } from "../../platform/values";
import { type Batch, newId } from "../../store";
import { AUTOMATIC_AUTHOR, type FreeMoney, orderPart, type Part, reallocate } from "./allocations";
import { moveOrder, orderPath, updateOrder } from "./stored-orders";

/** The result of a payment, for the person who reported it. */
type Settlement = Omit<PaymentReportAnswer, "matched">;

const FOR_STAFF: Settlement = { autoConfirmed: false, missingBdt: 0 };

const recordsOf = ({ payments }: Order, trxId: string) =>
  payments.filter(({ ref }) => normalizeTrxId(ref) === trxId);

/** Staff approved, recorded or undid the same payment by hand. */
const isInStaffHands = (order: Order, trxId: string): boolean =>
  order.paymentApproval?.trxId === trxId ||
  (order.paymentCheck?.trxId === trxId && order.paymentCheck.status === "approved") ||
  recordsOf(order, trxId).some(({ by, voided }) => voided || by !== AUTOMATIC_AUTHOR);

/** The order without its part of a payment, so that the payment can be distributed again. */
function withoutPayment(order: Order, trxId: string): Order {
  const records = recordsOf(order, trxId);
  const recordedBdt = sumOf(records, ({ amountBdt }) => amountBdt);
  if (records.length === 0) return order;
  return {
    ...order,
    // The order has a part of this payment, even if another one was reported later.
    bkashTrxId: trxId,
    payments: order.payments.filter((payment) => !records.includes(payment)),
    paidBdt: order.paidBdt === null ? null : order.paidBdt - recordedBdt,
  };
}

/**
 * The orders that a payment is for: those that currently name it. If only the sum of all orders
 * that ever named it is exact, all of them are paid, because a corrected report may have been
 * right.
 */
function ordersFor(
  { trxId, amountBdt }: IncomingPayment,
  claims: readonly Order[],
): readonly Order[] {
  const current = claims.filter(({ bkashTrxId }) => bkashTrxId === trxId);
  const isExact = (orders: readonly Order[]) =>
    comparePayment(amountBdt, dueOf(orders)) === "exact";
  return current.length === 0 || (!isExact(current) && isExact(claims)) ? claims : current;
}

const hasBegun = (order: Order): boolean => !isAt(UNPAID_ORDER_STATUSES, order);

const paymentCheckOf = (
  { channel, trxId, amountBdt }: IncomingPayment,
  orders: readonly Order[],
  now: number,
) => {
  const expectedBdt = dueOf(orders);
  const verdict = comparePayment(amountBdt, expectedBdt);
  // Overpayment of started orders is refunded without a decision by staff.
  const isDone = verdict === "exact" || (verdict === "over" && orders.every(hasBegun));
  return {
    status: isDone ? "approved" : "ready",
    verdict,
    expectedBdt,
    receivedBdt: amountBdt,
    method: channel,
    trxId,
    source: "sms",
    orderIds: orders.map(({ id }) => id),
    at: new Time(now),
  };
};

/** Records an order's share of a payment. */
function withShare(order: Order, shareBdt: number, payment: IncomingPayment, now: number): Plain {
  const entry = {
    id: newId(),
    amountBdt: shareBdt,
    method: payment.channel,
    ref: payment.trxId,
    note: "",
    by: AUTOMATIC_AUTHOR,
    atMs: now,
    voided: null,
  };
  return {
    payments: shareBdt > 0 ? [...order.payments, entry] : order.payments,
    paidBdt: orderMoney(order).receivedBdt + shareBdt,
  };
}

/** The part of a share beyond the order's price that pays the extra for its real weight. */
const shareOfExtra = (order: Order, shareBdt: number): number =>
  Math.min(extraDueBdt(order), Math.max(0, shareBdt - orderMoney(order).dueBdt));

/** Adds a payment to the extra for the real weight. */
export const countExtra = (
  { extraPaidBdt, extraPayments, extraTrxIds }: WeighIn,
  payment: WeighIn["extraPayments"][number],
): Plain => ({
  "weighIn.extraPaidBdt": extraPaidBdt + payment.amountBdt,
  "weighIn.extraPayments": [...extraPayments, payment].filter(({ amountBdt }) => amountBdt > 0),
  ...(payment.trxId && { "weighIn.extraTrxIds": [...new Set([...extraTrxIds, payment.trxId])] }),
});

/** The fields of an extra that a payment with its own message has paid, as for an order's price. */
const extraPaid = (now: number): Plain => ({
  "weighIn.extraStatus": "paid",
  "weighIn.extraPaidAt": new Time(now),
  "weighIn.extraPaidTo": AUTOMATIC_AUTHOR,
});

/** Records a payment for the extra; any missing part stays due. */
function withExtra(
  { weighIn }: Order,
  amountBdt: number,
  { channel, trxId }: IncomingPayment,
  now: number,
): Plain {
  if (!weighIn || amountBdt === 0) return {};
  const isEnough = weighIn.extraPaidBdt + amountBdt >= weighIn.amountBdt;
  return {
    ...countExtra(weighIn, { trxId, amountBdt, atMs: now }),
    "weighIn.extraReport": { method: channel, trxId },
    ...(isEnough ? extraPaid(now) : { "weighIn.extraStatus": "due" }),
  };
}

/** Half of the price is enough to start a purchase in Japan. */
const isAdvance = (order: Order, { payments }: Plain): boolean =>
  order.kind === "proxy" &&
  ["advance", "paid"].includes(summarizeOrderPayments({ ...order, payments }).state);

/** When nothing is due, the first order gets everything and refunds it. */
const sharesOf = (amountBdt: number, dues: readonly number[]): number[] =>
  dues.some((dueBdt) => dueBdt > 0)
    ? splitByWeights(amountBdt, dues)
    : dues.map((_, at) => (at === 0 ? amountBdt : 0));

/**
 * Distributes a payment to the orders that it was reported for. The exact sum confirms them. A
 * smaller sum is counted and the rest stays due. A larger sum for new orders waits for staff.
 * Money for ended or paid orders stays with them until it is refunded.
 */
export function settlePayment(
  batch: Batch,
  payment: FreeMoney,
  claims: readonly Order[],
  now: number,
): Settlement {
  const { channel, trxId, amountBdt, from } = payment;
  if (claims.some((order) => isInStaffHands(order, trxId))) return FOR_STAFF;
  const before = claims.map((order) => withoutPayment(order, trxId));
  const orders = ordersFor(payment, before);
  const paymentCheck = paymentCheckOf(payment, orders, now);
  const { verdict, expectedBdt, at } = paymentCheck;
  const dues = orders.map((order) => orderMoney(order).dueBdt);
  const shares = verdict === "exact" ? dues : sharesOf(amountBdt, dues);
  const waitsForStaff = verdict === "over" && paymentCheck.status === "ready";

  const parts: Part[] = [];
  for (const [index, order] of orders.entries()) {
    const shareBdt = shares[index] ?? 0;
    const extraBdt = hasBegun(order) ? shareOfExtra(order, shareBdt) : 0;
    parts.push(orderPart(order, "price", shareBdt - extraBdt));
    parts.push(orderPart(order, "real weight", extraBdt));
    const changes = {
      paymentCheck,
      ...withShare(order, shareBdt - extraBdt, payment, now),
      ...withExtra(order, extraBdt, payment, now),
    };
    const begins = verdict === "exact" || (verdict === "short" && isAdvance(order, changes));
    if (begins && isAt(UNPAID_ORDER_STATUSES, order)) {
      const paymentAutoConfirmed = { by: "sms", channel, trxId };
      moveOrder(batch, order, "confirmed", {
        by: "system",
        now,
        changes: { ...changes, paymentAutoConfirmed, paymentConfirmedAt: at },
      });
    } else {
      // Staff also check what the order received from this payment before.
      const { payments, paidBdt } = order;
      const waiting = { paymentCheck, payments, ...(paidBdt !== null && { paidBdt }) };
      updateOrder(batch, order.id, { ...(waitsForStaff ? waiting : changes), updatedAt: at });
    }
  }
  const toCheck = orders.slice(0, 1).map((order) => orderPart(order, "to check", amountBdt));
  reallocate(batch, trxId, {
    from,
    to: waitsForStaff ? toCheck : parts,
    by: AUTOMATIC_AUTHOR,
    now,
  });
  if (waitsForStaff) return FOR_STAFF;
  return verdict === "short"
    ? { autoConfirmed: false, missingBdt: expectedBdt - amountBdt }
    : { autoConfirmed: expectedBdt > 0, missingBdt: 0 };
}

/** Records a payment for the extra for the real weight; any missing part is due again. */
export function settleExtra(batch: Batch, payment: IncomingPayment, order: Order): Settlement {
  const { weighIn } = order;
  if (!weighIn) return FOR_STAFF;
  const { trxId, amountBdt } = payment;
  const now = Date.now();
  const dueBdt = extraDueBdt(order);
  const isShort = comparePayment(amountBdt, dueBdt) === "short";
  const paidBdt = isShort ? amountBdt : Math.max(amountBdt, dueBdt);
  const part = orderPart(order, "real weight", paidBdt);
  reallocate(batch, trxId, { to: [part], by: AUTOMATIC_AUTHOR, now });
  batch.update(orderPath(order.id), {
    ...countExtra(weighIn, { trxId, amountBdt: paidBdt, atMs: now }),
    // Money that arrives after the extra was paid is refunded.
    ...(dueBdt > 0 && (isShort ? { "weighIn.extraStatus": "due" } : extraPaid(now))),
  });
  return { autoConfirmed: !isShort, missingBdt: dueBdt - Math.min(dueBdt, paidBdt) };
}
