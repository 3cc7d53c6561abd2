/*
 * Moves orders through their steps on behalf of staff: confirming cash orders, advancing the
 * status, cancelling, and adding notes. The status actions first answer a request whose result is
 * already there, then reject what the current status doesn't allow, and write last. Ending an
 * order is kept out of the general step, since cancelling also has to put stock back and refunding
 * has to send money.
 */
import { isCodOrder } from "../../../../src/order/payment-methods";
import { MAX_STAFF_NOTE } from "../../../../src/order/staff-actions";
import {
  ENDED_ORDER_STATUSES,
  isAt,
  PAID_ORDER_STATUSES,
  UNPAID_ORDER_STATUSES,
} from "../../../../src/order/status";
import { isToBuy } from "../../../../src/proxy/buy-row";
import { reject } from "../../../errors";
import { Time } from "../../../platform/values";
import { advanceStatus, stepTakenByOther } from "../advance-order";
import { putStockBack } from "../put-stock-back";
import { moveOrder } from "../stored-orders";
import { writeStaffNote } from "../write-staff-note";
import { type Action, ALREADY_DONE, line } from "./action";

/** The buyer confirmed a Cash on Delivery order by phone. */
export const confirmCash: Action<"confirm_payment"> = (
  order,
  _request,
  { store, now, by: byName },
) => {
  // Any paid status counts as done, so a late second tap on an order that has moved on gets no
  // error.
  if (isAt(PAID_ORDER_STATUSES, order)) return ALREADY_DONE;
  if (!isAt(UNPAID_ORDER_STATUSES, order) || !isCodOrder(order)) {
    reject("failed-precondition", "Only an open Cash on Delivery order is confirmed like this.");
  }
  const changes = { paymentConfirmedAt: new Time(now) };
  const move = { by: "admin", byName, now, changes };
  store.write((batch) => moveOrder(batch, order, "confirmed", move));
  return { ok: true };
};

export const moveOn: Action<"status"> = (
  order,
  { newStatus, tracking },
  { store, now, by: byName },
) => {
  const step = { newStatus, ...(tracking && { tracking }), by: "admin" as const, byName, now };
  // The status is already there. If a colleague's step is behind it, the text names the conflict;
  // otherwise this is a repeat of the same request.
  if (order.status === newStatus) {
    const others = stepTakenByOther(order, step);
    return others ? reject("already-exists", others) : ALREADY_DONE;
  }
  if (isAt(ENDED_ORDER_STATUSES, { status: newStatus })) {
    reject("invalid-argument", "Cancel or refund the order with its own button.");
  }
  // A returned text means that the step was refused, and it becomes the error message. No text
  // means success.
  const reason = advanceStatus(store, order, step);
  return reason ? reject("failed-precondition", reason) : { ok: true };
};

/** The wallet part is refunded automatically; the owners refund the rest. */
export const cancelOrder: Action<"cancel"> = (order, request, { store, now, by: byName }) => {
  if (order.status === "cancelled") return ALREADY_DONE;
  // Sold out lifts the ban on cancelling a paid order, but only while the item is still to be
  // bought. For other orders the flag has no effect, and no cancel reason is stored.
  const isSoldOut = request.isSoldOut === true && isToBuy(order);
  if (!isAt(UNPAID_ORDER_STATUSES, order) && !isSoldOut) {
    reject("failed-precondition", "This order is paid by now, so it can only be refunded.");
  }
  const note = line(request.note);
  // The status and the stock change in one batch, so a cancelled order can't keep its stock
  // reserved if the write fails halfway.
  store.write((batch) => {
    const changes = {
      ...(note && { cancelNote: note }),
      ...(isSoldOut && { cancelReason: "japan_sold_out" }),
    };
    moveOrder(batch, order, "cancelled", { by: "admin", byName, note, now, changes });
    putStockBack(batch, order, now);
  });
  return { ok: true };
};

export const addNote: Action<"note"> = (order, request, { store, now, by }) => {
  const text = line(request.text, MAX_STAFF_NOTE);
  if (text.length < 2) reject("invalid-argument", "Write a note of at least 2 characters.");
  store.write((batch) => writeStaffNote(batch, order.id, { text, by, now }));
  return { ok: true };
};
