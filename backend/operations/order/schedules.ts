import { HOUR_MS } from "../../../src/lib/time";
import type { Order } from "../../../src/order/order";
import { splitUnpaidOrders } from "../../../src/order/payable-orders";
import { isReturnOpen } from "../../../src/order/return-request";
import { returnDeadlineMs } from "../../../src/order/return-window";
import { dueBeforeDeliveryBdt } from "../../../src/order/seller-money";
import { UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import type { Store } from "../../store";
import { putStockBack } from "./put-stock-back";
import { findOrders, moveOrder } from "./stored-orders";

/** How long a shop or proxy order can stay unpaid. */
export const PAYMENT_WINDOW_MS = 48 * HOUR_MS;

/** The buyer can only pay after the customs charge is confirmed, so the time starts then. */
const payableSince = ({ createdAt, updatedAt, customsCheck }: Order): number =>
  customsCheck === "confirmed" ? updatedAt : createdAt;

/** A buyer whose reported payment wasn't found has time to correct the report; 0 for others. */
export const correctableUntil = (order: Order): number =>
  isReportMissing(order) ? (order.paymentCheck?.at ?? 0) + PAYMENT_WINDOW_MS : 0;

/** Orders that staff make in a chat have their own deadline. */
export const payableUntil = (order: Order): number =>
  Math.max(payableSince(order) + PAYMENT_WINDOW_MS, order.paymentDueAt, correctableUntil(order));

const isReportMissing = ({ paymentCheck }: Order): boolean => paymentCheck?.status === "missing";

/** False when money was sent, or is still looked for; staff handle those orders. */
export const isWithoutMoney = (order: Order): boolean =>
  (order.reportedTrxIds.length === 0 || isReportMissing(order)) &&
  !order.paidBdt &&
  order.payments.length === 0;

const isForgotten = (order: Order, now: number): boolean =>
  (order.kind === "shop" || order.kind === "proxy") &&
  now > payableUntil(order) &&
  isWithoutMoney(order);

/** The reason stored with an order whose payment never came. */
export const PAYMENT_MISSED = "payment_not_received_48h";

/** Cancels unpaid orders after their deadline. */
export function cancelForgottenOrders(store: Store, now = Date.now()): void {
  const waiting = findOrders(store, {
    field: "status",
    op: "in",
    value: [...UNPAID_ORDER_STATUSES],
  });
  for (const order of splitUnpaidOrders(waiting).payable) {
    if (!isForgotten(order, now)) continue;
    store.write((batch) => {
      const cancelReason = order.paymentDueAt ? "payment_overdue" : PAYMENT_MISSED;
      const changes = { cancelReason };
      moveOrder(batch, order, "cancelled", { by: "system", now, changes });
      putStockBack(batch, order, now);
    });
  }
}

/** Staff undid the last step, so they also take the next one. */
const isReopened = ({ undoLog, fulfillmentHistory }: Order): boolean =>
  (undoLog.at(-1)?.at ?? -1) >= (fulfillmentHistory.at(-1)?.at ?? 0);

/** Completes delivered orders after the deadline for returns. */
export function completeDeliveredOrders(store: Store, now = Date.now()): void {
  for (const order of findOrders(store, { field: "status", op: "==", value: "delivered" })) {
    const deadline = returnDeadlineMs(order);
    if (isReopened(order) || dueBeforeDeliveryBdt(order) > 0) continue;
    if (!deadline || now <= deadline || isReturnOpen(order.returnStatus)) continue;
    store.write((batch) => moveOrder(batch, order, "completed", { by: "system", now }));
  }
}
