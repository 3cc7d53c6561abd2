/*
 * Keeps the expected sum and its verdict in step across the orders that report the same
 * transaction. A stored change supplies transaction IDs from the order as it was and as it is now,
 * so orders left behind under a former ID are recomputed too. For each ID, the orders that still
 * wait for it are gathered, and the sum, the list of their IDs and the verdict are written to all
 * of them.
 */
import { type Order, toOrder } from "../../../src/order/order";
import { dueOf } from "../../../src/order/order-money";
import { awaitsMoney } from "../../../src/order/payable-orders";
import { comparePayment } from "../../../src/order/payment-verdict";
import { normalizeTrxId } from "../../../src/order/payments";
import type { Store, StoredChange } from "../../store";
import { ordersReportedWith } from "./payments";
import { orderPath } from "./stored-orders";

/** Whether the order still waits for this transaction. */
const waitsFor = (order: Order, trxId: string): boolean =>
  order.paymentCheck?.trxId === trxId &&
  order.paymentCheck.status !== "approved" &&
  !order.payments.some(({ ref }) => normalizeTrxId(ref) === trxId) &&
  awaitsMoney(order);

function refresh(store: Store, trxId: string): void {
  const orders = ordersReportedWith(store, trxId).filter((order) => waitsFor(order, trxId));
  const expectedBdt = dueOf(orders);
  // An empty list passes this check too, so nothing is written when no order waits. Orders that
  // already hold the sum are left alone.
  if (orders.every(({ paymentCheck }) => paymentCheck?.expectedBdt === expectedBdt)) return;
  store.write((batch) => {
    for (const { id, paymentCheck: check } of orders) {
      const receivedBdt = check?.receivedBdt ?? null;
      // Without a received amount there is nothing to compare yet, so the verdict stays empty.
      const verdict = receivedBdt === null ? "" : comparePayment(receivedBdt, expectedBdt);
      batch.update(orderPath(id), {
        "paymentCheck.expectedBdt": expectedBdt,
        "paymentCheck.orderIds": orders.map((order) => order.id),
        "paymentCheck.verdict": verdict,
      });
    }
  });
}

/**
 * Updates the sum that staff expect from a payment for several orders, when one of them is
 * cancelled, repriced or paid otherwise.
 */
export function updateExpectedSum({ id, before, data }: StoredChange, store: Store): void {
  const checks = [before, data].map((stored) => toOrder(id, stored ?? {}).paymentCheck);
  const open = checks.filter((check) => check !== null && check.status !== "approved");
  // The set asks once for an ID that is the same before and after the change.
  for (const trxId of new Set(open.map((check) => check?.trxId))) if (trxId) refresh(store, trxId);
}
