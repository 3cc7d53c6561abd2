/*
 * Handles staff work on an order's payment entries: adding one by hand, reporting that a payment
 * wasn't found, and voiding an entry. Adding and voiding run their checks first and write only
 * when these pass. Voiding draws on the undo and price modules, and puts the freed transaction,
 * the reason, the new sums and a possible return to unpaid into one batch, so that they change
 * together. After a write, the status for the answer is read from the store again, because `order`
 * still holds the state before it.
 */
import { formatTakaRounded } from "../../../../src/lib/money";
import { sumOf } from "../../../../src/lib/numbers";
import type { Order } from "../../../../src/order/order";
import { orderMoney } from "../../../../src/order/order-money";
import { mostToRecordBdt } from "../../../../src/order/payable-orders";
import {
  activePayments,
  advanceMinimumBdt,
  findDuplicatePayment,
  normalizeTrxId,
  paymentMethodKeyLabel,
  validateRecordedPayment,
} from "../../../../src/order/payments";
import { placingProblem } from "../../../../src/order/place-payment";
import { MAX_PAYMENT_NOTE } from "../../../../src/order/staff-actions";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../../src/order/status";
import { latestStep } from "../../../../src/order/status-history";
import { reject } from "../../../errors";
import { type Plain, Time } from "../../../platform/values";
import { newId } from "../../../store";
import { findAllocations, reallocate } from "../allocations";
import { releaseTransaction } from "../claim-transaction";
import { paymentRef, recordPayment as writePayment } from "../record-payment";
import { orderPath, storedOrder, updateOrder } from "../stored-orders";
import { markAsMissing } from "../unfound-reports";
import { storeStaffReason } from "../write-staff-note";
import { type Action, ALREADY_DONE, line, reasonOf, taka } from "./action";
import { priceChange } from "./price";
import { backToUnpaid, checkIsStillHere, withoutPayments } from "./undo";

export const recordPayment: Action<"record_payment"> = (order, request, { store, now, caller }) => {
  const problem = placingProblem(order);
  if (problem) reject("failed-precondition", problem);
  const amountBdt = taka(request.amountBdt);
  const ref = paymentRef(request.method, request.ref);
  const payment = {
    amountBdt,
    method: request.method,
    ref,
    note: line(request.note, MAX_PAYMENT_NOTE),
  };
  // Looked for before the amount is checked: the first entry may have lowered what is due, and a
  // repeat would then be rejected as too much instead of as a duplicate.
  const duplicate = findDuplicatePayment(order.payments, payment, now);
  if (duplicate) reject("already-exists", duplicate);
  const most = { dueBdt: mostToRecordBdt(order, ref) };
  const mistake = validateRecordedPayment(amountBdt, most, request.method, ref);
  if (mistake) reject("invalid-argument", mistake);

  writePayment(store, order, payment, { caller, now });
  // The write changes the stored order and not `order`, so the sums and the status in the answer
  // need a fresh read.
  const after = storedOrder(store, order.id) ?? order;
  const { receivedBdt, dueBdt } = orderMoney(after);
  // True only when this payment took the order from an unpaid status to confirmed. Paying the rest
  // of an order that was confirmed before gives false.
  const confirmed = isAt(UNPAID_ORDER_STATUSES, order) && after.status === "confirmed";
  return { ok: true, amountBdt, paidBdt: receivedBdt, dueBdt, confirmed };
};

/**
 * Records that staff didn't find the reported payment, so that the customer is asked to check it.
 */
export const markPaymentMissing: Action<"payment_missing"> = (order, _request, { store, now }) => {
  // Without a waiting check there is nothing to report, so a second tap ends here and writes
  // nothing.
  if (order.paymentCheck?.status !== "waiting") return ALREADY_DONE;
  markAsMissing(store, order, now);
  return { ok: true };
};

/**
 * Turns money that an approval counted into a payment entry, which remains when the approval is
 * undone.
 */
function approvedPart(order: Order): Plain[] {
  const { paymentApproval: approval, paymentReport: report, payChoice } = order;
  // `order` is the state before the void. The entry being voided still counts as active here, so
  // its amount is subtracted and doesn't come back as part of the approved money.
  const recordedBdt = sumOf(activePayments(order.payments), ({ amountBdt }) => amountBdt);
  const restBdt = orderMoney(order).receivedBdt - recordedBdt;
  // With 1000 received, 300 of it in active entries and 800 counted by the approval, 700 is left
  // and becomes the new entry. The smaller sum wins, so an entry never exceeds what the approval
  // counted.
  const amountBdt = Math.min(restBdt, approval?.countedBdt ?? 0);
  if (!approval?.trxId || amountBdt <= 0) return [];
  // Takes the first method that is known: from the payment check, then from the customer's report,
  // then the one chosen for the order.
  const method = order.paymentCheck?.method || report?.method || payChoice;
  const who = { by: latestStep(order)?.byName ?? "", atMs: order.paymentConfirmedAt };
  return [{ id: newId(), amountBdt, method, ref: approval.trxId, note: "", ...who, voided: null }];
}

/**
 * Voids a payment entered by mistake. An order that has only just started waits for payment again
 * if less than half remains. A more advanced one continues, with the rest due.
 */
export const voidPayment: Action<"void_payment"> = (order, request, { store, now, by }) => {
  const reason = reasonOf(request);
  const payment = order.payments.find(({ id }) => id === request.paymentId);
  if (!payment) reject("not-found", "There is no such payment on this order.");
  if (payment.voided) {
    reject("failed-precondition", `${payment.voided.by} has undone this payment already.`);
  }
  // Has to come before the write: the order must still hold at least this amount, or the void
  // would take back money that was already refunded.
  checkIsStillHere(order, payment.amountBdt);
  const what = `${formatTakaRounded(payment.amountBdt)} by ${paymentMethodKeyLabel(payment.method)}`;
  // `payment` must be the very object found in `order.payments`, because withoutPayments picks the
  // entries to void by identity.
  const { payments, paidBdt } = withoutPayments(order, [payment], { by, now });
  const forgivenBdt = order.paymentApproval?.forgivenBdt ?? 0;
  // The price as it was before the approval waived a part. With a total of 900, 100 waived and 200
  // from the wallet, the advance is worked out on 900 + 100 - 200 = 800.
  const totalBdt = order.totalBdt + forgivenBdt;
  const leastBdt = advanceMinimumBdt(totalBdt - order.walletAppliedBdt);
  // The floor of 1 makes an order with nothing left too little even when the minimum comes out as
  // 0. Orders past confirmed are left where they are, whatever remains.
  const isTooLittle = order.status === "confirmed" && paidBdt < Math.max(1, leastBdt);
  const trxId = normalizeTrxId(payment.ref);
  const released = releaseTransaction(order, trxId);
  // One transaction can be split over several orders, so the target, the purpose and the amount
  // must all match. Without a match the entry is still voided, and no allocation is changed.
  const allocation = findAllocations(store, trxId).find(
    ({ target, purpose, amountBdt }) =>
      target === orderPath(order.id) && purpose === "price" && amountBdt === payment.amountBdt,
  );
  store.write((batch) => {
    if (allocation) reallocate(batch, trxId, { from: [allocation], by, now });
    storeStaffReason(batch, order.id, reason, now);
    // The order of the spreads matters. When too little remains, the second `payments` replaces
    // the first and adds the approved money as an entry, since backToUnpaid clears the approval
    // that stood for it. The restored price comes last and is written only if something had been
    // waived.
    updateOrder(batch, order.id, {
      ...released,
      payments,
      paidBdt,
      updatedAt: new Time(now),
      ...(isTooLittle && {
        ...backToUnpaid(batch, order, { what, reason, by, now }),
        payments: [...payments, ...approvedPart(order)],
      }),
      // The payment that was accepted as enough never arrived, so the waived sum is due again.
      ...(isTooLittle &&
        forgivenBdt > 0 &&
        priceChange(batch, order, totalBdt, { reason, by, now })),
    });
  });
  return {
    ok: true,
    undone: `${what} undone`,
    statusNow: storedOrder(store, order.id)?.status ?? order.status,
  };
};
