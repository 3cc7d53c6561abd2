/*
 * Takes back steps that staff or the courier made too early: an approved payment, or the latest
 * status. The shared helpers build the changes for the earlier status, void entries and check that
 * the money wasn't refunded meanwhile; voiding a payment uses them too. Those that get a batch add
 * the reason to it themselves, and return the order's changes for the caller to write in that
 * batch. Each undo is logged on the order with its time, description and name.
 */
import { sumOf } from "../../../../src/lib/numbers";
import { alreadyMovedText } from "../../../../src/order/already-moved-text";
import type { Order } from "../../../../src/order/order";
import { orderMoney } from "../../../../src/order/order-money";
import { activePayments, type OrderPayment } from "../../../../src/order/payments";
import { isReturnOpen } from "../../../../src/order/return-request";
import {
  DELIVERED_ORDER_STATUSES,
  isAt,
  mayMove,
  type OrderStatus,
  PAID_ORDER_STATUSES,
  UNPAID_ORDER_STATUSES,
} from "../../../../src/order/status";
import { previousStatusOf } from "../../../../src/order/status-history";
import { orderStatusStyle } from "../../../../src/staff/kit/order-status";
import { reject } from "../../../errors";
import { type Plain, Time } from "../../../platform/values";
import type { Batch } from "../../../store";
import { COURIER, TRACKING_TIME_FIELDS } from "../advance-order";
import { findAllocations, reallocate } from "../allocations";
import { releaseTransaction } from "../claim-transaction";
import { PAYMENT_WINDOW_MS } from "../schedules";
import { orderPath, updateOrder } from "../stored-orders";
import { storeStaffReason } from "../write-staff-note";
import { type Action, ALREADY_DONE, reasonOf, withEntry } from "./action";
import { priceChange } from "./price";

type Undo = { what: string; reason: string; by: string; now: number };

/**
 * Gives the name that staff see for a status, for use in the undo log.
 */
const labelOf = (status: OrderStatus): string => orderStatusStyle(status).label;

/** Returns the order to its earlier status and logs the reason. */
const backAt = (
  batch: Batch,
  order: Order,
  status: OrderStatus,
  { what, reason, by, now }: Undo,
): Plain => {
  // Only the reason goes into the batch here. The returned status has no effect until the caller
  // passes it to updateOrder.
  storeStaffReason(batch, order.id, reason, now);
  return {
    status,
    undoLog: withEntry(batch, order, "undoLog", { at: new Time(now), what, by }),
    updatedAt: new Time(now),
  };
};

/** Returns the order to waiting for payment, with a new payment deadline. */
export function backToUnpaid(batch: Batch, order: Order, undo: Undo): Plain {
  // The earlier status is used only if it is an unpaid one. If there is none, or it was a paid
  // one, the order waits for confirmation of a payment instead. The deadline below is never
  // brought forward: the later of the old one and a full new window counts.
  const before = previousStatusOf(order);
  const status = before && isAt(UNPAID_ORDER_STATUSES, { status: before }) ? before : null;
  return {
    ...backAt(batch, order, status ?? "awaiting_bkash_confirmation", undo),
    paymentConfirmedAt: undefined,
    paymentApproval: undefined,
    // The price in Japan is checked again after the next payment.
    japanBuy: undefined,
    autoBuyCheck: undefined,
    purchaseApproval: undefined,
    paymentDueAt: new Time(Math.max(order.paymentDueAt, undo.now + PAYMENT_WINDOW_MS)),
  };
}

/** Money that was refunded to the customer must have arrived, so its payment can't be undone. */
export function checkIsStillHere(order: Order, amountBdt: number): void {
  // An equal sum passes: with 700 refundable, a payment of 700 can be undone and one of 800 can't.
  if (amountBdt <= orderMoney(order).refundableBdt) return;
  reject(
    "failed-precondition",
    "Money of this payment was refunded already, so the payment can’t be undone.",
  );
}

/** Voids payments that didn't arrive. The entries stay on the order, with who voided them. */
export const withoutPayments = (
  order: Order,
  undone: readonly OrderPayment[],
  { by, now }: Pick<Undo, "by" | "now">,
) => ({
  payments: order.payments.map((entry) =>
    undone.includes(entry) ? { ...entry, voided: { by, atMs: now } } : entry,
  ),
  paidBdt: Math.max(0, orderMoney(order).receivedBdt - sumOf(undone, ({ amountBdt }) => amountBdt)),
});

export const undoApproval: Action<"undo_approval"> = (order, request, { store, now, by }) => {
  const reason = reasonOf(request);
  // An unpaid order has no approval left to undo, so a repeated request ends here.
  if (isAt(UNPAID_ORDER_STATUSES, order)) return ALREADY_DONE;
  const { paymentApproval: approval, paymentCheck: check } = order;
  // Entries that are still active must be voided first, because this undo takes back only the sum
  // that the approval counted.
  if (order.status !== "confirmed" || !approval || activePayments(order.payments).length > 0) {
    reject("failed-precondition", "This approval can’t be undone any more.");
  }
  const { countedBdt, forgivenBdt } = approval;
  checkIsStillHere(order, countedBdt);
  // Other money stays: 1500 paid with 1000 counted leaves 500. Without a stored sum, the counted
  // one is assumed and the result is 0.
  const paidBdt = Math.max(0, (order.paidBdt ?? countedBdt) - countedBdt);
  const totalBdt = order.totalBdt + forgivenBdt;
  // The due sum is worked out on a copy with the restored total and the lowered payment, as the
  // stored order doesn't have them yet.
  const { dueBdt } = orderMoney({ ...order, totalBdt, paidBdt });
  // The transaction may also pay for other orders or purposes, and those allocations must stay.
  const allocations = findAllocations(store, approval.trxId).filter(
    ({ target, purpose }) => target === orderPath(order.id) && purpose === "price",
  );
  store.write((batch) => {
    reallocate(batch, approval.trxId, { from: allocations, by, now });
    // The payment check is opened again for this order alone. If no received sum was known, it
    // waits for the money. Otherwise it is ready to be approved again, with the sum counted here
    // as received.
    updateOrder(batch, order.id, {
      ...(forgivenBdt > 0 && priceChange(batch, order, totalBdt, { reason, by, now })),
      ...backToUnpaid(batch, order, { what: "Payment approval", reason, by, now }),
      ...releaseTransaction(order, approval.trxId),
      paidBdt,
      // The other orders of the payment stay approved.
      ...(check && {
        "paymentCheck.status": check.receivedBdt === null ? "waiting" : "ready",
        "paymentCheck.orderIds": [order.id],
        "paymentCheck.expectedBdt": dueBdt,
        "paymentCheck.receivedBdt": check.receivedBdt === null ? null : countedBdt,
      }),
    });
  });
  return { ok: true };
};

/** The fields to reset when an item wasn't bought in Japan after all. */
const NOT_BOUGHT = {
  japanPurchase: undefined,
  japanTracking: undefined,
  japanArrivedAt: undefined,
};

export const undoStatus: Action<"undo_status"> = (order, request, { store, now, by }) => {
  const reason = reasonOf(request);
  const { from = order.status } = request;
  // `from` is the status that staff saw. If the order could move on to it from where it is now,
  // the step was taken back already. Any other difference means that the order has gone elsewhere,
  // and the undo is rejected.
  if (from !== order.status) {
    return mayMove(order.status, from)
      ? ALREADY_DONE
      : reject("failed-precondition", alreadyMovedText(order, false));
  }
  const before = previousStatusOf(order);
  // A confirmed order is excluded because going back from there concerns its payment, which
  // undoApproval and voidPayment handle.
  if (order.status === "confirmed" || !isAt(PAID_ORDER_STATUSES, order) || !before) {
    reject("failed-precondition", "There is no step of this order to undo.");
  }
  // Without the delivery, its cash wasn't collected either.
  const isBackOnWay =
    isAt(DELIVERED_ORDER_STATUSES, order) && !isAt(DELIVERED_ORDER_STATUSES, { status: before });
  // The cash goes back only when the undo crosses from delivered to not delivered. A step between
  // two delivered statuses leaves the money alone.
  if (isBackOnWay && isReturnOpen(order.returnStatus)) {
    reject(
      "failed-precondition",
      "The customer has asked for a return, so this parcel has arrived. Finish the return first.",
    );
  }
  // Only entries by the courier that still count are voided. Payments recorded by staff stay, as
  // they don't depend on the delivery.
  const taken = order.payments.filter((entry) => entry.by === COURIER && !entry.voided);
  const money = isBackOnWay && taken.length > 0 ? withoutPayments(order, taken, { by, now }) : {};
  // Compares the received money before and after the undo, with the earlier status filled in, so
  // that money which depends on the status counts as well. If 2000 drops to 500, the missing 1500
  // must still be refundable.
  const cashBdt =
    orderMoney(order).receivedBdt - orderMoney({ ...order, ...money, status: before }).receivedBdt;
  checkIsStillHere(order, cashBdt);
  // The item is already in the Japan office; undoing would buy it a second time.
  if (before === "confirmed" && order.weighIn) {
    reject(
      "failed-precondition",
      "This parcel is weighed in Japan already, so its purchase can’t be undone.",
    );
  }
  // Names the step being undone, from the earlier status to the current one.
  const what = `${labelOf(before)} → ${labelOf(order.status)}`;
  const timeField = TRACKING_TIME_FIELDS[order.status];
  // Only what belongs to the undone step is cleared: its tracking time, if that status has one,
  // and the purchase fields when the order returns to confirmed, so that the item counts as not
  // bought.
  store.write((batch) =>
    updateOrder(batch, order.id, {
      ...backAt(batch, order, before, { what, reason, by, now }),
      ...money,
      ...(timeField && { [`tracking.${timeField}`]: undefined }),
      ...(before === "confirmed" && NOT_BOUGHT),
    }),
  );
  return { ok: true, statusNow: before };
};
