/*
 * Starts unpaid orders once staff confirm their money. A request either begins orders with partial
 * payments that are already recorded, or counts new money from one transaction over the orders
 * paid together. All checks and claims run before the write; inside it, each order gets its
 * changes and moves to confirmed through the same last step. An approval can thus cover several
 * orders, and its answer gives their count.
 */
import { formatTakaRounded } from "../../../../src/lib/money";
import { splitByWeights } from "../../../../src/lib/split-by-weights";
import type { Order } from "../../../../src/order/order";
import { dueOf, orderMoney } from "../../../../src/order/order-money";
import {
  canApprovePayment,
  isPartPaid,
  ordersForSum,
  paidTogether,
  partPaidTogether,
} from "../../../../src/order/paid-together";
import { comparePayment } from "../../../../src/order/payment-verdict";
import { activePayments, normalizeTrxId } from "../../../../src/order/payments";
import { MIN_REF_LENGTH } from "../../../../src/order/staff-actions";
import { isAt, PAID_ORDER_STATUSES } from "../../../../src/order/status";
import { reject } from "../../../errors";
import { type Plain, Time } from "../../../platform/values";
import { type Batch, newId } from "../../../store";
import { orderPart, reallocate } from "../allocations";
import { claimTransaction } from "../claim-transaction";
import { findIncomingPayment } from "../payments";
import { maybePaidWith, moveOrder } from "../stored-orders";
import { storeStaffReason } from "../write-staff-note";
import { type Action, line, reasonOf, taka, withEntry } from "./action";
import { priceChange } from "./price";

/** Why the payment can't be approved now. */
function obstacle(order: Order): string {
  // The order of these checks decides the message: recorded money is named before a pending
  // customs check.
  if (activePayments(order.payments).length > 0) {
    return "A part of the money is recorded already. Record the rest under Payments.";
  }
  if (order.customsCheck === "pending") return "Confirm the customs of this order first.";
  return "This order is not waiting for a payment.";
}

/** Required, so that the same money can't pay for a second order. */
function transactionOf(order: Order, typed: unknown): string {
  // A typed ID wins over the one in the payment check, and that one over the ID on the order.
  const trxId = normalizeTrxId(typed) || order.paymentCheck?.trxId || order.bkashTrxId;
  return trxId.length >= MIN_REF_LENGTH
    ? trxId
    : reject("invalid-argument", "Type the transaction ID or the bank reference of this payment.");
}

type Share = {
  countedBdt: number;
  /** The missing part was waived. */
  isEnough: boolean;
  trxId: string;
  /** The payment service in the arrived message; empty without a message. */
  channel: string;
  note: string;
  by: string;
  now: number;
};

/**
 * Counts an order's share of the payment. A partial payment is recorded, so that the rest stays
 * due; if it was accepted as enough, the price is reduced instead.
 */
function counted(batch: Batch, order: Order, share: Share): Plain {
  // Of an order with 600 due, a share of 300 leaves 300 missing. If that is enough, the price
  // falls by 300; otherwise a record of 300 is added and 300 stays due. In both cases the paid
  // total rises by 300.
  const { countedBdt, isEnough, trxId: ref, channel, note, by, now } = share;
  const { dueBdt, receivedBdt } = orderMoney(order);
  const missingBdt = Math.max(0, dueBdt - countedBdt);
  const paidBdt = receivedBdt + countedBdt;
  // A full share adds no entry to the payments; its transaction is kept in the approval that begin
  // stores.
  if (missingBdt === 0) return { paidBdt };
  if (isEnough) {
    const price = priceChange(batch, order, order.totalBdt - missingBdt, { reason: note, by, now });
    return { ...price, paidBdt };
  }
  // The arrived message is the best source for the method; without one, the check, the buyer's
  // report and the chosen way to pay are tried in turn.
  const method =
    channel || order.paymentCheck?.method || order.paymentReport?.method || order.payChoice;
  const entry = { id: newId(), amountBdt: countedBdt, method, ref, by, atMs: now };
  return {
    payments: withEntry(batch, order, "payments", { ...entry, voided: null }),
    paidBdt,
  };
}

type Beginning = {
  /** The approved money, as stored on the order. */
  approval: Plain;
  changes: Plain;
  note: string;
  by: string;
  now: number;
};

/**
 * The approval fields come after the given changes and win if both set the same field. The check's
 * status is set only if the order has a check, so that no check with nothing but a status appears.
 */
function begin(batch: Batch, order: Order, beginning: Beginning): void {
  const { approval: paymentApproval, changes, note, by, now } = beginning;
  storeStaffReason(batch, order.id, note, now);
  moveOrder(batch, order, "confirmed", {
    by: "admin",
    byName: by,
    now,
    changes: {
      ...changes,
      ...(order.paymentCheck && { "paymentCheck.status": "approved" }),
      paymentApproval,
      paymentConfirmedAt: new Time(now),
    },
  });
}

/** Starts orders with the partial payment that is already recorded. */
const beginWithPart: Action<"approve_payment"> = (order, request, { store, caller, now, by }) => {
  const note = reasonOf({ reason: request.note });
  // Each order in the group starts with its own recorded sum and is priced by its own due, so
  // nothing is split here.
  const orders = partPaidTogether(order, maybePaidWith(store, order));
  store.write((batch) => {
    for (const each of orders) {
      const { receivedBdt, dueBdt } = orderMoney(each);
      // Forgiving lowers the price by the whole due: a total of 1000 with 400 received becomes
      // 400. Otherwise the price stays and the 600 remains due.
      const forgivenBdt = request.isEnough === true ? dueBdt : 0;
      const priceBdt = each.totalBdt - forgivenBdt;
      const why = { reason: note, by, now };
      const changes = forgivenBdt > 0 ? priceChange(batch, each, priceBdt, why) : {};
      // The recorded payments have their own transactions.
      const seen = { byEmail: caller.email, trxId: "", receivedBdt, verdict: "short" };
      const approval = { ...seen, countedBdt: receivedBdt, forgivenBdt };
      begin(batch, each, { approval, changes, note, by, now });
    }
  });
  return { ok: true, count: orders.length };
};

/** Starts the orders of a payment that staff saw in the account. */
export const approvePayment: Action<"approve_payment"> = (order, request, context) => {
  const { store, caller, now, by } = context;
  // A repeated approval ends here, before anything could be counted a second time.
  if (isAt(PAID_ORDER_STATUSES, order)) return { ok: true, already: true };
  // Any other request is about new money with its own transaction.
  const isRecorded =
    request.acceptShort && !request.trxId && request.receivedBdt === orderMoney(order).receivedBdt;
  // With 500 already recorded, a request for 500 that accepts a short amount and names no
  // transaction means that recorded money. Counting it as new would double it.
  if (isPartPaid(order) && isRecorded) return beginWithPart(order, request, context);
  if (!canApprovePayment(order)) reject("failed-precondition", obstacle(order));
  const receivedBdt = taka(request.receivedBdt);
  if (receivedBdt <= 0) reject("invalid-argument", "Type the amount that arrived, in taka.");
  const trxId = transactionOf(order, request.trxId);

  // The dues, shares and claims below are matched to this list by index, so its order must not
  // change between them.
  const orders = ordersForSum(paidTogether(order, maybePaidWith(store, order)), receivedBdt);
  const dues = orders.map((each) => orderMoney(each).dueBdt);
  const dueBdt = dueOf(orders);
  const verdict = comparePayment(receivedBdt, dueBdt);
  const isShort = verdict === "short";
  // A short amount needs an explicit yes, and then also a reason, which becomes the note.
  if (isShort && request.acceptShort !== true) {
    const missing = formatTakaRounded(dueBdt - receivedBdt);
    reject(
      "failed-precondition",
      `${missing} is missing. Accept the short amount, or wait for the rest.`,
    );
  }
  const note = isShort ? reasonOf({ reason: request.note }) : line(request.note);
  const isEnough = isShort && request.isEnough === true;
  const extraBdt = verdict === "over" ? receivedBdt - dueBdt : 0;
  // Dues of 600 and 400 with 500 received give shares of 300 and 200. Unless the payment is short,
  // each order counts its full due.
  const shares = isShort ? splitByWeights(receivedBdt, dues) : dues;
  const channel = findIncomingPayment(store, trxId)?.channel ?? "";
  // Made for all orders before the write. The fields that a claim returns are merged last, over
  // those from counted.
  const claims = orders.map((each) => claimTransaction(store, each, trxId));

  store.write((batch) => {
    for (const [index, each] of orders.entries()) {
      // An overpayment is counted for the first order, which can refund it.
      const countedBdt = (shares[index] ?? 0) + (index === 0 ? extraBdt : 0);
      // What is forgiven is the gap between due and share, the same sum by which counted lowers
      // the price: 600 due and 300 counted forgive 300.
      const forgivenBdt = isEnough ? (dues[index] ?? 0) - countedBdt : 0;
      const seen = { byEmail: caller.email, trxId, receivedBdt, verdict };
      const approval = { ...seen, countedBdt, forgivenBdt };
      // Uses the same amount that is added to the order's paid total, so that the allocations and
      // the order agree. With dues of 600 and 400 and 1300 received, the first order gets 900 and
      // the second 400.
      reallocate(batch, trxId, { to: [orderPart(each, "price", countedBdt)], by, now });
      const changes = {
        ...counted(batch, each, { countedBdt, isEnough, trxId, channel, note, by, now }),
        ...claims[index],
      };
      begin(batch, each, { approval, changes, note, by, now });
    }
  });
  return { ok: true, count: orders.length };
};
