/*
 * Marks the unallocated rest of an arrived payment as returned to its sender, or takes that mark
 * back, for callers who pass the manager check. The handler refreshes the payment, reads it again
 * and then branches on the action. Each branch changes the payment's sentBack field, its
 * allocations and the staff log in one write, because the field and the allocations describe the
 * same money.
 */
import { formatTakaRounded } from "../../../src/lib/money";
import { unallocatedBdt } from "../../../src/order/incoming-payment";
import type { OrderOperations } from "../../../src/order/operations";
import { paymentMethodKeyLabel } from "../../../src/order/payments";
import { MIN_REF_LENGTH } from "../../../src/order/staff-actions";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import { logActivity } from "../../staff-activity";
import { staffNameOf } from "../../staff-name";
import type { Batch } from "../../store";
import type { Handlers } from "../handlers";
import { requireManager } from "../staff-call";
import { findAllocations, reallocate } from "./allocations";
import { INCOMING_PAYMENTS } from "./payments";
import { paymentRef } from "./record-payment";
import { refreshPayment } from "./refresh-payment";
import { rejectAllocated, storedPayment } from "./staff-actions/place-payment";

/** Records that staff returned money that belongs to no order, or undoes such an entry. */
export const incomingPaymentAction: Handlers<OrderOperations>["incomingPaymentAction"] = (
  step,
  { caller, store, now },
) => {
  requireManager(caller, "marketplace", "change payments");
  // An order may have received it in the meantime.
  refreshPayment(store, storedPayment(store, step.paymentId).trxId);
  // Read again after the refresh, which may have given the money to an order; the amounts below
  // must come from the new state.
  const payment = storedPayment(store, step.paymentId);
  const { id, trxId, channel, sentBack } = payment;
  const path = `${INCOMING_PAYMENTS}/${id}`;
  const by = staffNameOf(caller);
  const log = (batch: Batch, did: string) =>
    logActivity(batch, caller, {
      action: "order.payment_verified",
      entityType: "payment",
      entityId: id,
      now,
      summary: `${did}: ${paymentMethodKeyLabel(channel)} ${trxId}`,
    });

  if (step.action === "undo_sent_back") {
    // A repeated undo finds no stored return and succeeds without a write.
    if (!sentBack) return { ok: true };
    // Takes every sent back allocation of this transaction, those of earlier parts included,
    // because the whole sentBack field is removed below.
    const from = findAllocations(store, trxId).filter(({ purpose }) => purpose === "sent back");
    store.write((batch) => {
      reallocate(batch, trxId, { from, by, now });
      batch.update(path, { sentBack: undefined });
      log(batch, "Has not sent back money after all");
    });
    return { ok: true };
  }
  const refTrx = paymentRef(channel, step.refTrx);
  if (refTrx.length < MIN_REF_LENGTH) {
    reject("invalid-argument", "Type the transaction ID of the money that you have sent.");
  }
  // Sent again after a lost answer.
  if (sentBack?.refTrx === refTrx) return { ok: true };
  const amountBdt = unallocatedBdt(payment);
  if (amountBdt === 0) rejectAllocated(store, payment);
  store.write((batch) => {
    // A part may have been returned earlier, while an order used the rest.
    const backBdt = (sentBack?.amountBdt ?? 0) + amountBdt;
    // The field holds the running total, the allocation only the new part: with 200 returned
    // before and 300 now, sentBack says 500 and the allocation adds 300. The time, name and
    // reference are those of the latest return.
    batch.update(path, { sentBack: { at: new Time(now), amountBdt: backBdt, by, refTrx } });
    reallocate(batch, trxId, { to: [{ target: path, purpose: "sent back", amountBdt }], by, now });
    log(batch, `Sent back ${formatTakaRounded(amountBdt)}`);
  });
  return { ok: true };
};
