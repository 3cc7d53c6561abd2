import { consolePaths } from "../../../src/base/paths";
import { formatTakaRounded } from "../../../src/lib/money";
import type { Allocation } from "../../../src/order/allocation";
import type { IncomingPayment } from "../../../src/order/incoming-payment";
import type { Order } from "../../../src/order/order";
import { orderShortRef } from "../../../src/order/order-ref";
import { hasPaymentToCheck } from "../../../src/order/payable-orders";
import { PAYMENT_TOLERANCE_BDT } from "../../../src/order/payment-verdict";
import type { Batch, Store } from "../../store";
import { alertStaff, lastAlert } from "../staff/alert-staff";
import {
  AUTOMATIC_AUTHOR,
  allocatedBdt,
  findAllocations,
  isForOrder,
  orderPart,
  ordersOf,
  type Part,
  reallocate,
} from "./allocations";
import { type PaidElsewhere, paidElsewhere } from "./paid-elsewhere";
import { findIncomingPayment, INCOMING_PAYMENTS, ordersReportedWith } from "./payments";
import { updateOrder } from "./stored-orders";

/**
 * Updates orders that wait for a payment: staff check the money that is left, or the orders wait
 * for a new payment when nothing is.
 */
function waitForRest(batch: Batch, orders: readonly Order[], trxId: string, leftBdt: number): void {
  const orderIds = orders.map(({ id }) => id);
  for (const { id, reportedTrxIds: reported } of orders) {
    const reportedTrxIds = reported.filter((other) => other !== trxId);
    updateOrder(
      batch,
      id,
      leftBdt > PAYMENT_TOLERANCE_BDT
        ? { "paymentCheck.receivedBdt": leftBdt, "paymentCheck.orderIds": orderIds }
        : {
            reportedTrxIds,
            bkashTrxId: reportedTrxIds.at(-1) ?? "",
            paymentCheck: undefined,
            paymentReport: undefined,
          },
    );
  }
}

/**
 * Alerts staff when a payment was counted for more than it contained, because they recorded it by
 * hand before its message arrived.
 */
function alertOfTooMuch(
  store: Store,
  { trxId, amountBdt }: IncomingPayment,
  onOrders: readonly Allocation[],
  elsewhere: readonly PaidElsewhere[],
): void {
  // A quotation and the order made from it are paid with the same money.
  const others = elsewhere.filter(({ purpose }) => purpose !== "quotation");
  const countedBdt = allocatedBdt([...onOrders, ...others]);
  const tag = `counted-twice-${trxId}`;
  if (countedBdt <= amountBdt + PAYMENT_TOLERANCE_BDT || lastAlert(store, tag)) return;
  const [came, counted] = [amountBdt, countedBdt].map(formatTakaRounded);
  const orders = ordersOf(store, onOrders);
  const last = orders.at(-1);
  const places = [...orders.map(({ id }) => orderShortRef(id)), ...others.map(({ name }) => name)];
  alertStaff(store, "marketplace", {
    title: `${counted} counted, and ${came} came`,
    body: `TrxID ${trxId} is on ${places.join(" and ")}. Undo what is wrong.`,
    link: last ? consolePaths.order(last.id) : consolePaths.orders,
    tag,
  });
}

/** Serves the requests in sequence until the money is used up. */
function shareInTurn(amountBdt: number, asking: readonly Part[]): Part[] {
  let leftBdt = amountBdt;
  return asking.map(({ target, purpose, amountBdt: askedBdt }) => {
    const shareBdt = Math.min(leftBdt, askedBdt);
    leftBdt -= shareBdt;
    return { target, purpose, amountBdt: shareBdt };
  });
}

/**
 * Recalculates the use of a payment. Orders come first, then other records that claim it, then
 * orders whose sum staff have to check. The rest is listed as unallocated money.
 */
export function refreshPayment(store: Store, trxId: string): void {
  const payment = findIncomingPayment(store, trxId);
  if (!payment) return;
  const allocations = findAllocations(store, trxId);
  const onOrders = allocations.filter(({ purpose }) => isForOrder(purpose));
  const sentBack = allocations.filter(({ purpose }) => purpose === "sent back");
  const from = allocations.filter((one) => !onOrders.includes(one) && !sentBack.includes(one));
  const elsewhere = paidElsewhere(store, trxId);
  alertOfTooMuch(store, payment, onOrders, elsewhere);

  const freeBdt = Math.max(0, payment.amountBdt - allocatedBdt([...onOrders, ...sentBack]));
  const shares = shareInTurn(freeBdt, elsewhere);
  const restBdt = freeBdt - allocatedBdt(shares);
  const waiting = ordersReportedWith(store, trxId).filter(
    (order) => order.paymentCheck?.trxId === trxId && hasPaymentToCheck(order),
  );
  const toCheck = waiting
    .slice(0, restBdt > PAYMENT_TOLERANCE_BDT ? 1 : 0)
    .map((order) => orderPart(order, "to check", restBdt));
  const leftBdt = restBdt - allocatedBdt(toCheck);
  store.write((batch) => {
    waitForRest(batch, waiting, trxId, restBdt);
    reallocate(batch, trxId, {
      from,
      to: [...shares, ...toCheck],
      by: AUTOMATIC_AUTHOR,
      now: Date.now(),
    });
    batch.update(`${INCOMING_PAYMENTS}/${payment.id}`, {
      matched: leftBdt <= PAYMENT_TOLERANCE_BDT,
      orderIds: [...new Set([...ordersOf(store, onOrders), ...waiting].map(({ id }) => id))],
      placedBdt: payment.amountBdt - leftBdt,
    });
  });
}
